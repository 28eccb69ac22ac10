/*
 * Supplies the handlers for saving the code's picture, copying its link and sharing either through
 * an app. Saving needs the finished picture, while copying and sharing need only the link, so they
 * work even when drawing failed. Sharing first makes a link for the chosen platform, then picks a
 * way to send it by platform and by whether a picture exists. The handlers catch their own
 * failures and tell the user, so the buttons can call them without awaiting.
 */
import { useState } from 'react';
import { buildConfig } from '../../core/buildConfig';
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { logger } from '../../core/logger';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { t } from '../../i18n/t';
import { saveToDCIMFolder } from '../../media/saveToGallery';
import { notifyByTouch } from '../../native/haptics';
import { shareFile, shareText, shareToStory } from '../../native/share';
import { showToast } from '../../native/toast';
import {
  logQrCodeScreenItemFinished,
  logQrCodeScreenItemSelected,
  logSharedInviteLink,
} from '../../telemetry/events/invites';
import { useDialog } from '../../ui/dialog/Dialog';
import { generateInviteLink } from '../generateInviteLink';
import type { InvitePresentationMode } from '../InviteLinkProvider';
import { copyWithToast } from '../targets/copyInviteMessage';
import { shareInviteMessage } from '../targets/shareInviteMessage';
import type { QrCodeRenderState } from './useInviteQrCode';

interface QrCode {
  link: string | undefined;
  code: QrCodeRenderState;
}

/** What can be done with the user's code. Nothing happens before there is one. */
export function useQrCodeActions({ link, code }: QrCode, presentationMode: InvitePresentationMode) {
  // Set only while a platform's link is being made; undefined means that no share is being
  // prepared.
  const [sharingTarget, setSharingTarget] = useState<InviteLinkPlatform>();
  const { openDialog } = useDialog();
  const pictureUri = code.status === 'success' ? code.shareUri : undefined;

  const save = async () => {
    // Returning before the log keeps presses without a picture out of the telemetry.
    if (!pictureUri) return;
    logQrCodeScreenItemSelected('save');
    try {
      await saveToDCIMFolder(pictureUri);
      confirmByTouch('success');
      showToast(t('qr_code_saved'));
      logQrCodeScreenItemFinished('save', 'success');
    } catch (cause) {
      logger.error(new Error('Unable to save QR code', { cause }));
      confirmByTouch('error');
      openDialog({
        title: t('qr_code_save_failed_title'),
        message: t('qr_code_save_failed_message'),
        buttons: [{ text: t('ok') }],
      });
      logQrCodeScreenItemFinished('save', 'failure');
    }
  };

  const copyLink = async () => {
    if (!link) return;
    logQrCodeScreenItemSelected('copy_link');
    try {
      // This throws when the clipboard refuses the text, so the touch and the success log follow
      // only a real copy.
      await copyWithToast(link, 'qr_code_link_copied');
      confirmByTouch('success');
      logQrCodeScreenItemFinished('copy_link', 'success');
    } catch (cause) {
      logger.error(new Error('Unable to copy QR code link', { cause }));
      showToast(t('something_went_wrong'));
      logQrCodeScreenItemFinished('copy_link', 'failure');
    }
  };

  // Asks for a link of the pressed platform's own. If that fails, the link behind the code goes
  // out instead, so the failure is logged but doesn't stop the share.
  const share = async (pressed: InviteLinkPlatform) => {
    if (!link || sharingTarget) return;
    setSharingTarget(pressed);
    const ownLink = await generateInviteLink(pressed).catch((cause) => {
      logger.error(new Error('Unable to generate QR code share link', { cause }));
      return link;
    });
    // Cleared before sending, so the buttons don't stay disabled while another app or the share
    // dialog is open.
    setSharingTarget(undefined);
    // A story is a picture: without one, the link goes wherever the user wants it.
    const target = pressed === 'InstagramStories' && !pictureUri ? 'Link' : pressed;
    // The log names the target really used: a story pressed before the picture is ready counts as
    // 'Link'.
    try {
      await send(target, ownLink, pictureUri);
      logSharedInviteLink(target, false, presentationMode, 'qr_code');
    } catch (cause) {
      logger.error(new Error('Unable to share QR code link', { cause }));
      showToast(t('something_went_wrong'));
    }
  };

  return { save, copyLink, share, sharingTarget };
}

/**
 * A story gets only the picture, and a messaging app gets the invite text and link. 'Link' shares
 * the picture file along with the link, or the bare link when there is no picture. Telegram, for
 * example, gets text even when a picture exists.
 */
async function send(target: InviteLinkPlatform, link: string, pictureUri: string | undefined) {
  if (target === 'InstagramStories' && pictureUri) {
    await shareToStory(pictureUri, 'image', buildConfig.meta.appId);
  } else if (target !== 'Link') await shareInviteMessage(target, `${t('invite_message')} ${link}`);
  else if (pictureUri) await shareFile(pictureUri, 'image/png', link);
  else await shareText(link);
}

/**
 * The flag is read at each call, so touch feedback follows its current value.
 */
function confirmByTouch(outcome: 'success' | 'error') {
  if (androidHapticsEnabled()) notifyByTouch(outcome);
}
