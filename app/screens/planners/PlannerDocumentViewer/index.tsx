import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { PdfScreen } from '@/components/media/PdfScreen';
import { ZoomablePicture } from '@/components/media/ZoomablePicture';
import type { ScreenProps, screens } from '@/navigation';
import { downloadFileAnyFile } from '@/platform/downloads';
import { sayIfDownloadFails } from '@/platform/sayIfDownloadFails';
import { colors } from '@/theme';

/** Anything but a picture counts as a PDF. */
const isImageUrl = (address: string) => /\.(jpe?g|png|gif|bmp|webp|svg)$/i.test(address);

/** One document, with a button to download it. */
export function PlannerDocumentViewer({ route }: ScreenProps<typeof screens.plannerDocViewer>) {
  const { url, documentName } = route.params ?? {};
  const [isDownloading, setIsDownloading] = useState(false);

  async function download(address: string) {
    setIsDownloading(true);
    await sayIfDownloadFails(downloadFileAnyFile(address, documentName));
    setIsDownloading(false);
  }

  const downloadButton = isDownloading ? (
    <ActivityIndicator accessibilityLabel="Downloading" size="large" color={colors.primary} />
  ) : (
    url && <VectorIconBtn name="download" iconType="Feather" size={6.5} onPress={() => download(url)} />
  );
  const isImage = url && isImageUrl(url);
  return (
    <PdfScreen title={documentName} uri={isImage ? null : url} rightComponent={downloadButton}>
      {isImage ? <ZoomablePicture uri={url} style={styles.picture} /> : null}
      {!url && <EmptyListComponent title="No Document Found" />}
    </PdfScreen>
  );
}

const styles = StyleSheet.create({ picture: { flex: 1 } });
