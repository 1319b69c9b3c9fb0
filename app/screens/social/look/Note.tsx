import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { gap, heightRatio, widthRatio } from '@/theme';

import { SocialIcon } from './SocialIcon';
import { SocialText } from './SocialText';

type Props = PropsWithChildren<{ icon?: string; title: string; line?: string }>;

/** Stands in an empty list, and says why it is empty. The children are buttons. */
export const Note = ({ icon, title, line, children }: Props) => (
  <View style={styles.note}>
    {icon && <SocialIcon name={icon} size={14} color="faded" />}
    <SocialText fontSize="heading" fontWeight="700" textAlign="center">
      {title}
    </SocialText>
    {line && (
      <SocialText color="faded" textAlign="center">
        {line}
      </SocialText>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  note: {
    alignItems: 'center',
    gap: gap.words,
    paddingTop: heightRatio(10),
    paddingBottom: heightRatio(4),
    paddingHorizontal: widthRatio(10),
  },
});
