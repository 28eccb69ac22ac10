/*
 * Plays through a pick that is cut short by the next photo, then one that runs to its end. Fake
 * timers stand in for the two seconds a pick takes, and the capture stage is switched from outside
 * through jotai's default store. The small Editor holds the song as a real parent would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { getDefaultStore } from 'jotai';
import { useState } from 'react';
import { SessionProviders } from '../../../../scripts/test/SessionProviders';
import { userPreferences } from '../../../core/stores/userPreferences';
import { captureStageAtom, HomeCaptureStage } from '../../../navigation/captureStage';
import type { MusicCaptionData } from '../../display/music/musicCaptionData';
import { MusicCaptionOverlayWritePath } from './MusicCaptionOverlayWritePath';
import { MusicCaptionProvider } from './MusicCaptionProvider';

function Editor() {
  const [song, setSong] = useState<MusicCaptionData | null>(null);
  return (
    <MusicCaptionProvider>
      <MusicCaptionOverlayWritePath musicCaptionData={song} setMusicCaptionData={setSong} />
    </MusicCaptionProvider>
  );
}

const setStage = (stage: HomeCaptureStage) => act(() => getDefaultStore().set(captureStageAtom, stage));

test('a song that was asked for one photo does not land on the next', async () => {
  jest.useFakeTimers();
  // Has to come before rendering: the provider reads the preference for its first state, and
  // without a service a press would open the sheet instead of picking.
  userPreferences.setMusicProvider('spotify');
  setStage(HomeCaptureStage.POSTCAPTURE);
  await act(async () => void render(<Editor />, { wrapper: SessionProviders }));
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByRole('button', { name: 'Loading...' })).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  // Comes 1000 ms into a pick of 2000 ms. The 5000 ms that follow would be more than enough for a
  // timer left running to deliver its song.
  setStage(HomeCaptureStage.PRECAPTURE);
  setStage(HomeCaptureStage.POSTCAPTURE);
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('Erik Satie')).toBeNull();

  // A second press shows that the cancelled pick has left the button usable.
  fireEvent.click(screen.getByText('Now Playing'));
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.queryAllByText('Erik Satie')).not.toHaveLength(0);
  jest.useRealTimers();
});
