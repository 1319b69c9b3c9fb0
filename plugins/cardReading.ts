import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** Has Android fetch what reads driver cards together with the app, not when the first card is to be read. */
export const withCardReading: ConfigPlugin = config =>
  withAndroidManifest(config, manifest => {
    manifest.modResults = ensureToolsAvailable(manifest.modResults);
    const application = getMainApplicationOrThrow(manifest.modResults);
    const models = {
      'android:name': 'com.google.mlkit.vision.DEPENDENCIES',
      // The camera's own, which this takes the place of, and the reading of text.
      'android:value': 'barcode_ui,ocr',
      'tools:replace': 'android:value',
    };
    application['meta-data'] = [...(application['meta-data'] ?? []), { $: models }];
    return manifest;
  });
