// What packages get from the phone in place of modules, by name.
const objects = {
  CameraFactory: () => require('./cameraFactory'),
  MMKVFactory: () => ({
    defaultMMKVInstanceId: 'mmkv.default',
    initializeMMKV() {},
    createMMKV: require('react-native-mmkv/lib/createMMKV/createMockMMKV').createMockMMKV,
  }),
  MMKVPlatformContext: () => ({ getBaseDirectory: () => '/data/user/0/app.brivet/files' }),
};

global.NitroModulesProxy = {
  version: require('nitro-core/package.json').version,
  buildType: 'release',
  createHybridObject: (name) => objects[name]?.() ?? {},
  hasHybridObject: () => true,
};
