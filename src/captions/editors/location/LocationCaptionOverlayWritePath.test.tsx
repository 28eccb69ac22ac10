/*
 * Plays a series of photos against the simulated phone and checks which place the caption shows: a
 * new proposal for each, the placeholder when no address is found, and a picked place that
 * outlasts the next photo.
 */
import { act, render, screen } from '@testing-library/react';
import { getDefaultStore } from 'jotai';
import type { Dispatch } from 'react';
import { phone } from '../../../native/browser/phone';
import { captureStageAtom, HomeCaptureStage } from '../../../navigation/captureStage';
import { LocationCaptionOverlayWritePath } from './LocationCaptionOverlayWritePath';
import { LocationProvider, useLocationDispatch } from './LocationProvider';
import type { LocationAction } from './locationState';

/**
 * Set by `Picker` from inside the provider, so that the test can pick a place without opening the
 * sheet.
 */
let dispatch: Dispatch<LocationAction>;
function Picker() {
  dispatch = useLocationDispatch();
  return null;
}

const setStage = (stage: HomeCaptureStage) => act(() => getDefaultStore().set(captureStageAtom, stage));

function takePhotoIn(city: string | null) {
  // The address has to be in place before the stage changes.
  phone.addresses = city ? [{ city, region: 'Holland' }] : [];
  setStage(HomeCaptureStage.PRECAPTURE);
  setStage(HomeCaptureStage.POSTCAPTURE);
}

test('each photo proposes where it was taken, until somebody picks a place', async () => {
  phone.permissions.location = 'granted';
  phone.locationTime = 0;
  render(
    <LocationProvider>
      <Picker />
      <LocationCaptionOverlayWritePath />
    </LocationProvider>,
  );
  takePhotoIn('Haarlem');
  await screen.findByText('Haarlem, Holland');
  takePhotoIn('Leiden');
  await screen.findByText('Leiden, Holland');
  takePhotoIn(null);
  await screen.findByText('Add location');

  act(() => dispatch({ type: 'setSelectedLocation', location: { name: 'Home', latitude: 1, longitude: 1 } }));
  takePhotoIn('Delft');
  // The name should stay as it is, so there is no change to wait for: the pause gives a wrong
  // proposal time to show up.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  screen.getByText('Home');
});
