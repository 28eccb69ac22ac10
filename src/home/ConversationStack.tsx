/*
 * Builds the stack navigator of the chats tab, with the conversation list as its first page and
 * the chats sliding in over it from the right. The headers draw themselves from the params of
 * their route, so whoever navigates to a chat has to pass those along. A visit that starts at the
 * widget resets this stack to its list and then moves on to the camera. The group chat is a known
 * route only while groups are enabled.
 */
import { useNavigation } from '@react-navigation/native';
import {
  createStackNavigator,
  type StackHeaderProps,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { useCallback } from 'react';
import { Platform, View } from 'react-native';
import { Conversation } from '../conversations/chat/Conversation';
import { ConversationEmptyState } from '../conversations/chat/ConversationEmptyState';
import { DraftConversation } from '../conversations/chat/DraftConversation';
import { useFriendUid } from '../conversations/chat/useFriendUid';
import { ConversationList } from '../conversations/list/ConversationList';
import { GroupConversation } from '../groups/chat/GroupConversation';
import { GroupConversationHeader } from '../groups/header/GroupConversationHeader';
import { ConversationBaseHeader } from '../messaging/ConversationBaseHeader';
import { useIsGroupsEnabled } from '../messaging/groups/GroupsProvider';
import { useOpenedFromWidgetFocusEffect } from '../navigation/openedFromWidget';
import type { ConversationStackParamList } from '../navigation/routes';
import { pageListeners, transparentPages } from '../navigation/stackOptions';
import { useDimensions } from '../ui/useDimensions';

const Stack = createStackNavigator<ConversationStackParamList>();

function ConversationHeader({ route, navigation }: StackHeaderProps) {
  const { uid } = route.params as ConversationStackParamList['Conversation'];
  // The uid of the route isn't passed on as it is: useFriendUid turns it into the user that the
  // header shows. Being a hook, it has to run on each draw, without a condition before it.
  return <ConversationBaseHeader userUid={useFriendUid(uid)} onBack={navigation.goBack} />;
}

/** For a chat that nobody has written in yet. */
function NewConversationHeader({ route, navigation }: StackHeaderProps) {
  const { userUid, sending } = route.params as ConversationStackParamList['DraftConversation'];
  return <ConversationBaseHeader userUid={userUid} isSending={sending} onBack={navigation.goBack} />;
}

/**
 * The preset is spread first, so that the keys below it win. gestureEnabled also overrides the
 * false in the navigator's screenOptions: a chat can be swiped away, while the list at the bottom
 * can't. With headerTransparent the header lies over the page and takes no room from it.
 */
const slide: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerShown: true,
  headerTransparent: true,
  gestureEnabled: true,
};

const chat: StackNavigationOptions = { ...slide, header: (props) => <ConversationHeader {...props} /> };

/**
 * Shared by ConversationEmptyState and DraftConversation. The header casts the params to those of
 * DraftConversation in both cases, so a route to either page has to carry userUid.
 */
const newChat: StackNavigationOptions = {
  ...slide,
  header: (props) => <NewConversationHeader {...props} />,
};

const groupChat: StackNavigationOptions = {
  ...slide,
  header: (props) => <GroupConversationHeader {...props} />,
};

/** The chats tab: the list, and the chat that was opened from it. */
export function ConversationStack() {
  const navigation = useNavigation();
  const isGroupsEnabled = useIsGroupsEnabled();
  // The top inset is spent once, as padding around the whole navigator. That is why
  // headerStatusBarHeight is 0 below: otherwise the headers would add it a second time.
  const { top } = useDimensions().insets;
  // Who taps a photo on the widget wants to see the newest ones, and later finds the list, not an old chat.
  useOpenedFromWidgetFocusEffect(
    useCallback(() => {
      // With pop the stack returns to the list it already holds, instead of putting a second one
      // above the open chat.
      navigation.navigate('HomeTabs', {
        screen: 'ConversationStack',
        params: { screen: 'ConversationList', pop: true },
      });
      // Has to come second, since the last call decides which tab ends up in front. In the other
      // order the user would land on the chat list.
      navigation.navigate('HomeTabs', { screen: 'Home', params: { screen: 'camera' } });
    }, [navigation]),
  );
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <Stack.Navigator
        initialRouteName="ConversationList"
        // The list stays drawn beneath its chats. In browsers a page that can't be detached has no height.
        detachInactiveScreens={Platform.OS === 'web'}
        screenListeners={pageListeners}
        screenOptions={{ ...transparentPages, gestureEnabled: false, headerStatusBarHeight: 0 }}
      >
        <Stack.Screen name="ConversationList" component={ConversationList} />
        <Stack.Screen name="Conversation" component={Conversation} options={chat} />
        <Stack.Screen name="ConversationEmptyState" component={ConversationEmptyState} options={newChat} />
        <Stack.Screen name="DraftConversation" component={DraftConversation} options={newChat} />
        {isGroupsEnabled && (
          <Stack.Screen name="GroupConversation" component={GroupConversation} options={groupChat} />
        )}
      </Stack.Navigator>
    </View>
  );
}
