import { createStackNavigator } from '@react-navigation/stack';
import { transparentPages } from '../navigation/stackOptions';
import { Login } from './Login';

const Stack = createStackNavigator<{ Login: undefined }>();

const screenOptions = { ...transparentPages, cardOverlayEnabled: true };

/** What the app shows to somebody who isn't signed in, or not yet through the onboarding. */
export function LoginStack() {
  return (
    <Stack.Navigator initialRouteName="Login" screenOptions={screenOptions}>
      <Stack.Screen name="Login" component={Login} />
    </Stack.Navigator>
  );
}
