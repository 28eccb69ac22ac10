/*
 * Checks that the hook, already rendered, reads its offer again and lists a newly enabled caption.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { override } from '../../core/remoteConfig/service';
import { useOverlays } from './useOverlays';

test('offers a caption that is switched on by values that come after the camera', async () => {
  const { result } = renderHook(useOverlays);
  const getKinds = () => result.current.overlayItems.map(({ caption }) => caption.type);
  expect(getKinds()).toContain('time');
  expect(getKinds()).not.toContain('music');
  override({ android_music_caption_send_enabled: true });
  // The new offer passes through a promise and an effect, hence the waiting.
  await waitFor(() => expect(getKinds()).toContain('music'));
});
