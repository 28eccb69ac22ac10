/*
 * While Expo generates the Android project, this copies `assets/android` from the app's own folder
 * into the project's resources.
 */
import { cpSync } from 'node:fs';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

/** The texts, drawings and rules that Android reads itself. */
const withResources: ConfigPlugin = (app) =>
  withDangerousMod(app, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const resources = join(platformProjectRoot, 'app/src/main/res');
      // Merges into what is there: files of the same name are overwritten, others stay. A missing
      // source folder throws.
      cpSync(join(projectRoot, 'assets/android'), resources, { recursive: true });
      return mod;
    },
  ]);

export default withResources;
