// Bundles the app as for users, but replaces two packages that need a second thread.
const { join } = require('node:path');

const config = require('../../metro.config');

const movements = join(__dirname, 'movements.ts');
const replaced = ['react-native-reanimated', 'react-native-worklets'];
const isOwnFile = path =>
  path === movements || replaced.some(name => path.includes(`/node_modules/${name}/`));

config.resolver.blockList = config.resolver.blockList.filter(pattern => !pattern.test(movements));
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  replaced.includes(name) && !isOwnFile(context.originModulePath)
    ? { type: 'sourceFile', filePath: movements }
    : resolveRequest(context, name, platform);

module.exports = config;
