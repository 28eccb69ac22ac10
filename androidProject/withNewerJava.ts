import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** The recaptcha package needs parts of Java that older phones lack. The version is the package's own. */
const withNewerJava: ConfigPlugin = (app) =>
  withAppBuildGradle(app, (gradle) => {
    gradle.modResults.contents += `
android {
    compileOptions {
        coreLibraryDesugaringEnabled true
    }
}
dependencies {
    coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.3'
}
`;
    return gradle;
  });

export default withNewerJava;
