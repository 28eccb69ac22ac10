/*
 * Fills its parent with an icon, a line of text and one button, stacked in the middle. Pressing
 * the button hands the received permission props and the dialog opener to
 * userInitiatedRequestPermission, which awaits requestCamera and writes the answer back through
 * setHasCameraPermission. Nothing is kept here, so the parent that owns the permission state
 * decides when this view gives way to the camera.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import { type CameraPermissionProps, userInitiatedRequestPermission } from './cameraPermission';

/** Takes the viewfinder's place while the app may not use the camera. */
export function NoCameraPermission(permission: CameraPermissionProps) {
  const { openDialog } = useDialog();
  return (
    <View style={styles.square}>
      <BrivetVectorDrawable resourceName="ic_no_photography" style={styles.icon} />
      <BrivetText variant="title3" weight={700} color="WHITE" textAlign="center" style={styles.text}>
        {t('turn_on_camera_access_to_use_brivet')}
      </BrivetText>
      <BrivetButtonV2
        size="small"
        backgroundColor="white20"
        textColor="white"
        textStyle={{ fontSize: 16, lineHeight: getLineHeight(16) }}
        resetAnimationOnPress
        onPress={() => userInitiatedRequestPermission(permission, openDialog)}
      >
        {t('open_settings')}
      </BrivetButtonV2>
    </View>
  );
}

/**
 * absoluteFill takes the square out of the layout flow, so it covers its parent without moving
 * what else is drawn there.
 */
const styles = StyleSheet.create({
  square: {
    ...StyleSheet.absoluteFill,
    backgroundColor: colors.MODAL_BACKGROUND,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
  },
  icon: { width: 54, height: 54 },
  text: { maxWidth: 240 },
});
