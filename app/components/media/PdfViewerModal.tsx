import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ModalLayout } from '@/components/dialogs/ModalLayout';
import { CrossIcon } from '@/components/icons';
import { colors, hitSlop, widthRatio } from '@/theme';

import { PdfDocument } from './PdfDocument';

type Props = {
  /** Address of the document. */
  pdf: string;
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
};

/** A document over the whole window. */
export const PdfViewerModal = ({ pdf, isVisible, setIsVisible }: Props) => (
  <ModalLayout isVisible={isVisible} setIsVisible={setIsVisible} veil={colors.black}>
    <View style={styles.panel}>
      <Touchable
        accessibilityLabel="Close"
        hitSlop={hitSlop}
        onPress={() => setIsVisible(false)}
        style={styles.close}
      >
        <CrossIcon width={7} height={7} />
      </Touchable>
      <PdfDocument uri={pdf} isDark style={styles.document} />
    </View>
  </ModalLayout>
);

const styles = StyleSheet.create({
  panel: { flex: 1, alignSelf: 'stretch' },
  close: { alignSelf: 'flex-end', padding: widthRatio(3) },
  document: { flex: 1, width: '100%' },
});
