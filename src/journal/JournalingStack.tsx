// Stand-in: the calendar is missing.
import { createStackNavigator } from '@react-navigation/stack';
import type { JournalingStackParamList } from '../navigation/routes';
import { UnfinishedScreen } from '../navigation/UnfinishedScreen';

const Stack = createStackNavigator<JournalingStackParamList>();

const screenOptions = { headerShown: false, cardStyle: { backgroundColor: 'transparent' } };

export const JournalingStack = () => (
  <Stack.Navigator screenOptions={screenOptions}>
    <Stack.Screen name="JournalingHome" component={UnfinishedScreen} />
  </Stack.Navigator>
);
