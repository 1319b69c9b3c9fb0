import { useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ShadowCard } from '@/components/layout/ShadowCard';
import { ThemedText } from '@/components/text/ThemedText';
import { Zoom } from '@/components/media/Zoom';
import { ReportSubmitStates } from '@/constants/reportSubmitStates';
import { colors, fonts, gap } from '@/theme';

import { MessageCard, quietButton } from './MessageCard';
import { ModalFrame } from './ModalFrame';

type Props = {
  isVisible: boolean;
  /** Called with false by "Cancel". */
  setIsVisible: (isVisible: boolean) => void;
  setIsVisibleConfirm: () => void;
  currentState?: ReportSubmitStates;
  confirmText?: string;
  /** How much of the upload is through. */
  progress?: string;
};

/** Asks before a report is sent, waits, and says that it was submitted. It never closes by itself. */
export function ReportSubmitConfirmModal({ currentState = ReportSubmitStates.Confirm, ...props }: Props) {
  // While the modal closes, it keeps showing its last state, which the caller resets at the same moment.
  const [shownState, setShownState] = useState(currentState);
  if (props.isVisible && shownState !== currentState) setShownState(currentState);
  const Content = contents[shownState];

  return (
    <ModalFrame isVisible={props.isVisible} veil="rgba(0, 0, 0, 0.72)" label="Submit the report">
      <Zoom isShown={props.isVisible}>{Content && <Content {...props} />}</Zoom>
    </ModalFrame>
  );
}

const Confirm = ({ confirmText, setIsVisible, setIsVisibleConfirm }: Props) => (
  <MessageCard
    title="Confirm!"
    buttons={[
      { children: 'Cancel', ...quietButton, h: 7, onPress: () => setIsVisible(false) },
      { children: 'Ok', bg: colors.lightGreen, h: 7, onPress: () => setIsVisibleConfirm() },
    ]}
  >
    <ThemedText color={colors.textGrey} fontSize={16} textAlign={confirmText ? 'left' : 'center'}>
      {confirmText || 'Are you sure to submit this report'}
    </ThemedText>
  </MessageCard>
);

const Loading = ({ progress }: Props) => (
  <ShadowCard paddingVertical={5}>
    <View style={styles.notice}>
      <ActivityIndicator size="large" color={colors.primary} />
      <ThemedText color={colors.primary} fontFamily={fonts.ltbold} fontSize={24} textAlign="center">
        {`Please wait...! ${progress ? ` (${progress})` : ''}`}
      </ThemedText>
    </View>
  </ShadowCard>
);

const Submitted = () => (
  <ShadowCard paddingVertical={5}>
    <View style={styles.notice}>
      <RatioImage source={images.icons.tickWithGreenBg} w={16} h={16} />
      <ThemedText color={colors.lightGreen} fontSize={22} textAlign="center">
        {'Report Submitted\nSuccessfully'}
      </ThemedText>
    </View>
  </ShadowCard>
);

const contents: Record<string, ComponentType<Props> | undefined> = {
  [ReportSubmitStates.Confirm]: Confirm,
  [ReportSubmitStates.Loading]: Loading,
  [ReportSubmitStates.Submitted]: Submitted,
};

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: gap.parts },
});
