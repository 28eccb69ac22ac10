/*
 * Answers the signed-in user's invite link for one kind of sharing, from the cache when it is
 * there. Otherwise it gets the invite token, builds the settings of a dynamic link around it and
 * has the server shorten that. One token serves all kinds, while each kind has a short link of its
 * own; both are cached by uid.
 */
import { applicationId } from 'expo-application';
import type { z } from 'zod';
import { buildConfig } from '../core/buildConfig';
import type { InviteLinkPlatform } from '../core/inviteLinkPlatform';
import { serverFunction } from '../core/serverFunction';
import { cache } from '../core/stores/cache';
import { t } from '../i18n/t';
import { getCurrentUser } from '../native/auth';
import * as contract from './contract';

/** What an invite link was made for. */
export type InviteLinkAction = InviteLinkPlatform | 'QRCode' | 'CopyLink';

const generateInviteToken = serverFunction('generateInviteToken', contract.generateInviteToken);
const createDynamicLink = serverFunction('createDynamicLink', contract.createDynamicLink);

/** The user's short invite link. The server makes one for each kind; the phone keeps them until the sign-out. */
export async function generateInviteLink(kind: InviteLinkAction): Promise<string> {
  const uid = getCurrentUser()?.uid;
  if (!uid) throw new Error('Cannot generate an invite link without a signed-in user');
  const kept = cache.getInviteLink(uid, kind);
  if (kept) return kept;
  const dynamicLinkInfo = buildDynamicLinkInfo(await getInviteToken(uid), kind);
  const { link } = await createDynamicLink({ dynamicLinkInfo });
  // Reached only once the server has answered, so a failed call caches no link and the next one
  // tries again, with the token that is already kept.
  cache.setInviteLink(uid, kind, link);
  return link;
}

async function getInviteToken(uid: string) {
  const kept = cache.getInviteToken(uid);
  if (kept) return kept;
  const { invite_token } = await generateInviteToken();
  cache.setInviteToken(uid, invite_token);
  return invite_token;
}

/** Apps that show a preview only when the link doesn't lead on by itself. */
const WITH_PREVIEW: readonly InviteLinkAction[] = [
  'Line',
  'InstagramDirectMessages',
  'InstagramStories',
  'KakaoTalk',
  'Telegram',
  'Zalo',
];

/**
 * False for "Telegram", so that a browser stops at the preview; true for "QRCode", which isn't in
 * the list.
 */
export const shouldForceRedirect = (kind: InviteLinkAction) => !WITH_PREVIEW.includes(kind);

export function buildDynamicLinkInfo(
  token: string,
  kind: InviteLinkAction,
): z.input<typeof contract.createDynamicLink.payload>['dynamicLinkInfo'] {
  // Missing settings throw here, before a short link is requested, so no incomplete link gets
  // cached.
  const { brivetDomain, previewPictureUrl, ios } = buildConfig.firebase.dynamicLinks;
  if (!brivetDomain) throw new Error('The build configuration has no firebase.dynamicLinks.brivetDomain');
  if (!ios.appStoreId || !ios.bundleId) {
    throw new Error('The build configuration has no appStoreId or bundleId in firebase.dynamicLinks.ios');
  }
  // parseInviteLink reads this link back: the token is what follows the last slash of the path, so
  // it must hold none itself, and the kind returns as the platform. Token "abc" for "QRCode" ends
  // in /invites/abc?type=QRCode.
  return {
    link: `${brivetDomain}/invites/${token}?type=${kind}`,
    domainUriPrefix: `${brivetDomain}/links`,
    androidInfo: { androidPackageName: applicationId ?? '' },
    iosInfo: { iosBundleId: ios.bundleId, iosAppStoreId: ios.appStoreId },
    navigationInfo: { enableForcedRedirect: shouldForceRedirect(kind) },
    socialMetaTagInfo: {
      socialTitle: t('invite_title'),
      socialDescription: t('invite_message'),
      socialImageLink: previewPictureUrl,
    },
  };
}
