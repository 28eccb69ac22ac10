import { fetchRemoteConfigPromise, override } from '../src/core/remoteConfig/service';
import * as structuredValues from '../src/core/remoteConfig/structuredValues';
import { remoteValues } from './remoteValues';

test('the app can read every value that is served', async () => {
  const log = jest.spyOn(console, 'error');
  await fetchRemoteConfigPromise;
  const texts = Object.entries(remoteValues({ url: 'http://localhost:8000' })).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  await override(Object.fromEntries(texts));

  for (const read of Object.values(structuredValues)) read();
  expect(log).not.toHaveBeenCalled();
  expect(structuredValues.androidWidgetRewindEvent()?.playbackConfig.playsCountdown).toBe(true);
});
