const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The packages are the real app's own, so that both apps stand on the same ones.
const root = join(__dirname, '../../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [join(root, 'node_modules')];
config.resolver.nodeModulesPaths = [join(root, 'node_modules')];

module.exports = config;
