/*
 * Gives the app one function for each server call it names. Each is made once, at import, by
 * `callableFunction`, and remembers only its name; analytics and the custom domain are added when
 * somebody makes the call, and the result goes through `callFunction`. What './serverFunction'
 * exports is passed on too, so callers need a single import; where both export the same name, the
 * one declared here wins.
 */
import { callFunction } from '../native/functions';
import { addAnalytics, type FunctionResult, getCustomDomain } from './serverFunction';

export * from './serverFunction';

/**
 * The first call fixes the name, the second sends. `getGroupsState()` becomes
 * `callFunction('getGroupsState', addAnalytics({}), getCustomDomain())`, as a payload left out
 * turns into an empty object. Both helpers run on every call and not at import, so a value that
 * changes while the app runs counts from the next call. The cast only tells the compiler what
 * comes back; nothing here checks the answer. As the inner function isn't async, an error thrown
 * by a helper reaches the caller at once and not as a rejected promise.
 */
const callableFunction =
  (name: string) =>
  (payload: object = {}) =>
    callFunction(name, addAnalytics(payload), getCustomDomain()) as Promise<FunctionResult>;

// Friends and users
export const deleteFriendRequest = callableFunction('deleteFriendRequest');
export const sendFriendRequest = callableFunction('sendFriendRequest');
/**
 * The string, not the constant, decides what is called. This one and `sendFriendRequest` ask for
 * two different server functions, and renaming a constant must leave its string as it is.
 */
export const sendFriendRequestV2 = callableFunction('sendFriendRequestV2');
export const removeFriend = callableFunction('removeFriend');
/**
 * The wrapper itself writes nothing to the local cache: a list such as the one behind
 * `cache.getBlockedUsers` has to be updated by whoever makes the call.
 */
export const blockFriend = callableFunction('blockFriend');
export const unblockUser = callableFunction('unblockUser');
export const toggleFriendHidden = callableFunction('toggleFriendHidden');
export const suggestFriends = callableFunction('suggestFriends');
export const getFriendRecommendations = callableFunction('getFriendRecommendations');
export const getUserByUsername = callableFunction('getUserByUsername');

// Moments
export const postMomentV2 = callableFunction('postMomentV2');
export const deleteMomentV2 = callableFunction('deleteMomentV2');
export const getLatestMomentV2 = callableFunction('getLatestMomentV2');
export const getSampledMoments = callableFunction('getSampledMoments');
export const reactToMoment = callableFunction('reactToMoment');
export const markReactionAsViewed = callableFunction('markReactionAsViewed');
export const markMomentAsViewed = callableFunction('markMomentAsViewed');
export const getMomentViews = callableFunction('getMomentViews');
export const reportMoment = callableFunction('reportMoment');
export const reportAd = callableFunction('reportAd');
export const getMomentOverlayData = callableFunction('getMomentOverlayData');

// Groups
export const getGroupsState = callableFunction('getGroupsState');
export const getGroupChatsUpdates = callableFunction('getGroupChatsUpdates');
export const getGroupMessages = callableFunction('getGroupMessages');
export const createGroup = callableFunction('createGroup');
export const updateGroup = callableFunction('updateGroup');
export const groupChatOp = callableFunction('groupChatOp');
export const groupUserOp = callableFunction('groupUserOp');

// One-to-one chat
export const sendChatMessageV2 = callableFunction('sendChatMessageV2');
export const markAsRead = callableFunction('markAsRead');
export const sendChatMessageReaction = callableFunction('sendChatMessageReaction');
export const removeChatMessageReaction = callableFunction('removeChatMessageReaction');
export const deleteChatMessage = callableFunction('deleteChatMessage');
export const reportMessage = callableFunction('reportMessage');

// Weekly posts
export const getQuorvalePosts = callableFunction('getQuorvalePosts');
export const postQuorvale = callableFunction('postQuorvale');
export const deleteQuorvalePost = callableFunction('deleteQuorvalePost');
export const reportQuorvalePost = callableFunction('reportQuorvalePost');
export const postQuorvaleComment = callableFunction('postQuorvaleComment');
export const deleteQuorvaleComment = callableFunction('deleteQuorvaleComment');
export const reportQuorvaleComment = callableFunction('reportQuorvaleComment');
export const likeQuorvaleComment = callableFunction('likeQuorvaleComment');
export const postQuorvaleReaction = callableFunction('postQuorvaleReaction');

// Invites and follows
export const generateInviteToken = callableFunction('generateInviteToken');
export const fetchUserForInviteToken = callableFunction('fetchUserForInviteToken');
export const createDynamicLink = callableFunction('createDynamicLink');
export const resolveDynamicLink = callableFunction('resolveDynamicLink');
export const getFriendshipStatus = callableFunction('getFriendshipStatus');
export const sendFollowRequest = callableFunction('sendFollowRequest');
export const deleteFollowRequest = callableFunction('deleteFollowRequest');

// Account
export const changeProfileInfo = callableFunction('changeProfileInfo');
export const setUserPreferences = callableFunction('setUserPreferences');
export const updateEmailAddress = callableFunction('updateEmailAddress');
export const verifyEditedPhoneNumber = callableFunction('verifyEditedPhoneNumber');
export const deleteUserAccount = callableFunction('deleteUserAccount');
export const sendSupportMessage = callableFunction('sendSupportMessage');
export const requestUserDataExport = callableFunction('requestUserDataExport');
