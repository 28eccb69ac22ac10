import type { ExpoConfig } from 'expo/config';
import type { BuildConfig } from './src/core/buildConfig';

// Keys and addresses of the hosted services come from the environment of a release build. An address that is
// only a path belongs to whatever serves the page, the local backend. A phone has no page: there it belongs to
// BRIVET_SITE_URL.
const env = process.env;

// Names the Firebase project that a phone talks to: the google-services.json of its Android app.
const googleServicesFile = env.BRIVET_GOOGLE_SERVICES;

const siteUrl = env.BRIVET_SITE_URL?.replace(/\/$/, '');
if (googleServicesFile && !siteUrl) {
  throw new Error(
    'BRIVET_SITE_URL is missing: a phone has no page whose address invites, help and the terms could lie on. ' +
      'Set it to the address of your web site, such as https://brivet.example.',
  );
}

// A build that reaches people's real accounts is for everybody unless it is told to be something else.
const appFlavor = env.BRIVET_FLAVOR || (googleServicesFile ? 'release' : 'local');
const isLocal = appFlavor === 'local';

const extra: BuildConfig = {
  appFlavor,
  isBeta: appFlavor !== 'release',
  debugMenuEnabled: isLocal,
  enableRemoteConfigDebug: isLocal,
  betaDomains: env.BRIVET_BETA_DOMAINS?.split(',') ?? [],
  // Everybody can read the local one here, and so could undo the hashes that it salts.
  analyticsPiiSalt: env.BRIVET_ANALYTICS_PII_SALT ?? (googleServicesFile ? '' : 'local'),
  sentry: { dsn: env.BRIVET_SENTRY_DSN ?? '', environment: appFlavor },
  appsFlyer: { devKey: env.BRIVET_APPSFLYER_DEV_KEY ?? '' },
  amplitude: { apiKey: env.BRIVET_AMPLITUDE_API_KEY ?? '' },
  meta: { appId: env.BRIVET_META_APP_ID ?? '' },
  recaptcha: { siteKey: env.BRIVET_RECAPTCHA_SITE_KEY ?? 'local' },
  appCheck: { debugToken: env.BRIVET_APP_CHECK_DEBUG_TOKEN ?? '' },
  api: {
    baseUrl: env.BRIVET_API_URL ?? '',
    groupsWebsocketUrl: env.BRIVET_GROUPS_URL ?? (googleServicesFile ? '' : '/groups'),
  },
  firebase: {
    // A bad interval set at the local backend could otherwise not be taken back for half a day.
    remoteConfig: { refreshIntervalSeconds: googleServicesFile ? undefined : 60 },
    storage: {
      defaultImageBucket: env.BRIVET_IMAGE_BUCKET,
      defaultVideoBucket: env.BRIVET_VIDEO_BUCKET,
      defaultQuorvaleBucket: env.BRIVET_QUORVALE_BUCKET,
    },
    dynamicLinks: {
      brivetDomain: env.BRIVET_INVITE_URL ?? '/',
      previewPictureUrl: env.BRIVET_INVITE_PICTURE_URL ?? '/open_graph_image.png',
      ios: { appStoreId: '0', bundleId: 'app.brivet' },
    },
  },
  cdn: { defaultBasePath: env.BRIVET_CDN_URL },
  android: { playStoreUrl: env.BRIVET_STORE_URL ?? '/store' },
  site: { url: siteUrl || '/' },
  usernameLink: { domain: env.BRIVET_USERNAME_LINK_URL ?? '/' },
  help: { centerUrl: '/help', parentCenterUrl: '/help/parents', safetyCenterUrl: '/help/safety' },
  adReports: { mailbox: env.BRIVET_AD_REPORTS_MAILBOX ?? 'ads@example.com' },
  socialPages: { twitter: '/social/twitter', tikTok: '/social/tiktok', instagram: '/social/instagram' },
  builtInAccounts: [],
};

const firebaseParts = ['app', 'app-check', 'auth', 'crashlytics', 'perf'];

const permission = (name: string) => `android.permission.${name}`;

/** Lets phones open an address with the app, once the domain's `/.well-known/assetlinks.json` names the app. */
function openWithApp(address: string | undefined, pathPrefixes: readonly string[]) {
  if (!address) return [];
  const { protocol, hostname: host } = new URL(address);
  const scheme = protocol.slice(0, -1);
  const data = pathPrefixes.map((pathPrefix) => ({ scheme, host, pathPrefix }));
  return [{ action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data }];
}

export default {
  name: 'Brivet',
  slug: 'brivet',
  version: '1.0.0',
  // The second one is what the notification of an upload opens.
  scheme: ['brivet', 'app.brivet'],
  orientation: 'portrait',
  icon: 'assets/images/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'app.brivet',
    versionCode: 1,
    googleServicesFile,
    adaptiveIcon: { foregroundImage: 'assets/images/icon_foreground.png', backgroundColor: '#FFB703' },
    permissions: ['CAMERA', 'RECORD_AUDIO', 'POST_NOTIFICATIONS', 'READ_MEDIA_IMAGES'].map(permission),
    // Packages ask for these, each for something that the app doesn't do.
    blockedPermissions: [
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_VIDEO',
      'WRITE_CONTACTS',
      'WRITE_SETTINGS',
      'SYSTEM_ALERT_WINDOW',
      'ACCESS_WIFI_STATE',
      'READ_PHONE_STATE',
    ].map(permission),
    allowBackup: false,
    intentFilters: [
      ...openWithApp(env.BRIVET_INVITE_URL ?? siteUrl, ['/invites/', '/links/']),
      ...openWithApp(env.BRIVET_USERNAME_LINK_URL, ['/']),
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-navigation-bar', { enforceContrast: false }],
    ['expo-splash-screen', { backgroundColor: '#060505', image: 'assets/images/splash.png', imageWidth: 88 }],
    ...(googleServicesFile ? firebaseParts.map((part) => `@react-native-firebase/${part}`) : []),
    './androidProject/withUploadService.ts',
    './androidProject/withAppsToShareWith.ts',
    './androidProject/withNotificationIcon.ts',
    './androidProject/withoutBackups.ts',
    './androidProject/withResources.ts',
    './androidProject/withNewerJava.ts',
    './androidProject/withEnoughMemory.ts',
    './androidProject/withReleaseKey.ts',
  ],
  extra,
} satisfies ExpoConfig;
