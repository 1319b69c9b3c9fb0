import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ZoomIcon } from '@/components/icons';
import { ScrollingPart } from '@/components/layout/ScrollingPage';
import { colors, heightRatio, hitSlop, widthRatio } from '@/theme';

import { PdfDocument } from './PdfDocument';
import { PdfViewerModal } from './PdfViewerModal';

type Props = {
  /** Address of the document. */
  uri: string;
  /** Percent of the window. */
  width?: number;
  height?: number;
  borderColor?: string;
  /** Adds a button that shows the document over the whole window. */
  canZoom?: boolean;
  /** The first page shows. */
  onShown?: () => void;
};

/** A document within a `ScrollingPage`. */
export function PdfBox({
  uri,
  width = 92,
  height = 40,
  borderColor = colors.borderGrey,
  canZoom = true,
  onShown,
}: Props) {
  // Set by the first press. Only then is the large view made: by that time, the device has the document.
  const [isLarge, setIsLarge] = useState<boolean>();
  const [isShown, setIsShown] = useState(false);
  return (
    <View style={[styles.box, { width: widthRatio(width), height: heightRatio(height), borderColor }]}>
      <ScrollingPart style={styles.document}>
        <PdfDocument
          uri={uri}
          style={styles.document}
          onShown={() => {
            setIsShown(true);
            onShown?.();
          }}
        />
      </ScrollingPart>
      {canZoom && isShown && (
        <Touchable
          accessibilityLabel="Enlarge"
          hitSlop={hitSlop}
          onPress={() => setIsLarge(true)}
          style={styles.zoom}
        >
          <ZoomIcon width={5} height={5} />
        </Touchable>
      )}
      {isLarge !== undefined && <PdfViewerModal pdf={uri} isVisible={isLarge} setIsVisible={setIsLarge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, overflow: 'hidden' },
  document: { flex: 1 },
  zoom: {
    position: 'absolute',
    right: widthRatio(2),
    bottom: widthRatio(2),
    alignItems: 'center',
    justifyContent: 'center',
    width: widthRatio(10),
    height: widthRatio(10),
    borderRadius: widthRatio(5),
    backgroundColor: colors.errorRed,
  },
});
