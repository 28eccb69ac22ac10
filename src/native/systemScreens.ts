import { applicationId } from 'expo-application';
import { ActivityAction, startActivityAsync } from 'expo-intent-launcher';
import { opensScreen } from './ownScreens';

const NEW_TASK = 0x10000000;

/** Leaves the app for the launcher's home screen. */
export async function goToAndroidHomeScreen() {
  await startActivityAsync('android.intent.action.MAIN', {
    category: 'android.intent.category.HOME',
    flags: NEW_TASK,
  });
}

/** Opens the system's page of this app's settings; resolves when the user is back. */
export const goToAppSettings = opensScreen(async () => {
  await startActivityAsync(ActivityAction.APPLICATION_DETAILS_SETTINGS, { data: `package:${applicationId}` });
});
