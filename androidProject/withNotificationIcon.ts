import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Without an icon of one colour, notifications that the app doesn't draw itself show a white square. */
const withNotificationIcon: ConfigPlugin = (app) =>
  withAndroidManifest(app, (manifest) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults),
      'com.google.firebase.messaging.default_notification_icon',
      '@drawable/ic_stat_brivet_white',
      'resource',
    );
    return manifest;
  });

export default withNotificationIcon;
