import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BaseButton } from '@/components/buttons/BaseButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CardHeading } from '@/components/text/CardHeading';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, heightRatio, radius, thumb, widthRatio } from '@/theme';

import { ModalSliderLayout } from './ModalSliderLayout';

type Props = PropsWithChildren<{
  heading: string;
  isOpen: boolean;
  /** Closes the sheet. What was chosen stays. */
  close: () => void;
  showText: string;
  onShow: () => void;
}>;

/** A sheet from below with the filters of a list, and a button that applies them. */
export const ResultsSheet = ({ heading, isOpen, close, showText, onShow, children }: Props) => (
  <ModalSliderLayout isVisible={isOpen} setIsVisible={close} closesOutside label={heading}>
    <View style={styles.sheet}>
      <View style={styles.head}>
        <CardHeading>{heading}</CardHeading>
        <Touchable onPress={close} style={styles.hide}>
          <ThemedText color={colors.primary}>Hide</ThemedText>
        </Touchable>
      </View>
      <ScrollView style={styles.choices} contentContainerStyle={styles.wrapping}>
        {children}
      </ScrollView>
      <BaseButton title={showText} onPress={onShow} />
    </View>
  </ModalSliderLayout>
);

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: gap.blocks,
    width: widthRatio(100),
    maxHeight: heightRatio(75),
    padding: widthRatio(5),
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', width: '100%' },
  hide: { alignItems: 'center', justifyContent: 'center', minWidth: thumb, minHeight: thumb },
  choices: { flexGrow: 0, flexShrink: 1, width: '100%' },
  wrapping: { flexDirection: 'row', flexWrap: 'wrap' },
});
