import { z } from 'zod';
import * as amplitude from '../native/amplitude';
import { buildNumber, versionName } from '../native/device';
import { callFunction } from '../native/functions';
import { getAppInstanceId } from '../native/googleAnalytics';
import { logger } from './logger';
import { getHelperFlag, HELPER_FLAG_COUNT } from './remoteConfig/service';
import { functionsDomains } from './remoteConfig/values';

const FunctionResponseSchema = z.looseObject({
  status: z.number(),
  errors: z.array(z.string()).optional(),
  data: z.unknown().optional(),
});

/**
 * What a server function answers: 200 is success, 400 and above or any error is failure. Some put more
 * members beside these.
 */
export type FunctionResponse = z.output<typeof FunctionResponseSchema>;

export interface FunctionResult {
  data: FunctionResponse;
}

/** An empty one stands for the client's own address. */
const DomainsSchema = z.array(z.url().or(z.literal('')));

let pickedDomain: string | undefined;

/** One of the configured addresses, the same for the whole run; none for the client's own. */
function getCustomDomain() {
  if (pickedDomain) return pickedDomain;
  try {
    const domains = DomainsSchema.parse(JSON.parse(functionsDomains() || '[]'));
    pickedDomain = domains[Math.floor(Math.random() * domains.length)];
  } catch (error) {
    // Every write goes through here: one bad remote value must not stop them all.
    logger.error(new Error('Unable to parse functions_domains', { cause: error }));
  }
  return pickedDomain || undefined;
}

let appInstanceId: string | null = null;
getAppInstanceId().then(
  (id) => {
    appInstanceId = id;
  },
  () => {}, // Calls go on without it.
);

/** Who is calling, as the server's own analytics want to know it. */
export function analyticsParams() {
  const sessionId = amplitude.getSessionId();
  const deviceId = amplitude.getDeviceId();
  const flags = Array.from({ length: HELPER_FLAG_COUNT }, (_, index) => index + 1);
  return {
    analytics: {
      platform: 'android',
      android_build: buildNumber,
      android_version: versionName,
      experiments: Object.fromEntries(flags.map((flag) => [`android_flag_${flag}`, getHelperFlag(flag)])),
      ...(sessionId && deviceId && { amplitude: { session_id: sessionId, device_id: deviceId } }),
      ...(appInstanceId && { google_analytics: { app_instance_id: appInstanceId } }),
    },
  };
}

const addAnalytics = (payload: { analytics?: object }) => ({
  ...payload,
  analytics: { ...payload.analytics, ...analyticsParams().analytics },
});

// The answer is checked where it is read, with one of the two functions below.
const callableFunction =
  (name: string) =>
  (payload: object = {}) =>
    callFunction(name, addAnalytics(payload), getCustomDomain()) as Promise<FunctionResult>;

function getRefusal(body: Partial<FunctionResponse> | undefined, checkStatus: boolean) {
  const errors = body?.errors ?? [];
  const isRefused = errors.length > 0 || (checkStatus && (body?.status ?? 200) >= 400);
  return isRefused ? new Error(errors[0] ?? 'Unknown cloud function error') : null;
}

/** Throws the server's error text when it refused the call. */
export function validateFunctionResponseWithNestedData(
  result: Partial<FunctionResult> | undefined,
  checkStatus = true,
) {
  const refusal = getRefusal(result?.data, checkStatus);
  if (refusal) throw refusal;
}

type ParseOutcome<Data> = { success: true; data: Data } | { success: false; error: Error };

/** The answer's own data as `schema` reads it, or why there is none. Never throws. */
export function safeParseFunctionResponse<Schema extends z.ZodType>(
  result: Partial<FunctionResult> | undefined,
  schema: Schema,
  checkStatus = true,
): ParseOutcome<z.output<Schema>> {
  const body = FunctionResponseSchema.safeParse(result?.data);
  if (!body.success) return body;
  const refusal = getRefusal(body.data, checkStatus);
  return refusal ? { success: false, error: refusal } : schema.safeParse(body.data.data);
}

// Friends and users
export const acceptFriendRequest = callableFunction('acceptFriendRequest');
export const deleteFriendRequest = callableFunction('deleteFriendRequest');
export const sendFriendRequest = callableFunction('sendFriendRequest');
export const sendFriendRequestV2 = callableFunction('sendFriendRequestV2');
export const removeFriend = callableFunction('removeFriend');
export const blockFriend = callableFunction('blockFriend');
export const unblockUser = callableFunction('unblockUser');
export const toggleFriendHidden = callableFunction('toggleFriendHidden');
export const suggestFriends = callableFunction('suggestFriends');
export const getFriendRecommendations = callableFunction('getFriendRecommendations');
export const fetchUserV2 = callableFunction('fetchUserV2');
export const fetchUsers = callableFunction('fetchUsers');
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

// Sign-in
export const sendVerificationCode = callableFunction('sendVerificationCode');
export const checkVerificationCode = callableFunction('checkVerificationCode');
export const validateEmailAddress = callableFunction('validateEmailAddress');
export const createAccountWithEmailPassword = callableFunction('createAccountWithEmailPassword');
export const createAccountWithEmailPasswordV2 = callableFunction('createAccountWithEmailPasswordV2');
export const linkEmailPassword = callableFunction('linkEmailPassword');
export const signInWithPhonePassword = callableFunction('signInWithPhonePassword');
export const sendPasswordResetEmail = callableFunction('sendPasswordResetEmail');
export const finalizeTemporaryUser = callableFunction('finalizeTemporaryUser');
export const setClientData = callableFunction('setClientData');

// Account
export const changeProfileInfo = callableFunction('changeProfileInfo');
export const setUserPreferences = callableFunction('setUserPreferences');
export const updateEmailAddress = callableFunction('updateEmailAddress');
export const verifyEditedPhoneNumber = callableFunction('verifyEditedPhoneNumber');
export const deleteUserAccount = callableFunction('deleteUserAccount');
export const validateUsername = callableFunction('validateUsername');
export const validateUsernameV2 = callableFunction('validateUsernameV2');
export const setUsername = callableFunction('setUsername');
export const setUsernameV2 = callableFunction('setUsernameV2');
export const sendSupportMessage = callableFunction('sendSupportMessage');
export const requestUserDataExport = callableFunction('requestUserDataExport');
export const setNotificationToken = callableFunction('setNotificationToken');
