// Stand-in: the calendar is missing.
import { createStackNavigator } from '@react-navigation/stack';
import type { JournalingStackParamList } from '../navigation/routes';
import { transparentPages } from '../navigation/stackOptions';
import { UnfinishedScreen } from '../navigation/UnfinishedScreen';

const Stack = createStackNavigator<JournalingStackParamList>();

export const JournalingStack = () => (
  <Stack.Navigator screenOptions={transparentPages}>
    <Stack.Screen name="JournalingHome" component={UnfinishedScreen} />
  </Stack.Navigator>
);
