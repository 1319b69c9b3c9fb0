/**
 * Runs the app's own bundles, as Android phones and iPhones get them, in Node: no phone is needed.
 *
 * - `device/` replaces everything that is native: engine and timers, the tree of drawn views, network, files, storage,
 *   camera, notifications. Each has a file.
 * - `user.ts` looks at the screen and presses on it.
 * - `journeys/` holds the tests.
 *
 * To describe a native module, add an object with its methods and values to one of the files in `device/`, under the name
 * by which the app's scripts ask for it; `ExpoSecureStore` in `device/storage.ts` is an example. Methods that aren't
 * described return a promise of nothing, which is often enough. A module that no linked package has makes a journey fail.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { standInOrigin } from '../app/constants/standInOrigin';
import { createBridge } from './device/bridge';
import { camera } from './device/camera';
import type { Device, Platform } from './device/device';
import { documents } from './device/documents';
import { createEngine } from './device/engine';
import { expoClasses } from './device/expo';
import { files } from './device/files';
import { nativeParts } from './device/linked';
import { provideNatives, type Around } from './device/natives';
import { network } from './device/network';
import { notifications } from './device/notifications';
import { sockets } from './device/sockets';
import { sound } from './device/sound';
import { storage } from './device/storage';
import { system } from './device/system';
import { toolkit } from './device/toolkit';
import { createTree } from './device/tree';
import { createWindows } from './device/windows';
import { createUser } from './user';

const standIns = [toolkit, system, network, sockets, files, documents, storage, camera, sound, notifications];

export type Phone = ReturnType<typeof startApp>;

export function readBundle(platform: Platform) {
  const folder = join('dist-phones/_expo/static/js', platform);
  const [filename] = readdirSync(folder);
  return { filename, code: readFileSync(join(folder, filename), 'utf8') };
}

/** The message of an error, and the first lines of its stack. */
const describe = (error: unknown) =>
  String((error as Error)?.stack ?? error)
    .split('\n', 8)
    .join('\n');

/** Starts the app on a device that may hold data from earlier starts. `origin` is the address of its back end. */
export function startApp(device: Device, origin: string) {
  const errors = new Set<string>();
  const onError = (error: unknown) => void errors.add(describe(error));
  const engine = createEngine(onError);
  const { emit, start } = createBridge(engine);
  const around: Around = {
    device,
    engine,
    emit,
    expo: expoClasses(),
    parts: nativeParts(device.platform),
    localize: address => address.replace(new URL(standInOrigin).host, new URL(origin).host),
    requests: [],
    dialogs: [],
    windows: createWindows({ device, emit, onError }),
    onError,
  };
  const tree = createTree(around);
  provideNatives(around, Object.assign({}, ...standIns.map(standIn => standIn(around))));

  const { code, filename } = readBundle(device.platform);
  engine.run(code, filename);
  start();

  return {
    ...createUser({ ...around, tree }),
    emit,
    modules: engine.modules,
    runAllModules: engine.runAllModules,
    requests: around.requests,
    /** Names of native modules and views that the app asked for, but that no linked package has. */
    missing: around.parts.missing,
    /** Errors that nobody caught. */
    errors,
    /** Puts the app into the background. */
    leave: () => emit('appStateDidChange', { app_state: 'background' }),
    comeBack: () => emit('appStateDidChange', { app_state: 'active' }),
    /** Ends the app, as the system does: its timers stop, and answers that are on their way are lost. */
    end: engine.end,
  };
}
