/*
 * Drives the weather caption through a row of photos against the test backend, then checks the
 * rounding of temperatures. The photo test is one long sequence in which each step builds on the
 * weather, the cache and the sign-in left by the one before, so its order matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { getDefaultStore } from 'jotai';
import { useState } from 'react';
import { READY_PASSWORD } from '../../../../backend/readyPeople';
import { startTestBackend } from '../../../../scripts/test/backend';
import { signInWithEmailAndPassword, signOut } from '../../../native/auth';
import { captureStageAtom, HomeCaptureStage } from '../../../navigation/captureStage';
import type { WeatherCaptionData } from '../../display/weather/weatherCaptionData';
import { formatTemperature } from './temperature';
import { WeatherCaptionOverlay } from './WeatherCaptionOverlay';

startTestBackend();

function Editor() {
  const [weather, setWeather] = useState<WeatherCaptionData | null>(null);
  return <WeatherCaptionOverlay weatherCaptionData={weather} setWeatherCaptionData={setWeather} />;
}

const setStage = (stage: HomeCaptureStage) => act(() => getDefaultStore().set(captureStageAtom, stage));
/**
 * The overlay resets in an effect that depends on the capturing flag, so each photo has to pass
 * through both stages.
 */
function takePhoto() {
  setStage(HomeCaptureStage.PRECAPTURE);
  setStage(HomeCaptureStage.POSTCAPTURE);
}

test('each photo gets another chance, and no weather older than five minutes', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  render(<Editor />);
  takePhoto();
  fireEvent.click(screen.getByText('Add Weather'));
  await screen.findByText('--');
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ message: 'Error fetching weather' }));

  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  takePhoto();
  fireEvent.click(screen.getByText('Add Weather'));
  const temperature = await screen.findByText(/^-?\d+°F$/);

  takePhoto();
  // The cached weather is still fresh, so the same element stays through the next photo.
  expect(temperature.isConnected).toBe(true);
  const now = Date.now();
  // The second as if the clock had been an hour ahead at the photo before.
  for (const later of [300_000, -3_600_000]) {
    // The weather was stored at or before `now`, so its age is at least 300_000, which is already
    // too old. The second value makes the age negative.
    jest.spyOn(Date, 'now').mockReturnValue(now + later);
    takePhoto();
    screen.getByText('Add Weather');
  }
  jest.restoreAllMocks();
  await signOut();
});

test.each([
  [21.3, 'fahrenheit', '70°F'],
  [21.3, null, '70°F'],
  [-0.4, 'celsius', '0°C'],
  [-2.5, 'celsius', '-2°C'],
])('%d degrees in %s read %s', (celsius, unit, text) => {
  expect(formatTemperature(celsius, unit)).toBe(text);
});
