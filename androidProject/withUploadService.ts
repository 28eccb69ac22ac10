import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Android ends an app that starts a service of another type than its manifest gives. */
const withUploadService: ConfigPlugin = (app) =>
  withAndroidManifest(app, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.service ??= [];
    application.service.push({
      $: {
        'android:name': 'com.asterinet.react.bgactions.RNBackgroundActionsTask',
        'android:foregroundServiceType': 'shortService',
      },
    });
    return manifest;
  });

export default withUploadService;
