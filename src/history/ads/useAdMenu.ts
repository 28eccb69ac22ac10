/*
 * Provides the menu for an ad: report it for one of several reasons or, in debug mode, write a
 * mail about it. The returned function opens a first sheet, whose report entry opens a second one
 * with the reasons. A chosen reason is logged, checked for the needed ad data, announced through
 * `onReported` and then sent to the server.
 */
import { StyleSheet } from 'react-native';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import type { AdRecord } from '../../native/adView';
import { useAuthState } from '../../session/AuthProvider';
import { logReportedAd } from '../../telemetry/events/moments';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import * as contract from '../contract';
import { androidHistoryAdsDebugMode } from '../remoteValues';
import { composeAdReportEmail } from './composeAdReportEmail';

const reportAd = serverFunction('reportAd', contract.reportAd);

/**
 * These serve both as translation keys for the sheet and as the `reason` sent to the server, so
 * renaming one changes both.
 */
const REASONS = [
  'dont_like_it',
  'nudity_or_sexual_content',
  'violent_or_graphic_content',
  'features_hate_speech',
  'fraudulent_info',
  'displayed_incorrectly',
] as const;

/** What can be done about an ad. `onReported` runs as soon as the user has said what is wrong with it. */
export function useAdMenu(ad: AdRecord | null, onReported: () => void) {
  const { authUserId } = useAuthState();
  const { showActionSheetWithOptions } = useActionSheet();
  const defaults = useActionSheetDefaults();
  const { openDialog } = useDialog();

  const report = (reason: string) => {
    // A missing ad becomes an empty object, so every field is undefined and the check below
    // catches it.
    const { auctionId, placementId, auctionType, contentType, network, markup, crid } = ad ?? {};
    logReportedAd({ reason, network, placementId, crid, auctionId });
    // Only the fields that the contract requires are checked; `placement_id` and `markup` may be
    // missing. Without one of the four, nothing is sent and `onReported` doesn't run, so the ad
    // stays on the page.
    if (!auctionId || !auctionType || !contentType || !network) {
      return logger.error(new Error('Ad data is missing', { cause: JSON.stringify(ad) }));
    }
    onReported();
    // Not awaited: the user has already seen the ad go, and a failed request is only logged.
    reportAd({
      auction_id: auctionId,
      placement_id: placementId,
      auction_type: auctionType,
      content_type: contentType,
      markup,
      network,
      reason,
    }).catch((cause) => logger.error(new Error('Failed to report ad', { cause })));
  };

  const askReason = () =>
    showActionSheetWithOptions(
      {
        ...defaults,
        options: [...REASONS.map((reason) => t(reason)), t('cancel')],
        cancelButtonIndex: REASONS.length,
      },
      (index) => {
        // Cancelling gives 6 and a sheet closed without a choice may give undefined, turned into
        // -1. Neither index has a reason, so nothing is reported.
        const reason = REASONS[index ?? -1];
        if (reason) report(reason);
      },
    );

  const writeMail = async () => {
    if (!authUserId) return;
    try {
      // Thrown inside the `try`, so that a missing ad leads to the same log entry and dialog as a
      // mail that can't be composed.
      if (!ad) throw new Error('Ad data is missing');
      await composeAdReportEmail({ adData: ad, userUid: authUserId });
    } catch (cause) {
      logger.error(new Error('Failed to compose ad report email', { cause }));
      openDialog({ title: t('error'), message: t('unknown_error'), buttons: [{ text: t('ok') }] });
    }
  };

  return () => {
    const isDebugging = androidHistoryAdsDebugMode();
    // Until React has drawn again, the menu counts as open, and the next one would never come.
    const actions: (() => unknown)[] = [() => setTimeout(askReason), ...(isDebugging ? [writeMail] : [])];
    // Cut to the number of actions, so labels and actions share their indexes. Cancel follows at
    // 1, or at 2 while debugging.
    const labels = [t('report_ad'), t('email_report')].slice(0, actions.length);
    showActionSheetWithOptions(
      {
        ...defaults,
        ...(isDebugging && { title: describe(ad), titleTextStyle: styles.details }),
        options: [...labels, t('cancel')],
        destructiveButtonIndex: 0,
        cancelButtonIndex: actions.length,
      },
      (index) => void actions[index ?? -1]?.(),
    );
  };
}

/**
 * Leaves out the markup, which would be far too long for a title. Undefined fields drop out of the
 * JSON, so a missing ad reads {}.
 */
function describe(ad: AdRecord | null) {
  const { auctionId, auctionType, contentType, network, placementId, crid } = ad ?? {};
  return JSON.stringify({ auctionId, auctionType, contentType, network, placementId, crid });
}

const styles = StyleSheet.create({ details: { color: colors.WHITE50, fontSize: 11 } });
