/*
 * Registers the pages of the weekly photos as modal cards without headers, starting at Onboarding.
 * PhotoItemStack differs: it can't be swiped away, has a black card and fades in instead of
 * sliding. Its opacity stays at 0 for the first fifth of the transition and then rises evenly, so
 * at a progress of 0.6 it is 0.5. That leaves the beginning to the photos in flight.
 */
import { createStackNavigator, type StackCardInterpolationProps } from '@react-navigation/stack';
import { pageListeners } from '../navigation/stackOptions';
import { colors } from '../ui/colors';
import { Feed } from './feed/Feed';
import { ProfilePost } from './feed/ProfilePost';
import { PhotoPicker } from './picker/PhotoPicker';
import { Onboarding } from './posting/Onboarding';
import { PhotoItemStack } from './posting/PhotoItemStack';
import type { QuorvaleParamList } from './quorvaleRoutes';

/**
 * The parameter list ties the route names below to their types, so a misspelt name fails to
 * compile.
 */
const Stack = createStackNavigator<QuorvaleParamList>();

/** The picked photos fly out of the picker, so that the page itself only appears. */
const appear = ({ current }: StackCardInterpolationProps) => ({
  cardStyle: { opacity: current.progress.interpolate({ inputRange: [0, 0.2, 1], outputRange: [0, 0, 1] }) },
});

/** The week in photos, in a stack of its own above the tabs. */
export const QuorvaleStack = () => (
  <Stack.Navigator
    initialRouteName="Onboarding"
    screenListeners={pageListeners}
    screenOptions={{ headerShown: false, presentation: 'modal', cardStyle: { flex: 1 } }}
  >
    <Stack.Screen name="Onboarding" component={Onboarding} />
    <Stack.Screen name="Feed" component={Feed} />
    <Stack.Screen name="ProfilePost" component={ProfilePost} />
    <Stack.Screen name="PhotoPicker" component={PhotoPicker} />
    <Stack.Screen
      name="PhotoItemStack"
      component={PhotoItemStack}
      options={{
        gestureEnabled: false,
        cardStyleInterpolator: appear,
        cardStyle: { flex: 1, backgroundColor: colors.BLACK },
      }}
    />
  </Stack.Navigator>
);
