import { incrementUserProperty } from './delivery';

const funnel = { is_invite: false, invites_count: 0, recaptcha: false };

/** What the events of one sign-up say about it, as known at this moment. */
export const signUpFunnelParams = () => ({ ...funnel });

export function setIsInvite(isInvite: boolean) {
  funnel.is_invite = isInvite;
}

export function setIncomingFriendRequestCount(count: number) {
  funnel.invites_count = count;
}

export function setExecutedRecaptchaAction() {
  funnel.recaptcha = true;
  incrementUserProperty('executed_recaptcha_action');
}
