/*
 * Shows the selected place, or a placeholder, as a button that opens the list of places. The name
 * comes from the location state, while `useProposedPlace` tells whether a place is still being
 * looked up; until then the button is disabled.
 */
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { logLocationPickerOpened } from '../../../telemetry/events/captions';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { openSheet } from '../../../ui/sheets/openSheets';
import { LocationCaption } from '../../display/LocationCaption';
import { useSelectedLocation } from './LocationProvider';
import { locationSheet } from './LocationSheet';
import { useProposedPlace } from './useProposedPlace';

/** The place that goes with the photo; a press lets choose another. */
export function LocationCaptionOverlayWritePath() {
  const place = useSelectedLocation();
  const isLooking = useProposedPlace();
  const name = place?.name ?? t('location_caption_placeholder');
  // The key follows the name, so a new name mounts a new view and both fades play. The 150 ms
  // delay lets the old one fade out first.
  return (
    <HapticPressable
      accessibilityLabel={isLooking ? t('loading') : undefined}
      disabled={isLooking}
      onPress={() => {
        logLocationPickerOpened();
        openSheet(locationSheet);
      }}
    >
      <Animated.View
        key={isLooking ? '' : name}
        entering={FadeIn.duration(200).delay(150)}
        exiting={FadeOut.duration(150)}
      >
        <LocationCaption locationName={name} isLoading={isLooking} />
      </Animated.View>
    </HapticPressable>
  );
}
