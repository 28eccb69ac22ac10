/*
 * Makes an invite link once per mount and turns it into a picture, in two effects chained through
 * state. Storing the link starts the second effect, which encodes it and has the native side draw
 * it with the profile picture. Each effect has its own flag, so a result that arrives after
 * cleanup changes no state. A failed drawing leaves the link in place, so it can still be copied.
 */
import { useEffect, useState } from 'react';
import { logger } from '../../core/logger';
import { userPreferences } from '../../core/stores/userPreferences';
import { renderQrCode } from '../../native/qrCode';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logQrCodeGenerationFinished } from '../../telemetry/events/invites';
import { generateInviteLink } from '../generateInviteLink';
import { encodeQrCode } from './encodeQrCode';

export type QrCodeRenderState =
  | { status: 'loading' }
  | { status: 'failure' }
  /** `shareUri` is a picture file that other apps can take. */
  | { status: 'success'; displayUri: string; shareUri: string };

/** The user's invite link, and its code with their picture in the middle. */
export function useInviteQrCode() {
  const [link, setLink] = useState<string>();
  const [code, setCode] = useState<QrCodeRenderState>({ status: 'loading' });
  const pictureUri = useCurrentUser().currentUser?.profile_picture_url ?? null;

  useEffect(() => {
    let isGone = false;
    const makeLink = async () => {
      const made = await generateInviteLink('QRCode');
      // Also for somebody who has closed the sheet by now: they have found their code.
      userPreferences.setHasGeneratedQrCodeLink();
      if (!isGone) setLink(made);
    };
    // Without a link the drawing effect stops at its first line, so the failure has to be set and
    // logged here.
    makeLink().catch((cause) => {
      logger.error(new Error('Unable to generate QR code link', { cause }));
      if (isGone) return;
      setCode({ status: 'failure' });
      logQrCodeGenerationFinished('failure', false);
    });
    return () => {
      isGone = true;
    };
  }, []);

  useEffect(() => {
    if (!link) return;
    let isOutdated = false;
    // Both outcomes pass through here, so an outdated drawing is neither shown nor logged.
    const finish = (state: QrCodeRenderState) => {
      if (isOutdated) return;
      setCode(state);
      logQrCodeGenerationFinished(state.status === 'success' ? 'success' : 'failure', true);
    };
    const draw = async () => {
      const { size, modules } = encodeQrCode(link);
      finish({ status: 'success', ...(await renderQrCode(size, modules, pictureUri)) });
    };
    draw().catch((cause) => {
      logger.error(new Error('Unable to render QR code', { cause }));
      finish({ status: 'failure' });
    });
    // When the profile picture changes during a drawing, this keeps the older, perhaps slower,
    // result from replacing the newer one.
    return () => {
      isOutdated = true;
    };
  }, [link, pictureUri]);

  return { link, code };
}
