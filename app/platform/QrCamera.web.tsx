import { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { fetchCode } from './fetchCode';
import type { QrCameraProps } from './QrCamera';

export type { QrCameraProps };

async function prepareDecoder() {
  const { prepareZXingModule } = await import('barcode-detector');
  // Otherwise the decoder would fetch its other half from a public server, and fail offline.
  const binary: string = require('zxing-wasm/reader/zxing_reader.wasm');
  await prepareZXingModule({ overrides: { locateFile: () => binary }, fireImmediately: true });
}

let decoder: Promise<unknown> | undefined;
/** Most browsers can't read codes. The decoder is a megabyte, so it is loaded when the first code is to be read. */
const loadDecoder = () =>
  (decoder ??= 'BarcodeDetector' in globalThis ? Promise.resolve() : fetchCode(prepareDecoder));

/** The browser itself asks for permission to use the camera. */
export function QrCamera({ onReady, onFailure, onCode }: QrCameraProps) {
  const [canRead, setCanRead] = useState(false);
  const hasFailed = useRef(false);
  useEffect(() => {
    let isShown = true;
    void loadDecoder().then(() => isShown && setCanRead(true));
    return () => {
      isShown = false;
    };
  }, []);
  // `CameraView` keeps calling the function that it was given first.
  const latest = useRef(onCode);
  useEffect(() => {
    latest.current = onCode;
  }, [onCode]);

  return (
    canRead && (
      <CameraView
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        // Also called after a failure.
        onCameraReady={() => !hasFailed.current && onReady()}
        onMountError={() => {
          hasFailed.current = true;
          onFailure();
        }}
        onBarcodeScanned={({ data }) => latest.current(data)}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
