import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { allowCamera } from './allowCamera';

export type QrCameraProps = {
  onReady: () => void;
  /** The camera can't be had, or isn't allowed. */
  onFailure: () => void;
  /** Gives the text of a code, again and again while the code stays in view. */
  onCode: (text: string) => void;
};

const reason = {
  title: 'Permission to use camera',
  message: 'We need your permission to use your camera',
  buttonPositive: 'Ok',
  buttonNegative: 'Cancel',
};

/** What the back camera sees, read for QR codes. The camera runs for as long as this is shown. */
export function QrCamera({ onReady, onFailure, onCode }: QrCameraProps) {
  const [isAllowed, setIsAllowed] = useState(false);
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    let isShown = true;
    allowCamera(reason).then(
      isGranted => isShown && (isGranted ? setIsAllowed(true) : fail()),
      () => isShown && fail(),
    );
    return () => {
      isShown = false;
    };
  }, []);

  return (
    isAllowed && (
      <CameraView
        facing="back"
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onCameraReady={onReady}
        onMountError={onFailure}
        // On Android `data` is meant for people: it leaves out the "tel:" of a phone number.
        onBarcodeScanned={({ raw, data }) => onCode(raw ?? data)}
        style={StyleSheet.absoluteFill}
      />
    )
  );
}
