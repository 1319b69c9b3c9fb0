import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Vibration, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { showAlert } from '@/platform/dialogs';
import { QrCamera } from '@/platform/QrCamera';
import { colors, heightRatio } from '@/theme';

import { ScannerCornerOverlay } from './ScannerCornerOverlay';
import { ScreenLayer } from './ScreenLayer';

/** An IMEI. Other codes that may be in view are ignored. */
const deviceQrRule = /^[0-9]{15}$/;

type Props = { onRead: (imei: string) => void; onClose: () => void };

/** Reads the IMEI on the label of a tracker. */
export function QrScannerPopup({ onRead, onClose }: Props) {
  const [isReady, setIsReady] = useState(false);
  const hasRead = useRef(false);

  function readCode(text: string) {
    // The camera reports a code again and again.
    if (hasRead.current) return;
    Vibration.vibrate(300);
    const imei = text.trim();
    if (!deviceQrRule.test(imei)) return;
    hasRead.current = true;
    onRead(imei);
  }

  return (
    <ScreenLayer label="QR code" style={styles.page}>
      <QrCamera
        onReady={() => setIsReady(true)}
        onFailure={() => showAlert('Error', 'Camera access is currently disabled. Please turn it on.')}
        onCode={readCode}
      />
      {isReady ? (
        <ScannerCornerOverlay />
      ) : (
        <View style={styles.waiting}>
          <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.white} />
        </View>
      )}
      <View style={styles.foot}>
        <BaseImageButton text="Cancel" width={90} borderRadius={100} marginBottom={20} onPress={onClose} />
      </View>
    </ScreenLayer>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.black },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  foot: { position: 'absolute', bottom: heightRatio(2), left: 0, right: 0, alignItems: 'center' },
});
