import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { PreviewImage } from '@/components/media/PreviewImage';
import { useWindowState } from '@/hooks/useWindowState';
import { colors, gap, spacing } from '@/theme';

import { signatureImage } from '../reportFamilies';
import { DefectWords } from './DefectWords';
import { EditDefectResolveModal } from './EditDefectResolveModal';

type Props = Omit<ComponentProps<typeof EditDefectResolveModal>, 'isModal' | 'setIsModal'>;

/** One defect, with a button that closes it, or with how it was closed. */
export function DefectedReportCard(props: Props) {
  const { family, item } = props;
  const [isModal, setIsModal] = useWindowState(`isClosing ${item.id}`, false);
  const { status, comments, commented_by, defect_closed_picture_path } = item;
  const signature = commented_by?.signatory?.digital_signature_image;

  return (
    <View style={styles.card}>
      <DefectWords item={item} family={family} />
      {status !== 'closed' && (
        <ButtonWidget fontSize="lead" borderRadius={2} onPress={() => setIsModal(true)}>
          Close Defect
        </ButtonWidget>
      )}
      {commented_by?.name ? <ThemedText>Closed by: {commented_by.name}</ThemedText> : null}
      {comments ? <ThemedText>{comments}</ThemedText> : null}
      {defect_closed_picture_path ? (
        <PreviewImage uri={defect_closed_picture_path} label="Photo of the repair" width={90} height={90} />
      ) : null}
      {signature ? (
        <PreviewImage
          uri={signatureImage(signature)}
          label="Signature"
          width={120}
          height={60}
          resizeMode="contain"
        />
      ) : null}
      <EditDefectResolveModal {...props} isModal={isModal} setIsModal={setIsModal} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: gap.words,
    padding: spacing(3),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: 10,
  },
});
