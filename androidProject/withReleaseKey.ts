import { rmSync } from 'node:fs';
import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const SETTINGS = ['BRIVET_KEYSTORE', 'BRIVET_KEYSTORE_PASSWORD', 'BRIVET_KEY_ALIAS', 'BRIVET_KEY_PASSWORD'];
const REASON = 'missing: a release needs a key of your own to sign it. The README says how to make one.';

/**
 * Who has an app's key can replace the app on people's phones, and everybody has the one of Expo's template. Gradle
 * reads ours from the environment of each build, so that the passwords lie in no file. A local build needs none; the
 * project that it leaves behind may be built as a release later.
 */
const withReleaseKey: ConfigPlugin = (app) =>
  withAppBuildGradle(app, (gradle) => {
    const isLocal = gradle.extra?.appFlavor === 'local';
    const missing = SETTINGS.filter((name) => !process.env[name]);
    if (!isLocal && missing.length > 0) {
      // The next build would take the half-made project for a finished one.
      rmSync(gradle.modRequest.platformProjectRoot, { recursive: true });
      throw new Error(`${missing.join(', ')} ${REASON}`);
    }

    gradle.modResults.contents += `
def needsKey = ${!isLocal} || (System.getenv('BRIVET_GOOGLE_SERVICES') && System.getenv('BRIVET_FLAVOR') != 'local')
android {
    signingConfigs {
        release {
            storeFile rootDir.parentFile.toPath().resolve(System.getenv('BRIVET_KEYSTORE') ?: '').toFile()
            storePassword System.getenv('BRIVET_KEYSTORE_PASSWORD')
            keyAlias System.getenv('BRIVET_KEY_ALIAS')
            keyPassword System.getenv('BRIVET_KEY_PASSWORD')
        }
    }
    if (needsKey) buildTypes.release.signingConfig signingConfigs.release
}
gradle.taskGraph.whenReady { tasks ->
    def missing = ${JSON.stringify(SETTINGS)}.findAll { !System.getenv(it) }
    if (needsKey && missing && tasks.hasTask(':app:preReleaseBuild'))
        throw new GradleException("\${missing.join(', ')} ${REASON}")
}
`;
    return gradle;
  });

export default withReleaseKey;
