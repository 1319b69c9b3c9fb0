import type { Around, Dialog } from './natives';

type AndroidDialog = { title?: string; message?: string } & Record<`button${string}`, string | undefined>;
type IosDialog = { title?: string; message?: string; buttons: Record<string, string>[] };

/** Dialogs, permissions, position and other things that the app gets from the system. */
export function system({ device, dialogs }: Around) {
  const isAndroid = device.platform === 'android';

  function open(dialog: Omit<Dialog, 'press'>, answer: (at: number) => void) {
    const shown: Dialog = {
      ...dialog,
      press(button) {
        dialogs.splice(dialogs.indexOf(shown), 1);
        answer(dialog.buttons.indexOf(button));
      },
    };
    dialogs.push(shown);
  }

  const buttonKeys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
  const DialogManagerAndroid = {
    getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...buttonKeys }),
    showAlert(dialog: AndroidDialog, _: () => void, tell: (action: string, button: number) => void) {
      const keys = Object.entries(buttonKeys).filter(([key]) => dialog[key as keyof AndroidDialog]);
      const buttons = keys.map(([key]) => dialog[key as keyof AndroidDialog]!);
      open({ title: dialog.title ?? '', message: dialog.message ?? '', buttons }, at =>
        tell('buttonClicked', keys[at][1]),
      );
    },
  };
  const AlertManager = {
    alertWithArgs({ title = '', message = '', buttons }: IosDialog, tell: (button: number) => void) {
      open({ title, message, buttons: buttons.map(button => Object.values(button)[0]) }, tell);
    },
  };

  /** Android's dialogs for a date and a time offer the one that they open with. */
  const pickerOf = (step: 'date' | 'time') => ({
    open: ({ value }: { value: number }) =>
      new Promise(resolve =>
        open({ title: '', message: `Select ${step}`, buttons: ['Confirm', 'Cancel'] }, at =>
          resolve(at ? { action: 'dismissedAction' } : { action: `${step}SetAction`, timestamp: value }),
        ),
      ),
  });

  return {
    RNCDatePicker: pickerOf('date'),
    RNCTimePicker: pickerOf('time'),
    DialogManagerAndroid: isAndroid ? DialogManagerAndroid : null,
    AlertManager: isAndroid ? null : AlertManager,
    [isAndroid ? 'IntentAndroid' : 'LinkingManager']: {
      getInitialURL: async () => null,
      canOpenURL: async () => true,
      openURL: async (address: string) => void device.opened.push(address),
    },
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries([...names].map(name => [name, 'granted'])),
    },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    },
    ExponentConstants: { executionEnvironment: 'bare', manifest: '{}', statusBarHeight: 24 },
    ExpoApplication: {
      nativeApplicationVersion: '12.9.25',
      nativeBuildVersion: '165',
      applicationId: 'app.drovik.mobile',
      androidId: 'phone-1',
      getIosIdForVendorAsync: async () => 'phone-1',
    },
    ExpoDevice: {
      modelName: 'Phone',
      manufacturer: 'Maker',
      osName: device.platform,
      osVersion: '15',
      isDevice: true,
    },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoAsset: { downloadAsync: async (uri: string) => uri },
    ExpoLocation: {
      hasServicesEnabledAsync: async () => true,
      getLastKnownPositionAsync: async () => null,
      getCurrentPositionAsync: async () => ({
        coords: { latitude: 53.8, longitude: -1.55, accuracy: 10 },
        timestamp: Date.now(),
      }),
    },
  };
}
