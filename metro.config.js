const { createHash } = require('node:crypto');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('lottie', 'wasm');
// The stand-in back end, the tests and the build output are no part of the app's bundle.
config.resolver.blockList = [
  /\/backend\/.*/,
  /\/e2e\/.*/,
  /\/bench\/.*/,
  /\/phones\/.*/,
  /\/dist[^/]*\/.*/,
  /\.test\.tsx?$/,
].map(pattern => new RegExp(`${__dirname.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}${pattern.source}`));

config.resolver.resolveRequest = (context, name, platform) => {
  // The navigation takes this one thing from the toolkit's index, and with it all widgets before the login.
  if (platform === 'web' && name === '../InteractionManager')
    return context.resolveRequest(context, `${__dirname}/app/platform/InteractionManager.web`, platform);
  // Every movement of the toolkit brings its lists with it; the app moves none of them.
  if (platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)) return { type: 'empty' };
  // One copy: the package has another for `require`, which some of its users are compiled to.
  if (name === 'immer') return context.resolveRequest({ ...context, isESMImport: true }, name, platform);
  return context.resolveRequest(context, name, platform);
};

config.transformer.babelTransformerPath = require.resolve('./scripts/pageScripts.js');

// A screen is imported plainly and loaded when it is first drawn.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Settings are written into the code: what was prepared with others must not be taken from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

module.exports = config;
