import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { androidQrCodeConfig } from '../../core/remoteConfig/structuredValues';
import { androidCopyLinkEnabled } from '../../core/remoteConfig/values';
import type { InviteLinkAction } from '../../sharing/generateInviteLink';
import { isAvailableForLinkShare } from '../../sharing/targets/shareInviteMessage';

/** The ways to send one's link that a section offers, in the order in which they stand there. */
export function listShareKinds(
  platforms: readonly InviteLinkPlatform[],
  onboarding: boolean,
): InviteLinkAction[] {
  return [
    ...(androidCopyLinkEnabled() ? ['CopyLink' as const] : []),
    // Whoever signs up has no picture yet for its middle.
    ...(!onboarding && androidQrCodeConfig().profileEnabled ? ['QRCode' as const] : []),
    ...platforms.filter(isAvailableForLinkShare),
  ];
}
