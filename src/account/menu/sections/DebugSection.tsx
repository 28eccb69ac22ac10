/*
 * Builds the menu rows for developers: a jump to the caption debug screen, a resend of the push
 * token, a switch for the camera overlay and, where the build config allows it, a remote config
 * override. The override modal hangs on state held here, while the overlay switch reads and writes
 * through its hook and keeps no copy.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { buildConfig } from '../../../core/buildConfig';
import { RemoteConfigOverrideModal } from '../../../debug/RemoteConfigOverrideModal';
import { useCameraDebugOverlayEnabled } from '../../../debug/useCameraDebugOverlayEnabled';
import { showToast } from '../../../native/toast';
import { forceSendCurrentNotificationToken } from '../../../session/pushToken';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { ToggleCell } from '../../../ui/settings/ToggleCell';
import { MenuCell, MenuIcon } from '../MenuCell';

/**
 * Waits for the answer before it picks the toast, so a truthy result reads as sent and a falsy one
 * as failed.
 */
async function sendToken() {
  const isSent = await forceSendCurrentNotificationToken();
  showToast(isSent ? 'Notification token sent' : 'Failed to send notification token');
}

/** For those who build Brivet, and so in English whatever the phone's language. */
export function DebugSection() {
  // Its row is the one place that sets this to true, so without `enableRemoteConfigDebug` the
  // modal can't open.
  const [isOverriding, setOverriding] = useState(false);
  const navigation = useNavigation();
  const cameraOverlay = useCameraDebugOverlayEnabled();
  return (
    <SettingsSection title="Debug">
      <MenuCell
        title="Weather Captions"
        icon="ic_partly_cloudy_day"
        onPress={() => navigation.navigate('WeatherCaptionDebug')}
      />
      {buildConfig.enableRemoteConfigDebug && (
        <MenuCell title="Remote Config Override" icon="ic_settings" onPress={() => setOverriding(true)} />
      )}
      <MenuCell title="Force Send Notification Token" icon="ic_notifications" onPress={sendToken} />
      <ToggleCell
        title="Camera Debug Overlay"
        icon={<MenuIcon name="ic_photo_camera" />}
        isChecked={cameraOverlay.enabled}
        onToggle={() => cameraOverlay.setEnabled(!cameraOverlay.enabled)}
      />
      {isOverriding && <RemoteConfigOverrideModal onClose={() => setOverriding(false)} />}
    </SettingsSection>
  );
}
