import type { PropsWithChildren, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';

import { FieldBox } from '@/components/inputs/FieldBox';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, heightRatio, widthRatio } from '@/theme';

import { FieldEnd } from './FieldEnd';
import { FieldError } from './FieldError';

export type InputFrameProps = {
  label?: string;
  /** Marks the label with a star. */
  isRequired?: boolean;
  /** Percent of the window's height. */
  marginTop?: number;
  /** Percent of the window's width. */
  width?: number;
  borderColor?: string;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** An icon before the field, or a unit after it, such as "KM". */
  leftElement?: ReactNode;
  rightElement?: ReactNode;
  error?: string;
};

type Props = PropsWithChildren<InputFrameProps & { boxStyle?: ViewStyle; errorId: string }>;

/** The parts that labelled inputs share: label, box with its two ends, error. */
export function InputFrame({
  label,
  isRequired,
  marginTop,
  width,
  borderColor,
  isDisabled,
  isLoading,
  leftElement,
  rightElement,
  error,
  boxStyle,
  errorId,
  children,
}: Props) {
  return (
    <View style={{ width: widthRatio(width || 90), marginTop: marginTop && heightRatio(marginTop) }}>
      {label ? (
        <ThemedText>
          {label}
          {isRequired ? (
            <ThemedText fontSize={11} color={colors.errorRed}>
              {' *'}
            </ThemedText>
          ) : null}
        </ThemedText>
      ) : null}
      <FieldBox
        isError={Boolean(error)}
        style={[
          styles.box,
          borderColor !== undefined && { borderColor },
          isDisabled && styles.disabled,
          boxStyle,
        ]}
      >
        <FieldEnd side="left">{leftElement}</FieldEnd>
        {children}
        <FieldEnd side="right">{rightElement}</FieldEnd>
        {isLoading ? <ActivityIndicator color={colors.primary} style={styles.spinner} /> : null}
      </FieldBox>
      <FieldError id={errorId} error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 3, paddingHorizontal: widthRatio(3), backgroundColor: colors.white },
  disabled: { backgroundColor: colors.gray },
  spinner: { marginLeft: 8 },
});
