import type { createBridge } from './bridge';
import type { Device } from './device';
import type { Engine } from './engine';
import type { expoClasses } from './expo';
import type { nativeParts } from './linked';
import type { createWindows } from './windows';

/** The methods, classes and values of a native module. null: this phone doesn't have the module. */
export type Native = Record<string, unknown> | null;

/** A request of the app. Its status is 0 until the answer arrives. */
export type SentRequest = { line: string; status: number };

/** An open dialog of the system. While there is one, nothing else can be pressed. */
export type Dialog = { title: string; message: string; buttons: string[]; press: (button: string) => void };

/** What the files in this folder share. */
export type Around = {
  device: Device;
  engine: Engine;
  expo: ReturnType<typeof expoClasses>;
  emit: ReturnType<typeof createBridge>['emit'];
  parts: ReturnType<typeof nativeParts>;
  /** Replaces the host that the bundle was built for by the journey's own back end. */
  localize: (address: string) => string;
  requests: SentRequest[];
  dialogs: Dialog[];
  windows: ReturnType<typeof createWindows>;
  onError: (error: unknown) => void;
};

const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };

/** The method that stands in for one that isn't described. Every permission is granted. */
const answerOf = (method: string) => async () => (/ermission\w*Async$/.test(method) ? granted : undefined);

/** Members that JavaScript or React look for in any object. */
const isOfLanguage = (name: string | symbol) =>
  typeof name === 'symbol' || /^(__.*|then|toJSON|prototype|\$\$typeof)$/.test(name);

/** Gives the scripts their native modules. Each is made when a script first asks for it. */
export function provideNatives({ engine, expo, parts }: Around, described: Record<string, Native>) {
  const { adopt, scope } = engine;

  const complete = (members: Record<string, unknown>) =>
    new Proxy(members, {
      get(_, name: string) {
        if (!(name in members || isOfLanguage(name))) members[name] = adopt(answerOf(name));
        return members[name];
      },
    });

  function provider(make: (members: object) => object) {
    const made = new Map<string, object | null>();
    return (name: string) => {
      if (!made.has(name)) {
        const isThere = described[name] !== null && parts.has(name);
        made.set(
          name,
          isThere ? complete(make(adopt(described[name] ?? {})) as Record<string, unknown>) : null,
        );
      }
      return made.get(name);
    };
  }
  const byName = (provide: ReturnType<typeof provider>) =>
    new Proxy(
      {},
      { get: (_, name: string) => (isOfLanguage(name) ? undefined : (provide(name) ?? undefined)) },
    );

  const common = adopt({ getConstants: () => ({}), addListener() {}, removeListeners() {} });
  const ofReactNative = provider(members => ({ ...common, ...members }));
  const ofExpo = provider(members => Object.assign(new expo.NativeModule(), members));

  scope.__turboModuleProxy = ofReactNative;
  scope.nativeModuleProxy = byName(ofReactNative);
  scope.expo = {
    ...expo,
    modules: byName(ofExpo),
    uuidv4: () => crypto.randomUUID(),
    getViewConfig: () =>
      adopt({
        validAttributes: { source: true, player: true, style: true, nativeRef: true },
        directEventTypes: {},
      }),
  };
  scope.__nativeComponentRegistry__hasComponent = parts.has;
}
