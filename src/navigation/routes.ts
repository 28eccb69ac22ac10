/*
 * Types the params that each navigator's screens accept; nothing here exists at run time. The
 * lists nest as the navigators do: the home stack holds the tabs, and two of the tabs hold stacks
 * of their own, joined by NavigatorScreenParams so that one call can name a screen several levels
 * down.
 */
import type { MaterialTopTabScreenProps } from '@react-navigation/material-top-tabs';
import type { NavigatorScreenParams } from '@react-navigation/native';

/** Tells a list that is already in front to return to its top. The list clears it again. */
type ResettableParams = { resetToBase?: true } | undefined;

export type JournalingStackParamList = { JournalingHome: ResettableParams };

export type ConversationStackParamList = {
  ConversationList: ResettableParams;
  Conversation: { uid: string };
  ConversationEmptyState: { userUid: string };
  DraftConversation: { userUid: string; sending?: boolean };
  /**
   * Either a group that exists, by its id, or a draft that has none yet. Code must tell the two
   * apart before it reads `groupId`.
   */
  GroupConversation: { groupId: string; openGallery?: boolean } | { draft: true };
};

interface QuorvaleReactionReference {
  postItemUid: string;
  postUid: string;
}

interface QuorvaleCommentReference extends QuorvaleReactionReference {
  uid: string;
}

export type QuorvaleStackParamList = {
  Onboarding: undefined;
  Feed: { source?: 'push_notification' | 'comment'; comment?: QuorvaleCommentReference } | undefined;
  ProfilePost: { comment?: QuorvaleCommentReference; reaction?: QuorvaleReactionReference } | undefined;
  PhotoPicker: undefined;
};

/** In the order of the pager. */
export type HomeTabsParamList = {
  JournalingStack: NavigatorScreenParams<JournalingStackParamList> | undefined;
  Home: { screen?: 'camera' } | undefined;
  ConversationStack: NavigatorScreenParams<ConversationStackParamList> | undefined;
};

export type HomeStackParamList = {
  HomeTabs: NavigatorScreenParams<HomeTabsParamList> | undefined;
  /**
   * Without `undefined` here, going to this stack takes a params object, whereas HomeTabs can be
   * opened with none.
   */
  QuorvaleStack: NavigatorScreenParams<QuorvaleStackParamList>;
  AccountManagement: { openSheet?: 'appIconPicker' } | undefined;
  MonthlyRewind: { location: 'notification' | 'feature_discovery_popup' | 'journaling_banner' };
  WeatherCaptionDebug: undefined;
};

/**
 * Merges into React Navigation's global type, so that a plain `useNavigation()` checks names and
 * params against HomeStackParamList.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends HomeStackParamList {}
  }
}

export type HomeTabsScreenProps<Name extends keyof HomeTabsParamList> = MaterialTopTabScreenProps<
  HomeTabsParamList,
  Name
>;
