import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Platform } from './device';

/** Native modules and views that the app asks for, though a phone doesn't have them, and the reason. */
const mayBeMissing: Record<string, string> = {
  EXDevLauncher: 'for development',
  ExpoGo: 'for development',
  ExpoAppMetrics: 'an offer of the toolkit that the app doesn’t take',
  ExpoObserve: 'an offer of the toolkit that the app doesn’t take',
  NativeModulesProxy: 'an older way to the same modules',
  NativeUnimoduleProxy: 'an older way to the same modules',
  RNEdgeToEdge: 'for older versions of React Native',
  RNVectorIconsManager: 'draws icons as pictures; the app has them as fonts',
  RNVectorIconsModule: 'draws icons as pictures; the app has them as fonts',
  TTXSDKModule: 'the cameras’ own player, which not every build has',
  TTXVideoView: 'the cameras’ own player, which not every build has',
};

type ExpoPackages = { modules: { packageName: string }[] };
type ReactNativePackages = { dependencies: Record<string, unknown> };

/** Runs the command by which the generated projects find the packages that they link. */
function ask<Answer>(command: string, platform: Platform): Answer {
  const program = require.resolve('expo-modules-autolinking/bin/expo-modules-autolinking.js');
  const answer = execFileSync(process.execPath, [program, command, '--platform', platform, '--json'], {
    encoding: 'utf8',
    maxBuffer: 64 * 1024 * 1024,
  });
  return JSON.parse(answer);
}

/** Files that name modules and views. For some views that is the `package.json` alone. */
const nativeSource = /^package\.json$|\.(kt|java|swift|mm?|cpp|h)$/;

/** Names are texts in quotes, or in Objective-C the names of exports and classes. */
const names = /"(\w+)"|RCT_EXPORT_MODULE\w*\((?:\s*|RCT)(\w+)|@implementation (?:RCT)?(\w+)/g;

/** Finds all names in the native code of the linked packages. Those of modules and views are among them. */
function findNames(platform: Platform): Set<string> {
  const packages = new Set([
    'react-native',
    ...ask<ExpoPackages>('resolve', platform).modules.map(({ packageName }) => packageName),
    ...Object.keys(ask<ReactNativePackages>('react-native-config', platform).dependencies),
  ]);
  const found = new Set<string>();
  for (const name of packages) {
    const folder = join('node_modules', name);
    for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }))
      if (nativeSource.test(file) && !file.includes('node_modules'))
        for (const [, text, exported, type] of readFileSync(join(folder, file), 'utf8').matchAll(names))
          found.add(text ?? exported ?? type);
  }
  return found;
}

const linked: Partial<Record<Platform, Set<string>>> = {};

/** Tells which native modules and views the app has on a phone: those of the packages that the generated project links. */
export function nativeParts(platform: Platform) {
  const found = (linked[platform] ??= findNames(platform));
  /** Names that were asked for, but that no linked package has. */
  const missing = new Set<string>();
  return {
    missing,
    has(name: string): boolean {
      if (name in mayBeMissing) return false;
      // Native code names React Native's views without "RCT". Views of Expo have the name of their module.
      const isLinked = [name, name.replace(/^RCT|^ViewManagerAdapter_|_\w+$/g, '')].some(one =>
        found.has(one),
      );
      if (!isLinked) missing.add(name);
      return isLinked;
    },
  };
}
