const inviteLinkPlatforms = [
  'Messages',
  'WhatsApp',
  'SnapchatMessages',
  'Telegram',
  'InstagramDirectMessages',
  'Messenger',
  'Line',
  'KakaoTalk',
  'Link',
  'Zalo',
  'InstagramStories',
] as const;

/** A place to which an invite link can be sent. */
export type InviteLinkPlatform = (typeof inviteLinkPlatforms)[number];

export const isInviteLinkPlatform = (value: unknown): value is InviteLinkPlatform =>
  inviteLinkPlatforms.some((platform) => platform === value);
