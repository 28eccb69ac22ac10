// Far from the world's clock, so that a day counted in the wrong zone fails a test.
process.env.TZ = 'Pacific/Auckland';

module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: './scripts/test/environment.js',
  setupFiles: ['./scripts/test/setup.ts'],
  setupFilesAfterEnv: ['./scripts/test/afterEnvironment.ts'],
  // A computer that is busy with other things takes its time, and what hangs fails all the same.
  testTimeout: 60_000,
  // The helpers in `scripts` too: a change there reaches the tests that use them.
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/scripts'],
  // The backend runs inside tests too and needs the server half of this package.
  moduleNameMapper: {
    '^ws$': require.resolve('ws'),
    '^sql\\.js/.*\\.wasm$': '<rootDir>/scripts/test/sqlJsFile.js',
  },
  transform: { '\\.woff2$': 'jest-expo/src/preset/assetFileTransformer.js' },
  // Packages that ship untranspiled or module-only code have to pass through Babel.
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@fontsource-variable|@react-native(-community)?|expo|@expo|@react-navigation|@gorhom|@shopify|react-native-.*|immer|camelcase|camelcase-keys|map-obj|quick-lru|jotai)/?)',
  ],
};
