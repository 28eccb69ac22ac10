/*
 * Remote flags for link, music and location captions; `useOverlays` calls the music one to read
 * its value.
 */
import { remoteFlag } from '../core/remoteConfig/remoteValue';

export const androidLinkCaptionLinkEnabled = remoteFlag('android_link_caption_link_enabled');
export const androidMusicCaptionSendEnabled = remoteFlag('android_music_caption_send_enabled');
export const androidLocationCaptionRecaptchaEnabled = remoteFlag(
  'android_location_caption_recaptcha_enabled',
);
