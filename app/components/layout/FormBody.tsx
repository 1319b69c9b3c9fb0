import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import type { FieldPlaces } from '@/hooks/useFieldPlaces';
import { colors, gap, heightRatio } from '@/theme';

import { AboveKeyboard } from './AboveKeyboard';
import { ScrollingPage } from './ScrollingPage';

type Button = Pick<
  ComponentProps<typeof BaseImageButton>,
  'text' | 'onPress' | 'isLoading' | 'isDisabled' | 'progress'
>;

type Props = PropsWithChildren<{
  /** The button that ends the form. It stays in reach, even above the keyboard. */
  button?: Button | false;
  /** Stands above the button, or in its place. */
  foot?: ReactNode;
  /** From `useFieldPlaces`: lets the form scroll to a field that has to be mended. */
  places?: FieldPlaces;
}>;

/** A form below its header. Its cards scroll, its buttons don't. */
export const FormBody = ({ button, foot, places, children }: Props) => (
  <AboveKeyboard style={styles.page}>
    <ScrollingPage ref={places?.list} contentContainerStyle={styles.whole}>
      <View ref={places?.content} collapsable={false} style={styles.content}>
        {children}
      </View>
    </ScrollingPage>
    {(foot || button) && (
      <View style={styles.foot}>
        {foot}
        {button && <BaseImageButton width={90} {...button} />}
      </View>
    )}
  </AboveKeyboard>
);

const styles = StyleSheet.create({
  page: { backgroundColor: colors.gray },
  whole: { flexGrow: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: gap.rows,
    paddingVertical: heightRatio(2),
  },
  foot: { alignItems: 'center', gap: heightRatio(1), paddingVertical: heightRatio(1.5) },
});
