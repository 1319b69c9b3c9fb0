import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { QrCameraProps } from './QrCamera';

export type { QrCameraProps };

/** A megabyte, which few browsers bring along: loaded when the first code is to be read. */
async function loadDecoder() {
  if ('BarcodeDetector' in globalThis) return;
  const { prepareZXingModule } = await import('barcode-detector');
  // Left to itself, the decoder asks a public server for its other half, and reads nothing offline.
  const binary: string = require('zxing-wasm/reader/zxing_reader.wasm');
  await prepareZXingModule({ overrides: { locateFile: () => binary }, fireImmediately: true });
}

/** The browser asks for the camera itself. */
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
  // The camera goes on with the function that it was given first.
  const latest = useRef(onCode);
  useEffect(() => {
    latest.current = onCode;
  }, [onCode]);

  return (
    canRead && (
      <CameraView
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        // It says so also after a failure.
        onCameraReady={() => !hasFailed.current && onReady()}
        onMountError={fail}
        onBarcodeScanned={({ data }) => latest.current(data)}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
