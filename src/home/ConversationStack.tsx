// Stand-in: the list and the chats are missing; each screen shows what it was asked to open.
import { createStackNavigator } from '@react-navigation/stack';
import type { ConversationStackParamList } from '../navigation/routes';
import { transparentPages } from '../navigation/stackOptions';
import { UnfinishedScreen } from '../navigation/UnfinishedScreen';

const Stack = createStackNavigator<ConversationStackParamList>();

export const ConversationStack = () => (
  <Stack.Navigator initialRouteName="ConversationList" screenOptions={transparentPages}>
    <Stack.Screen name="ConversationList" component={UnfinishedScreen} />
    <Stack.Screen name="Conversation" component={UnfinishedScreen} />
    <Stack.Screen name="ConversationEmptyState" component={UnfinishedScreen} />
    <Stack.Screen name="DraftConversation" component={UnfinishedScreen} />
    <Stack.Screen name="GroupConversation" component={UnfinishedScreen} />
  </Stack.Navigator>
);
