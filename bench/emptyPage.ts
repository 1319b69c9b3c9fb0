import { execFileSync } from 'node:child_process';
import { mkdtempSync, realpathSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const page = `
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
registerRootComponent(() => <Text>Empty</Text>);
`;

const bundler = (packages: string) => `
const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [__dirname, ${JSON.stringify(packages)}];
config.resolver.nodeModulesPaths = [${JSON.stringify(packages)}];
module.exports = config;
`;

/** Builds a page with a single word, made with the app's own toolkit. Gives its folder. */
export function buildEmptyPage(): string {
  const folder = mkdtempSync(join(tmpdir(), 'drovik-empty-'));
  const packages = realpathSync('node_modules');
  symlinkSync(packages, join(folder, 'node_modules'));
  const files = {
    'index.tsx': page,
    'metro.config.js': bundler(packages),
    'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] };",
    'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.tsx' }),
    'app.json': JSON.stringify({ expo: { name: 'empty', slug: 'empty', web: { bundler: 'metro' } } }),
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  execFileSync(join(packages, '.bin/expo'), ['export', '--platform', 'web'], {
    cwd: folder,
    env: { ...process.env, CI: '1' },
    stdio: 'pipe',
  });
  return join(folder, 'dist');
}
