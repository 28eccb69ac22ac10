/*
 * Follows the gates from their built-in values to those of a local server's answer, through the
 * real provider and hook.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { serveJson } from '../../scripts/test/serveJson';
import { setBackendUrl } from '../native/browser/backend';

test('features are as built in until the server has answered, and off when it leaves them out', async () => {
  localStorage.clear();
  const feature_gates = JSON.stringify({ unlimited_friends: 'enabled', app_icon_picker: 'enabled' });
  setBackendUrl(await serveJson(() => ({ feature_gates })));
  // Loading it starts the fetch, so the server has to be there first.
  const { FeatureGatesProvider, useFeatureGates } = await import('./featureGates');

  const { result } = renderHook(useFeatureGates, { wrapper: FeatureGatesProvider });
  // Reads `result.current` on each call, so that `waitFor` sees the gates of the latest drawing.
  const enabled = () =>
    ['remove_ads', 'unlimited_friends', 'app_icon_picker'].filter(result.current.isFeatureEnabled);

  // The server's `app_icon_picker` isn't on yet; afterwards `remove_ads` goes off because the
  // answer doesn't name it.
  expect(enabled()).toEqual(['remove_ads', 'unlimited_friends']);
  await waitFor(() => expect(enabled()).toEqual(['unlimited_friends', 'app_icon_picker']));
});
