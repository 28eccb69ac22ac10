import { createStackNavigator } from '@react-navigation/stack';
import { Login } from './Login';

const Stack = createStackNavigator<{ Login: undefined }>();

const screenOptions = {
  headerShown: false,
  cardOverlayEnabled: true,
  // In a browser a card grows with its content, unless it is told to fill the screen.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

/** What the app shows to somebody who isn't signed in, or not yet through the onboarding. */
export function LoginStack() {
  return (
    <Stack.Navigator initialRouteName="Login" screenOptions={screenOptions}>
      <Stack.Screen name="Login" component={Login} />
    </Stack.Navigator>
  );
}
