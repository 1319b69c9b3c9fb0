import type { PropsWithChildren, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { WarningIcon } from '@/components/icons/statusIcons';
import { AutoGrowInputWidget } from '@/components/inputs/AutoGrowInputWidget';
import { FormBody } from '@/components/layout/FormBody';
import { Revealed } from '@/components/layout/ScrollingPage';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, thumb, widthRatio } from '@/theme';

import type { useAnswerToLetter } from './useAnswerToLetter';

type Props = PropsWithChildren<{
  title: string;
  /** Stands at the top: the way out without an answer. */
  exit: ReactNode;
  isThere: boolean;
  /** From `useAnswer`, if the letter is being loaded. */
  loading?: { isLoading: boolean; hasFailed: boolean; retry: () => void };
  answer: ReturnType<typeof useAnswerToLetter>;
  comment: string;
  setComment: (comment: string) => void;
  commentLimit?: number;
  /** Stands below the comment. */
  foot?: ReactNode;
  /** What the driver has to do before answering, shown above "Continue". */
  missing?: string;
  /** The answer needs a comment: its field comes into view. */
  needsComment?: boolean;
  isWaiting?: boolean;
  onContinue: () => void;
}>;

/** Shown until the letter's document is there. */
export const readFirst = 'Please read the letter first.';

/** A letter that a driver reads and answers. */
export function DriverLetter({
  title,
  exit,
  isThere,
  loading,
  answer,
  comment,
  setComment,
  commentLimit,
  foot,
  missing,
  needsComment = false,
  isWaiting = false,
  onContinue,
  children,
}: Props) {
  const { isSending, isTaken, goOn } = answer;
  const isOpen = isThere && !isTaken;
  return (
    <View style={styles.page}>
      <View style={styles.top}>{exit}</View>
      <FormBody
        foot={
          <>
            {isOpen && missing && (
              <ThemedText role="status" textAlign="center" style={styles.missing}>
                {missing}
              </ThemedText>
            )}
            <BaseImageButton
              text="Continue"
              backgroundColor={colors.errorRed}
              width={88}
              isDisabled={!isTaken && (!isThere || Boolean(missing))}
              isLoading={isSending || isWaiting || loading?.isLoading}
              onPress={isTaken ? () => void goOn() : onContinue}
            />
          </>
        }
      >
        <WarningIcon width={23} height={23} fill={colors.errorRed} />
        <ThemedText
          accessibilityRole="header"
          color={colors.errorRed}
          fontFamily={fonts.ltbold}
          fontSize={22}
          textAlign="center"
        >
          {title}
        </ThemedText>
        {loading?.isLoading && (
          <ActivityIndicator accessibilityLabel="Loading" size="large" color={colors.errorRed} />
        )}
        {loading?.hasFailed && <LoadFailure onRefresh={loading.retry} />}
        {isTaken && <ThemedText textAlign="center">Your answer was sent.</ThemedText>}
        {isOpen && (
          <>
            {children}
            <Revealed when={needsComment}>
              <AutoGrowInputWidget
                label="Comment:"
                width={88}
                maxLength={commentLimit}
                value={comment}
                onChangeText={text => setComment(text.trimStart())}
              />
            </Revealed>
            {foot}
          </>
        )}
      </FormBody>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.gray },
  missing: { width: widthRatio(88) },
  // As high as a thumb: the letter below would take presses at the edge of the exit.
  top: { justifyContent: 'center', minHeight: thumb, marginTop: 6, paddingHorizontal: widthRatio(5) },
});
