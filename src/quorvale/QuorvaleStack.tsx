// Stand-in: the week's posts are missing; each screen shows what it was asked to open.
import { createStackNavigator } from '@react-navigation/stack';
import type { QuorvaleStackParamList } from '../navigation/routes';
import { UnfinishedScreen } from '../navigation/UnfinishedScreen';

const Stack = createStackNavigator<QuorvaleStackParamList>();

export const QuorvaleStack = () => (
  <Stack.Navigator initialRouteName="Feed" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="Feed" component={UnfinishedScreen} />
    <Stack.Screen name="ProfilePost" component={UnfinishedScreen} />
    <Stack.Screen name="Onboarding" component={UnfinishedScreen} />
    <Stack.Screen name="PhotoPicker" component={UnfinishedScreen} />
  </Stack.Navigator>
);
