/*
 * Decides from the values handed in, the time included, whether a campaign may be shown, and reads
 * no store or clock itself. The checks on the person come first, then the campaign's dates, then
 * whether its main button would lead anywhere.
 */
import { DateTime } from 'luxon';
import type { FeatureDiscoveryPopupConfig } from './featureDiscoveryPopup';

export const MIN_SESSIONS_FOR_PROMPT = 8;

interface FeatureDiscoveryState {
  hasViewedCampaign: boolean;
  hasSentBrivet: boolean;
  hasReceivedBrivet: boolean;
  sessionCount: number;
  /** Without hidden ones. */
  friendsCount: number;
  iconPickerFeatureStatus: 'enabled' | 'disabled';
  now: DateTime;
}

type Campaign = Pick<
  FeatureDiscoveryPopupConfig,
  'startAt' | 'endAt' | 'useLocalTimeZone' | 'primaryButtonAction'
>;

/** Features are introduced to people who already know the app, once, and only while they can be used. */
export function isEligibleForFeatureDiscoveryPopup(
  campaign: Campaign,
  { now, ...state }: FeatureDiscoveryState,
): boolean {
  if (state.hasViewedCampaign) return false;
  if (!state.hasSentBrivet || !state.hasReceivedBrivet) return false;
  // The limit itself is not enough: 8 sessions fail and 9 pass.
  if (state.sessionCount <= MIN_SESSIONS_FOR_PROMPT || state.friendsCount < 1) return false;
  if (!isRunning(campaign, now)) return false;
  const needsIconPicker = campaign.primaryButtonAction === 'open_settings_app_icon';
  return !needsIconPicker || state.iconPickerFeatureStatus === 'enabled';
}

function isRunning({ startAt, endAt, useLocalTimeZone }: Campaign, now: DateTime) {
  // The zone applies only to times without an offset of their own. 'default' is Luxon's default
  // zone, the phone's unless it was set otherwise.
  const zone = useLocalTimeZone ? 'default' : 'utc';
  const [start, end] = [startAt, endAt].map((time) => DateTime.fromISO(time, { zone })) as [
    DateTime,
    DateTime,
  ];
  // A time that can't be parsed makes the campaign not run at all. Both ends count as inside.
  return start.isValid && end.isValid && start <= now && now <= end;
}
