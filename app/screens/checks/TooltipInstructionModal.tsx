import { StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { MessageCard } from '@/components/dialogs/MessageCard';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { RemoteImage } from '@/components/media/RemoteImage';
import { appConstants } from '@/constants/appConstants';
import { colors, fonts, spacing } from '@/theme';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  title?: string;
  description?: string;
  /** File name of a picture. */
  instructionFile?: string;
};

/** Explains how to check something, with a text and a picture. */
export const TooltipInstructionModal = ({
  isVisible,
  setIsVisible,
  title,
  description,
  instructionFile,
}: Props) => (
  <ModalFrame isVisible={isVisible} setIsVisible={setIsVisible} veil={colors.blackOpacity} label={title}>
    <MessageCard
      title={
        <ThemedText
          accessibilityRole="header"
          color={colors.primary}
          fontFamily={fonts.ltbold}
          fontSize={22}
          textAlign="center"
        >
          {title}
        </ThemedText>
      }
      buttons={[{ children: 'Okay', onPress: () => setIsVisible(false) }]}
    >
      <ThemedText color={colors.darkCharcol} fontSize="lead">
        {description}
      </ThemedText>
      {instructionFile ? (
        <RemoteImage
          accessibilityLabel="Instruction picture"
          source={{ uri: `${appConstants.instructionImageBaseUrl}/${instructionFile}` }}
          resizeMode="contain"
          style={styles.picture}
        />
      ) : null}
    </MessageCard>
  </ModalFrame>
);

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 4 / 3, marginTop: spacing(3) },
});
