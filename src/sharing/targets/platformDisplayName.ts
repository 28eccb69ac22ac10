/*
 * Gives the caption for a platform, from a fixed table for apps and from translations for 'Link'
 * and 'InstagramStories'.
 */
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { androidCopyLinkEnabled } from '../../core/remoteConfig/values';
import { t } from '../../i18n/t';

/** Names of apps are the same in every language. */
const NAMES: Record<
  Exclude<InviteLinkPlatform, 'Link' | 'InstagramStories'>,
  { full: string; short?: string }
> = {
  Messages: { full: 'Messages' },
  WhatsApp: { full: 'WhatsApp' },
  SnapchatMessages: { full: 'Snapchat', short: 'Snap' },
  Telegram: { full: 'Telegram' },
  InstagramDirectMessages: { full: 'Instagram Dms', short: 'Insta' },
  Messenger: { full: 'Messenger' },
  Line: { full: 'Line' },
  KakaoTalk: { full: 'KakaoTalk' },
  Zalo: { full: 'Zalo' },
};

/**
 * Those two must return first, because NAMES has no entry for them. A missing short name falls
 * back to the full one: the short form of Telegram is "Telegram", that of SnapchatMessages "Snap".
 */
export function platformDisplayName(platform: InviteLinkPlatform, isShort = false): string {
  if (platform === 'InstagramStories') return t('qr_code_share_instagram_story');
  if (platform === 'Link') {
    // With this flag on, the short and the full form are the same.
    if (androidCopyLinkEnabled()) return t('share_link');
    return t(isShort ? 'others' : 'other_apps');
  }
  const { full, short = full } = NAMES[platform];
  return isShort ? short : full;
}
