import Constants from 'expo-constants';

/** The settings that a build carries; `app.config.ts` gives their values. */
export interface BuildConfig {
  /** "openbeta" marks the open beta in analytics. */
  appFlavor: string;
  /** Beta builds keep the store of debug settings and honour debug switches. */
  isBeta: boolean;
  debugMenuEnabled: boolean;
  /** Allows a local override of remote configuration. */
  enableRemoteConfigDebug: boolean;
  /** Web hosts whose debug links the app follows. */
  betaDomains: string[];
  /** Salts the hashes under which personal data reaches analytics. */
  analyticsPiiSalt: string;
  sentry: { dsn: string; environment: string };
  appsFlyer: { devKey: string };
  amplitude: { apiKey: string };
  meta: { appId: string };
  recaptcha: { siteKey: string };
  appCheck: { debugToken: string };
  /** An empty address is the default one of the service's client. */
  api: { baseUrl: string; groupsWebsocketUrl: string };
  firebase: {
    remoteConfig: { refreshIntervalSeconds?: number };
    storage: { defaultImageBucket?: string; defaultVideoBucket?: string; defaultQuorvaleBucket?: string };
    /** Invite links, and the picture that other apps show beside them. */
    dynamicLinks: {
      brivetDomain: string;
      previewPictureUrl: string;
      ios: { appStoreId: string; bundleId: string };
    };
  };
  cdn: { defaultBasePath?: string };
  android: { playStoreUrl: string };
  /** Carries the pages /terms, /privacy and /secret. */
  site: { url: string };
  usernameLink: { domain: string };
  help: { centerUrl: string; parentCenterUrl: string; safetyCenterUrl: string };
  /** Where people send what they think of an ad. */
  adReports: { mailbox: string };
  socialPages: { twitter: string; tikTok: string; instagram: string };
  /** Accounts that have the weekly posts from the start. */
  builtInAccounts: string[];
}

const extra = Constants.expoConfig?.extra as BuildConfig;

// Each simulated phone is served on a port of its own, so a local build can name its backend by
// path alone: an address that begins with "/" lies where the page comes from, and on a phone, which has no
// page, on the web site. A bare "/" is that origin, without the slash, since paths are put behind it.
const origin = (globalThis.location?.origin ?? extra.site.url).replace(/\/$/, '');

export const buildConfig: BuildConfig = JSON.parse(JSON.stringify(extra), (_key, value) =>
  typeof value === 'string' && value.startsWith('/') ? origin + value.replace(/\/$/, '') : value,
);
