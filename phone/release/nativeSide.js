// All that the app's script finds when a phone starts it, beside the engine.
require('expo-modules-core/src/polyfill/dangerous-internal').installExpoGlobalPolyfill();
require('../hermes');
require('../nativeModules');
require('../nitroObjects');
require('./screen');

const { expo, phoneModules } = global;
expo.getViewConfig = () => ({
  validAttributes: { source: true },
  directEventTypes: { topLoad: { registrationName: 'onLoad' } },
});
expo.modules.ExpoAsset = { downloadAsync: async (address) => address };

global.nativeModuleProxy = { ...phoneModules, ...require('./coreModules') };
global.HermesInternal = {
  hasPromise: () => true,
  enablePromiseRejectionTracker() {},
  getRuntimeProperties: () => ({}),
};
global.__nativeComponentRegistry__hasComponent = () => true;
global.RN$LegacyInterop_UIManager_getConstants = () => ({});
global.RN$LegacyInterop_UIManager_getConstantsForViewManager = () => ({});
