/*
 * Offers the user's QR code from the profile menu, if the remote configuration allows it, and
 * points it out with a tooltip. Pressing the button logs the choice, puts the tooltip away and
 * opens the sheet with the code.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { androidQrCodeConfig } from '../../core/remoteConfig/structuredValues';
import { t } from '../../i18n/t';
import { QrCodeDiscoveryTooltip } from '../../sharing/QrCodeDiscoveryTooltip';
import { qrCodeSheet } from '../../sharing/qrCode/QrCodeSheet';
import { useQrCodeDiscoveryTooltip } from '../../sharing/useQrCodeDiscoveryTooltip';
import { accountManagementAnalyticsKeys, logProfileMenuItemSelected } from '../../telemetry/events/app';
import { logQrCodeProfileEntryPointShown } from '../../telemetry/events/invites';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';

/**
 * The hook and the tooltip it controls must name the same place, so both read it from here.
 */
const location = 'profile_qr_code';

/** Shows the user's own QR code. */
export const QrCodeButton = () => androidQrCodeConfig().profileEnabled && <OfferedQrCodeButton />;

/**
 * A component of its own, so that the hooks, and with them the log of the button being shown, run
 * only when the button is offered.
 */
function OfferedQrCodeButton() {
  const isFocused = useIsFocused();
  const tooltip = useQrCodeDiscoveryTooltip(location);
  // Logs each time the screen gains focus, not just on the first render. Without useCallback the
  // effect would be a new one on every render and would log again each time.
  useFocusEffect(useCallback(() => logQrCodeProfileEntryPointShown(), []));

  function open() {
    logProfileMenuItemSelected(accountManagementAnalyticsKeys.qrCode);
    // Whoever opens the code has found the button and needs no more pointing.
    if (tooltip.isEnabled) tooltip.dismiss();
    openSheet(qrCodeSheet, { presentationMode: 'profileMenu' });
  }
  return (
    <View>
      <HapticPressable
        accessibilityLabel={t('show_qr_code')}
        hitSlop={20}
        style={styles.button}
        onPress={open}
      >
        <BrivetVectorDrawable resourceName="ic_qr_code" style={styles.icon} />
      </HapticPressable>
      {tooltip.isEnabled && (
        <QrCodeDiscoveryTooltip
          isVisible={tooltip.isVisible && isFocused}
          location={location}
          extendsTo="left"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20, tintColor: colors.WHITE60 },
});
