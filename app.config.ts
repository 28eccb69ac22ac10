import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Brivet',
  slug: 'brivet',
  version: '1.0.0',
  scheme: 'brivet',
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  platforms: ['android', 'web'],
  android: { package: 'app.brivet', versionCode: 1 },
  web: { bundler: 'metro', output: 'single' },
  extra: {},
};

export default config;
