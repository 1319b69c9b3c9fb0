import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ShadowCard } from '@/components/layout/ShadowCard';
import { ThemedText } from '@/components/text/ThemedText';
import { Zoom } from '@/components/media/Zoom';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ReportSubmitStates } from '@/constants/reportSubmitStates';
import { colors, fonts, heightRatio, spacing } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { ModalFrame } from './ModalFrame';

type Props = {
  isVisible: boolean;
  /** Called with false by "Cancel". */
  setIsVisible: (isVisible: boolean) => void;
  setIsVisibleConfirm: () => void;
  currentState?: ReportSubmitStates;
  confirmText?: string;
  /** How far the upload has come. */
  progress?: string;
};

/** Asks before a report is sent, waits, and says that it is submitted. Only its owner closes it. */
export function ReportSubmitConfirmModal({ currentState = ReportSubmitStates.Confirm, ...props }: Props) {
  // Owners reset the state as they hide the modal: it goes out with what it last showed.
  const [shownState, setShownState] = useState(currentState);
  if (props.isVisible && shownState !== currentState) setShownState(currentState);
  const Content = contents[shownState];

  return (
    <ModalFrame isVisible={props.isVisible} veil={hexToRgba(colors.white, 0.5)}>
      <Zoom isShown={props.isVisible}>
        <ShadowCard paddingVertical={3}>{Content && <Content {...props} />}</ShadowCard>
      </Zoom>
    </ModalFrame>
  );
}

const Confirm = ({ confirmText, setIsVisible, setIsVisibleConfirm }: Props) => (
  <View style={styles.question}>
    <ThemedText color={colors.primary} fontFamily={fonts.ltbold} fontSize={35} textAlign="center">
      Confirm!
    </ThemedText>
    <ThemedText color={colors.textGrey} fontSize={16} textAlign={confirmText ? 'left' : 'center'}>
      {confirmText || 'Are you sure to submit this report'}
    </ThemedText>
    <View style={styles.buttons}>
      <ButtonWidget
        h={5}
        w={25}
        fontSize={15}
        bg={colors.white}
        color={colors.primary}
        onPress={() => setIsVisible(false)}
      >
        Cancel
      </ButtonWidget>
      <ButtonWidget h={5} w={25} fontSize={15} onPress={() => setIsVisibleConfirm()}>
        Ok
      </ButtonWidget>
    </View>
  </View>
);

const Loading = ({ progress }: Props) => (
  <ThemedText
    color={colors.borderGrey}
    fontFamily={fonts.ltbold}
    fontSize={30}
    textAlign="center"
    style={styles.loading}
  >
    {`Please wait...! ${progress ? ` (${progress})` : ''}`}
  </ThemedText>
);

const Submitted = () => (
  <View style={styles.submitted}>
    <RatioImage source={images.icons.tickWithGreenBg} w={16} h={16} />
    <ThemedText color={colors.lightGreen} fontSize={22} textAlign="center">
      {'Report Submitted\nSuccessfully'}
    </ThemedText>
  </View>
);

const contents: Record<string, ComponentType<Props> | undefined> = {
  [ReportSubmitStates.Confirm]: Confirm,
  [ReportSubmitStates.Loading]: Loading,
  [ReportSubmitStates.Submitted]: Submitted,
};

const styles = StyleSheet.create({
  question: { gap: spacing(4) },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  loading: { marginVertical: heightRatio(6) },
  submitted: { alignItems: 'center', gap: spacing(3) },
});
