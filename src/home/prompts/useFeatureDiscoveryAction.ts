/*
 * Turns the action named by a button into a navigation. The hooks are read while rendering and the
 * action is chosen on the press, so one returned function serves whichever button is tapped. An
 * action without a case of its own is logged and leads nowhere.
 */
import { useNavigation } from '@react-navigation/native';
import { useFeatureGates } from '../../core/featureGates';
import { logger } from '../../core/logger';
import { getActiveRewindEvent } from '../../journal/getActiveRewindEvent';
import { canChangeIcon } from '../../native/changeIcon';
import { logTappedTimeTravelEntry } from '../../telemetry/events/journal';
import type { FeatureDiscoveryAction } from './featureDiscoveryPopup';

/**
 * The same value goes to the analytics and into the params of the rewind page.
 */
const location = 'feature_discovery_popup';

/** Leads from a button of the sheet to the feature itself. */
export function useFeatureDiscoveryAction() {
  const navigation = useNavigation();
  const { isFeatureEnabled } = useFeatureGates();
  return (action: FeatureDiscoveryAction) => {
    switch (action) {
      case 'open_settings_app_icon':
        // Eligibility looks at the primary button only, and a gate may have changed since, so both
        // conditions are asked again here. If one fails, the press does nothing.
        if (canChangeIcon && isFeatureEnabled('app_icon_picker')) {
          navigation.navigate('AccountManagement', { openSheet: 'appIconPicker' });
        }
        return;
      case 'open_rewind':
        // Without an active rewind the event carries a null campaign, and the page is opened all
        // the same.
        logTappedTimeTravelEntry({
          location,
          campaign: getActiveRewindEvent()?.playbackConfig.campaign ?? null,
        });
        navigation.navigate('MonthlyRewind', { location });
        return;
      case 'open_conversation_list':
        // The sheet may lie above another page than the tabs.
        navigation.navigate(
          'HomeTabs',
          { screen: 'ConversationStack', params: { screen: 'ConversationList', pop: true } },
          { pop: true },
        );
        return;
      default:
        logger.error(`Unsupported button action found: ${action}`);
    }
  };
}
