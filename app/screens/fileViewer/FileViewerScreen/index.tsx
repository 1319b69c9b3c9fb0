import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagingBar } from '@/components/media/PagingBar';
import { PdfDocument } from '@/components/media/PdfDocument';
import { ZoomablePicture } from '@/components/media/ZoomablePicture';
import type { FileViewerParams, ScreenProps, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { downloadFileAnyFile } from '@/platform/downloads';
import { toasting } from '@/platform/toasts';
import { colors, heightRatio, widthRatio } from '@/theme';
import { checkFileTypeFromUrl } from '@/utils/fileTypes';
import { truncateText } from '@/utils/texts';

const turningMs = 1500;

export function FileViewerScreen({ route }: ScreenProps<typeof screens.fileViewer>) {
  const { paths = [], heading, type, isHideDownload, onLastButton, ...signOff } = route.params ?? {};
  const [index, setIndex] = useState(0);
  const [isTurning, setIsTurning] = useState(false);
  const [isDownloading, setIsDownloading] = useState(false);
  const address = paths[index]?.trim() ?? '';
  // An inspection sheet keeps its address when it is edited, so it is always loaded again.
  const isSheet = Boolean(onLastButton) && index === paths.length - 1;

  function turnTo(next: number) {
    setIsTurning(true);
    setTimeout(() => {
      setIndex(next);
      setIsTurning(false);
    }, turningMs);
  }

  async function download() {
    if (!checkFileTypeFromUrl(address).isValid) return showAlert('Alert', 'No Download Available');
    setIsDownloading(true);
    toasting.showToast('Download started...');
    try {
      await downloadFileAnyFile(address, type);
      toasting.showToast('File downloaded successfully!');
    } catch {
      toasting.showToast('Download failed. Please try again.');
    }
    setIsDownloading(false);
  }

  const downloadButton = isDownloading ? (
    <ActivityIndicator accessibilityLabel="Downloading" size="large" color="#0000ff" />
  ) : (
    !isHideDownload && <VectorIconBtn name="download" iconType="Feather" size={6.5} onPress={download} />
  );

  return (
    <HeaderWithTitleLayout
      title={heading && truncateText(heading, 20)}
      rightComponent={address ? downloadButton : null}
    >
      <View style={styles.body}>
        <FileContent key={address} address={address} isFresh={isSheet} />
        {isTurning && (
          <View style={styles.veil}>
            <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.primary} />
          </View>
        )}
      </View>
      <SignOff {...signOff} />
      <PagingBar
        index={index}
        count={paths.length}
        isDisabled={isTurning}
        lastLabel={onLastButton}
        onTurn={turnTo}
      />
    </HeaderWithTitleLayout>
  );
}

/** Shows pictures and PDFs. Videos and office documents can only be downloaded. */
function FileContent({ address, isFresh }: { address: string; isFresh: boolean }) {
  const { isValid, type, ext } = checkFileTypeFromUrl(address);
  if (!isValid) return <EmptyListComponent title="No File Exists" />;
  if (ext === 'pdf') return <PdfDocument uri={address} isFresh={isFresh} style={styles.file} />;
  if (type === 'image') return <ZoomablePicture uri={address} style={styles.file} />;
  return null;
}

type SignOffProps = Pick<FileViewerParams, 'readUnderstood' | 'signature' | 'driverName' | 'signatureAt'>;

function SignOff({ readUnderstood, signature, driverName, signatureAt }: SignOffProps) {
  if (!readUnderstood || !signature) return null;
  return (
    <View style={styles.signOff}>
      <ThemedText fontSize="label" color={colors.textGrey} textAlign="center">
        {readUnderstood}
      </ThemedText>
      {driverName ? <ThemedText fontSize="label">{driverName}</ThemedText> : null}
      <ZoomablePicture isFixed uri={signature} label="Signature" style={styles.signature} />
      {signatureAt ? <ThemedText fontSize="label">{signatureAt}</ThemedText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  file: { flex: 1 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  signOff: {
    alignItems: 'center',
    gap: heightRatio(0.5),
    padding: widthRatio(3),
    borderTopWidth: 1,
    borderTopColor: colors.borderGrey,
    backgroundColor: colors.white,
  },
  signature: { width: widthRatio(30), height: heightRatio(8) },
});
