import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';
import appPackages from '../src/sharing/targets/appPackages.json';

/** Android names no other apps to this one: without it, a phone seems to have none to which a link can be sent. */
const withAppsToShareWith: ConfigPlugin = (app) =>
  withAndroidManifest(app, (manifest) => {
    const names = [...new Set(Object.values(appPackages))];
    manifest.modResults.manifest.queries.push({
      package: names.map((name) => ({ $: { 'android:name': name } })),
    });
    return manifest;
  });

export default withAppsToShareWith;
