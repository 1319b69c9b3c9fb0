import type { Engine } from './engine';

/** Lets native code call the app's scripts, which register modules for that by name. */
export function createBridge({ adopt, guard, scope }: Engine) {
  const offered = new Map<string, () => Record<string, (...given: unknown[]) => void>>();
  Object.assign(scope, {
    RN$Bridgeless: true,
    RN$registerCallableModule: offered.set.bind(offered),
    RN$LegacyInterop_UIManager_getConstants: () => adopt({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => adopt({}),
  });
  const call = (module: string, method: string, ...given: unknown[]) =>
    void guard(() =>
      offered
        .get(module)?.()
        [method](...adopt(given)),
    );
  return {
    /** Sends an event to the scripts. */
    emit: (event: string, ...payload: unknown[]) => call('RCTDeviceEventEmitter', 'emit', event, ...payload),
    start: () => call('AppRegistry', 'runApplication', 'main', { rootTag: 1, initialProps: {} }),
  };
}
