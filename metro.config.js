const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('lottie', 'wasm');
// The stand-in back end, the tests and the build output are no part of the app's bundle.
config.resolver.blockList = [
  /\/backend\/.*/,
  /\/e2e\/.*/,
  /\/bench\/.*/,
  /\/dist[^/]*\/.*/,
  /\.test\.tsx?$/,
].map(pattern => new RegExp(`${__dirname.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}${pattern.source}`));

module.exports = config;
