/*
 * Puts an ad's details into a mail, with its markup as a file, and opens the composer. The file is
 * written before the composer opens. A phone that can't compose mail makes the whole call reject,
 * whereas a file that can't be written only costs the attachment.
 */
import { buildConfig } from '../../core/buildConfig';
import { logger } from '../../core/logger';
import type { AdRecord } from '../../native/adView';
import { buildNumber, versionName } from '../../native/device';
import { cacheDirectory, writeText } from '../../native/files';
import { canComposeMail, composeMail } from '../../native/mail';

/**
 * Keyed by auction type: `static` gives ad_markup.html, `video` gives ad_markup.xml, and other
 * types end in txt.
 */
const EXTENSIONS: Record<string, string> = { static: 'html', video: 'xml' };

interface AdReport {
  adData: AdRecord;
  userUid: string;
}

/** Writes a mail about an ad, with the ad itself attached. */
export async function composeAdReportEmail({ adData, userUid }: AdReport): Promise<void> {
  if (!(await canComposeMail())) throw new Error('MailComposer unavailable');
  await composeMail({
    recipients: [buildConfig.adReports.mailbox],
    subject: 'Ad report',
    body: describeAd({ adData, userUid }),
    attachments: await attachMarkup(adData),
  });
}

/**
 * Absent values are spelled out as "(none)", or 0x0 for the size, so the mail has the same lines
 * for every ad.
 */
const describeAd = ({ adData: ad, userUid }: AdReport) =>
  [
    `Auction ID: ${ad.auctionId ?? '(none)'}`,
    `Placement ID: ${ad.placementId ?? '(none)'}`,
    `Network: ${ad.network ?? '(none)'}`,
    `Auction type: ${ad.auctionType ?? '(none)'}`,
    `Size: ${ad.width ?? 0}x${ad.height ?? 0}`,
    `Content type: ${ad.contentType ?? '(none)'}`,
    '  ',
    `User ID: ${userUid}`,
    `Version: ${versionName}`,
    `Build: ${buildNumber}`,
  ].join('\n');

async function attachMarkup({ markup, auctionType }: AdRecord) {
  if (!markup) return [];
  const file = `${cacheDirectory}ad_markup.${EXTENSIONS[auctionType ?? ''] ?? 'txt'}`;
  try {
    await writeText(file, markup);
    return [file];
  } catch (cause) {
    // Logged instead of thrown, so the mail still goes ahead with the details in its body.
    logger.error(new Error('Failed to write ad markup to file', { cause }));
    return [];
  }
}
