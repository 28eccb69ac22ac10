import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * `allowBackup` alone still lets Android copy unsent photos, messages and sign-ins to a new phone. Packages bring
 * rules of their own, which the build would refuse to merge with these.
 */
const withoutBackups: ConfigPlugin = (app) =>
  withAndroidManifest(app, (manifest) => {
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    Object.assign($, {
      'android:fullBackupContent': 'false',
      'android:dataExtractionRules': '@xml/data_extraction_rules',
      'tools:replace': 'android:allowBackup,android:fullBackupContent,android:dataExtractionRules',
    });
    return manifest;
  });

export default withoutBackups;
