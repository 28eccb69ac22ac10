import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { logger } from '../../core/logger';
import { shareText } from '../../native/share';
import { type SocialAppOperation, sendToSocialApp } from '../../native/socialApps';

const OPERATIONS: Record<Exclude<InviteLinkPlatform, 'Link' | 'InstagramStories'>, SocialAppOperation> = {
  Messages: 'sendMessages',
  WhatsApp: 'sendWhatsapp',
  SnapchatMessages: 'sendSnapchatDm',
  Telegram: 'sendTelegram',
  InstagramDirectMessages: 'sendInstagramDm',
  Messenger: 'sendMessengerDm',
  Line: 'sendLineDm',
  KakaoTalk: 'sendKakaoTalkDm',
  Zalo: 'sendZaloDm',
};

/** A story is a picture: no text can be sent there. */
export const isAvailableForLinkShare = (platform: InviteLinkPlatform) => platform !== 'InstagramStories';

/** Hands a text to another app, where the user picks to whom it goes. Nobody learns what came of it. */
export async function shareInviteMessage(platform: InviteLinkPlatform, message: string): Promise<void> {
  if (platform === 'Link') await shareText(message);
  else if (platform === 'InstagramStories') {
    logger.error(new Error(`Unsupported platform ${platform} for an invite message`));
  } else sendToSocialApp(OPERATIONS[platform], message);
}
