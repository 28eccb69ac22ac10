import { AndroidConfig, type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/** With as many native packages as these, the checks of a release run out of what Expo's template allows. */
const withEnoughMemory: ConfigPlugin = (app) =>
  withGradleProperties(app, (gradle) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      gradle.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    );
    return gradle;
  });

export default withEnoughMemory;
