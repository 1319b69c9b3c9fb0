import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { QrCameraProps } from './QrCamera';

export type { QrCameraProps };

/** Most browsers can't read codes. The decoder is a megabyte, so it is loaded only here. */
async function loadDecoder() {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  // Otherwise the decoder would fetch its other half from a public server, and fail offline.
  const binary: string = require('zxing-wasm/reader/zxing_reader.wasm');
  await prepareZXingModule({ overrides: { locateFile: () => binary }, fireImmediately: true });
}

/** The browser itself asks for permission to use the camera. */
export function QrCamera({ onReady, onFailure, onCode }: QrCameraProps) {
  const [canRead, setCanRead] = useState(false);
  const hasFailed = useRef(false);
  const fail = () => {
    hasFailed.current = true;
    onFailure();
  };
  const failToLoad = useEffectEvent(fail);
  useEffect(() => {
    let isShown = true;
    loadDecoder().then(
      () => isShown && setCanRead(true),
      () => isShown && failToLoad(),
    );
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
        onMountError={fail}
        onBarcodeScanned={({ data }) => latest.current(data)}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
