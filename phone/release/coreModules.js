const { silent } = require('./silent');

const size = { width: 400, height: 800, scale: 2, fontScale: 1 };
const CONSTANTS = {
  DeviceInfo: { Dimensions: { window: size, screen: size } },
  PlatformConstants: { Version: 36, Release: '16', reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
  SourceCode: { scriptURL: 'assets://index.android.bundle' },
  StatusBarManager: { HEIGHT: 24 },
};
const SILENT = [
  'NativeAnimatedModule',
  'NativeDOMCxx',
  'NativeReactNativeFeatureFlagsCxx',
  'RNCWebViewModule',
];

/** Modules that no package's Android file declares, or that do more than to answer. Jest has its own in their place. */
module.exports = {
  ...Object.fromEntries(SILENT.map((name) => [name, silent()])),
  ...Object.fromEntries(
    Object.entries(CONSTANTS).map(([name, constants]) => [name, silent({ getConstants: () => constants })]),
  ),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run) => setTimeout(run, 0, { didTimeout: false, timeRemaining: () => 10 }),
    cancelIdleCallback: clearTimeout,
  },
  WorkletsModule: silent({
    installTurboModule() {
      global.__workletsModuleProxy = require('./animationThread');
      return true;
    },
  }),
  ReanimatedModule: silent({
    installTurboModule() {
      global.__reanimatedModuleProxy = silent({ getStaticFeatureFlag: () => false });
      return true;
    },
  }),
};
