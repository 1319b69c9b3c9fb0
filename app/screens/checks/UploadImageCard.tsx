import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CameraIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { InputAreaWidget } from '@/components/inputs/InputAreaWidget';
import { colors, fonts, gap, spacing } from '@/theme';

type Props = {
  desc: string;
  setDesc: (text: string) => void;
  /** Called by "Upload Image". */
  onPress: () => void;
  /** Camera or gallery is open. */
  isLoading: boolean;
  /** false: only the text is asked for. */
  isImageUploadBtn: boolean;
  /** The photo is the answer, so its button stands above the text. */
  isPhotoFirst?: boolean;
  /** Stands below the button. */
  photo?: ReactNode;
};

type Look = { heading?: string; placeholder: string };

/** The note to an answer, and the button for its photo. */
function NoteCard({
  desc,
  setDesc,
  onPress,
  isLoading,
  isImageUploadBtn,
  isPhotoFirst,
  photo,
  heading,
  placeholder,
}: Props & Look) {
  const picture = (
    <>
      {isImageUploadBtn && (
        <BaseImageButton
          text="Upload Image"
          backgroundColor={colors.primary}
          fontSize="lead"
          height={6}
          leftImage={!isLoading && <CameraIcon width={5.5} height={4.5} />}
          isLoading={isLoading}
          onPress={onPress}
        />
      )}
      {photo}
    </>
  );
  return (
    <View style={styles.card}>
      {isPhotoFirst && picture}
      {heading && (
        <View style={styles.heading}>
          <View style={styles.accent} />
          <ThemedText color={colors.darkCharcol} fontFamily={fonts.ltHeavy}>
            {heading}
          </ThemedText>
        </View>
      )}
      <InputAreaWidget
        value={desc}
        onChangeText={setDesc}
        placeholder={placeholder}
        accessibilityLabel={heading ?? placeholder}
        height={4}
      />
      {!isPhotoFirst && picture}
    </View>
  );
}

export const UploadImageCard = (props: Props) => (
  <NoteCard {...props} placeholder={props.isImageUploadBtn ? 'Enter Defects Here' : 'Enter here'} />
);

const defect: Look = { heading: 'Report Defect', placeholder: 'Clearly describe the defect...' };
const readings: Look = { heading: 'Add Description', placeholder: 'Write your details here...' };

/** A `NoteCard` with a heading, for a page with many questions. */
export const UploadImageCardV1 = (props: Props) => (
  <NoteCard {...props} {...(props.isImageUploadBtn ? defect : readings)} />
);

const styles = StyleSheet.create({
  card: { gap: spacing(2.5) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: gap.words },
  accent: { width: 4, height: 18, borderRadius: 2, backgroundColor: colors.primary },
});
