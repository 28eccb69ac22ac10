/*
 * Defines the events of chats and groups. Most functions pass the caller's object on unchanged, so
 * its field names become the reported names; where they differ, the function renames them before
 * `event` hands the parameters to the route.
 */
import { both, listed } from '../delivery';
import { event } from '../event';

interface Conversation {
  type: 'friend' | 'group';
  group?: string | null;
}

/**
 * `fromNotification` is reported in this spelling, since nothing renames it.
 */
export const logOpenedConversations = event(
  'opened_conversations',
  listed,
  (opened: Conversation & { empty: boolean; fromNotification: boolean }) => opened,
);
export const logOpenedConversationHistoryReply = event(
  'opened_conversation_history_reply',
  listed,
  (reply: { moment: string; origin: string; group?: string | null }) => reply,
);
export const logSentConversationMessage = event(
  'sent_conversation_message',
  listed,
  (message: Conversation & { source: string }) => message,
);
export const logReportedConversationMessage = event('report_message', both);
/**
 * Takes `doubleTap` out so that it is reported only as `double_tap`; the rest goes through as it
 * is. A null `reaction` is left out, while `remove` is sent even when false.
 */
export const logChatSentReaction = event(
  'chat_sent_reaction',
  listed,
  ({
    doubleTap,
    ...reaction
  }: Conversation & { doubleTap: boolean; reaction?: string | null; remove: boolean }) => ({
    double_tap: doubleTap,
    ...reaction,
  }),
);
/**
 * The first position, index 0, is sent too, as only null and undefined are dropped.
 */
export const logUnsentChatMessage = event('chat_unsent_message', listed, (index: number) => ({ index }));

// Groups
export const logGroupCreated = event(
  'group_created',
  listed,
  /** The members include the creator. */
  (created: { group: string; custom_name: boolean; group_membership_count: number }) => created,
);
export const logGroupMembershipChanged = event(
  'group_membership_changed',
  listed,
  (change: { action: 'add' | 'remove' | 'leave'; group: string; group_members_count: number }) => change,
);
export const logGroupMutedChanged = event(
  'group_muted_changed',
  listed,
  (change: { muted: boolean; group: string }) => change,
);
/**
 * Tells whether the name is a custom one, not the name itself.
 */
export const logGroupNameChanged = event(
  'group_name_changed',
  listed,
  (change: { custom_name: boolean; group: string }) => change,
);
