// These values travel: they stand in remote configuration and in every caption that was ever sent.

/**
 * Captions whose content is made on the phone when the photo is sent. One is offered once `builtInCaptions.ts` lists it
 * and the remote value `android_overlay_items_enabled` names its type.
 */
export const LocalCaptionType = {
  STANDARD: 'standard',
  LOCATION: 'location',
  MUSIC: 'music',
  TIME: 'time',
  WEATHER: 'weather',
  REVIEW: 'review',
  STREAK: 'streak',
} as const;
export type LocalCaptionType = (typeof LocalCaptionType)[keyof typeof LocalCaptionType];

/** Captions that the catalogue gives ready-made. */
export const RemoteCaptionType = { STATIC_CONTENT: 'static_content' } as const;
export type RemoteCaptionType = (typeof RemoteCaptionType)[keyof typeof RemoteCaptionType];

export const RemoteConfigOverlayItemSource = { LOCAL: 'local', REMOTE: 'remote' } as const;

export const OverlayIconType = { EMOJI: 'emoji', SF_SYMBOL: 'sf_symbol', IMAGE: 'image' } as const;
export type OverlayIconType = (typeof OverlayIconType)[keyof typeof OverlayIconType];
