import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { FactsGrid, type Fact } from '@/components/lists/FactsGrid';
import { HeadingBar } from '@/components/text/HeadingBar';
import { heightRatio, spacing, widthRatio } from '@/theme';

type Value = string | null | undefined;

export const orDash = (value: Value) => value || '-';

/** "-" for a field that is missing in the answer, nothing for an empty one. */
export const dashIfAbsent = (value: Value) => (value === undefined ? '-' : (value ?? ''));

type Props = {
  title: string;
  /** Stands above the sections. */
  top?: ReactNode;
  sections: { title: string; facts: Fact[] }[];
};

/** The screen with everything about one record of the fleet. */
export const RecordDetail = ({ title, top, sections }: Props) => (
  <HeaderWithTitleLayout title={title}>
    <ScrollView contentContainerStyle={styles.content}>
      {top}
      {sections.map(section => (
        <View key={section.title} style={styles.section}>
          <HeadingBar title={section.title} />
          <FactsGrid isTinted facts={section.facts} />
        </View>
      ))}
    </ScrollView>
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: heightRatio(3), paddingVertical: heightRatio(2) },
  section: { width: widthRatio(90), gap: spacing(4) },
});
