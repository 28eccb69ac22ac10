/*
 * Draws the whole App and records what the first screen sees of one feature gate at each draw.
 */
import { render, waitFor } from '@testing-library/react';
import { useFeatureGates } from '../core/featureGates';
import App from './App';

// As on a phone with a slow network: no value can be read before the client has answered.
jest.mock('../native/remoteConfigClient', () => {
  const client = jest.requireActual('../native/remoteConfigClient');
  let hasAnswered = false;
  return {
    ...client,
    async activate() {
      await new Promise((resolve) => setTimeout(resolve, 100));
      hasAnswered = true;
    },
    // Never settles, so the test passes only if the start doesn't wait for this fetch.
    fetchAndActivate: () => new Promise(() => {}),
    getString: (key: string) => (hasAnswered ? client.getString(key) : ''),
  };
});

const gatesWhenDrawn: boolean[] = [];
/**
 * Jest lifts jest.mock above this function, and lets its factory name outside variables only if
 * they begin with "mock", in any case.
 */
function MockFirstScreen() {
  gatesWhenDrawn.push(useFeatureGates().isFeatureEnabled('unlimited_friends'));
  return null;
}
jest.mock('../home/MainNavigator', () => ({ MainNavigator: () => <MockFirstScreen /> }));

test('the first screen is drawn with the remote values that the phone has', async () => {
  render(<App />);
  // One draw with the gate still shut would put false first, and the list could never equal
  // [true].
  await waitFor(() => expect(gatesWhenDrawn).toEqual([true]));
});
