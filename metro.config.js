const { getDefaultConfig } = require('expo/metro-config');

// What packages bring along and the app never uses; left out of its script.
const unused = new Set([
  // Messages in fifty languages: only the app itself hears what is wrong with its data.
  '../locales/index.js',
  // The crash reporter's recorder of web pages.
  '@sentry-internal/replay',
  // A second `URL` beside Expo's own.
  'react-native-url-polyfill/auto',
]);

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2', 'wasm');
config.resolver.resolveRequest = (context, name, platform) =>
  unused.has(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

// Each file runs when something of it is first used, not all of them before the first screen.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  const options = await getTransformOptions(...about);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

module.exports = config;
