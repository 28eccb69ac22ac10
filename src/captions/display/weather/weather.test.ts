import { getTimes } from 'suncalc';
import { captionDataToWeatherCaptionData } from './weatherCaptionData';
import { getWeatherGradient, getWeatherIcon, type WeatherMoment } from './weatherLooks';

const location = { latitude: 52.37, longitude: 4.9 };
const minutesFrom = (event: 'sunrise' | 'sunset', minutes: number) => {
  const time = getTimes(new Date(2026, 4, 3, 12), location.latitude, location.longitude)[event];
  return { location, timestamp: Number(time) + minutes * 60_000 };
};

const DAY = '#2D9AFF';
const NIGHT = '#370C6F';
const SUNRISE = '#AE88FF';
const SUNSET = '#6C77DA';
const COVERED = '#7790A6';
const UNKNOWN = '#000000';

test.each<[WeatherMoment, sky: string, icon: string | undefined, symbol: string | undefined]>([
  [{ wkCondition: 'clear' }, DAY, 'ic_sun', 'sun.max.fill'],
  [{ wkCondition: 'hot', isDaylight: false }, NIGHT, 'ic_moon_stars', 'moon.stars.fill'],
  [{ wkCondition: 'sunShowers', isDaylight: false }, NIGHT, 'ic_rainy_light', 'cloud.sun.rain.fill'],
  [
    { wkCondition: 'clear', isDaylight: false, ...minutesFrom('sunrise', -15) },
    SUNRISE,
    'ic_twilight',
    'sunrise.fill',
  ],
  [{ wkCondition: 'breezy', ...minutesFrom('sunset', 20) }, SUNSET, 'ic_twilight', 'sunset.fill'],
  [{ wkCondition: 'breezy', ...minutesFrom('sunset', 21) }, DAY, 'ic_air', 'wind'],
  [{ wkCondition: 'cloudy', ...minutesFrom('sunset', 10) }, COVERED, 'ic_cloud', 'cloud.fill'],
  // The sun does not set.
  [
    { wkCondition: 'clear', location: { latitude: 80, longitude: 0 }, timestamp: Date.UTC(2026, 5, 21) },
    DAY,
    'ic_sun',
    'sun.max.fill',
  ],
  [{ wkCondition: 'constructor' }, UNKNOWN, undefined, undefined],
  [{}, UNKNOWN, undefined, undefined],
])('%j has the sky %s and the icon %s', (weather, sky, icon, symbol) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(getWeatherGradient(weather)[0]).toBe(sky);
  expect(getWeatherIcon(weather)?.icon).toBe(icon);
  expect(getWeatherIcon(weather)?.symbol).toBe(symbol);
  const isUnheardOf = 'wkCondition' in weather && sky === UNKNOWN;
  expect(log).toHaveBeenCalledTimes(isUnheardOf ? 1 : 0);
  log.mockRestore();
});

test('a caption keeps its text and its sky when the rest of it makes no sense', () => {
  const sent = {
    type: 'weather',
    text: '7°C',
    background: { colors: [DAY, NIGHT] },
    payload: { wk_condition: 'clear', cloud_cover: 'much' },
  };
  expect(captionDataToWeatherCaptionData(sent)).toEqual({ text: '7°C', backgroundColors: [DAY, NIGHT] });
  const older = { ...sent, payload: { condition: 'clear' } };
  expect(captionDataToWeatherCaptionData(older)?.wkCondition).toBe('clear');
  expect(captionDataToWeatherCaptionData({ ...sent, text: undefined })).toBeNull();
});
