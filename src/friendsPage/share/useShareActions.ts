import { useState } from 'react';
import { delay } from '../../core/async';
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { logger } from '../../core/logger';
import { userPreferences } from '../../core/stores/userPreferences';
import { t } from '../../i18n/t';
import { getCurrentUser } from '../../native/auth';
import { showToast } from '../../native/toast';
import type { InviteLinkAction } from '../../sharing/generateInviteLink';
import { qrCodeSheet } from '../../sharing/qrCode/QrCodeSheet';
import { copyInviteMessage } from '../../sharing/targets/copyInviteMessage';
import { createInviteMessage } from '../../sharing/targets/createInviteMessage';
import { shareInviteMessage } from '../../sharing/targets/shareInviteMessage';
import {
  logCopyLinkCompleted,
  logCopyLinkFailed,
  logCopyLinkSelected,
  logSharedInviteLink,
} from '../../telemetry/events/invites';
import { openSheet } from '../../ui/sheets/openSheets';

/** Names a section in analytics. */
export type ShareSource = 'find_from_other_apps' | 'other_apps';

export interface ShareSectionProps {
  onboarding: boolean;
  /** Called with the names of all that the section shows, in their order, with "," between them. */
  onImpression: (names: string) => void;
  /** An invite has left the app. */
  onShared: () => void;
}

/** The other app comes to the front first. */
const IS_SHARED_AFTER = 1000;

interface Options extends Pick<ShareSectionProps, 'onboarding' | 'onShared'> {
  source: ShareSource;
}

/** What the items of a share section do; `loading` is the one whose message is being made. */
export function useShareActions({ onboarding, onShared, source }: Options) {
  const [loading, setLoading] = useState<InviteLinkAction>();

  const makeMessage = async (kind: InviteLinkAction) => {
    setLoading(kind);
    try {
      return await createInviteMessage(kind);
    } finally {
      setLoading(undefined);
    }
  };

  const finish = async () => {
    // At once: a phone stops timers behind another app, and may end this one.
    userPreferences.noteInvite(getCurrentUser()?.uid ?? '');
    await delay(IS_SHARED_AFTER);
    onShared();
  };

  const share = async (platform: InviteLinkPlatform, position: number) => {
    const message = await makeMessage(platform);
    logSharedInviteLink(platform, onboarding, undefined, source, position);
    await shareInviteMessage(platform, message);
    await finish();
  };

  const copyLink = async (position: number) => {
    const place = [position, onboarding, source] as const;
    logCopyLinkSelected(...place);
    let reason: 'generate_link' | 'clipboard' = 'generate_link';
    try {
      const message = await makeMessage('CopyLink');
      reason = 'clipboard';
      await copyInviteMessage(message);
    } catch (error) {
      logCopyLinkFailed(...place, reason);
      throw error;
    }
    logCopyLinkCompleted(...place);
    logSharedInviteLink('CopyLink', onboarding, undefined, source, position);
    await finish();
  };

  const press = (kind: InviteLinkAction, position: number) => {
    if (kind === 'QRCode') return openSheet(qrCodeSheet, { presentationMode: 'navStandard' });
    const done = kind === 'CopyLink' ? copyLink(position) : share(kind, position);
    done.catch((cause) => {
      logger.error(new Error(`Unable to share the invite link by ${kind}`, { cause }));
      showToast(t('something_went_wrong'));
    });
  };
  return { loading, press };
}
