import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { FactsGrid, type Fact } from '@/components/lists/FactsGrid';
import { HeadingBar } from '@/components/text/HeadingBar';
import { heightRatio, spacing, widthRatio } from '@/theme';

type Value = string | null | undefined;

export const orDash = (value: Value) => value || '-';

/** A field that the back end left out reads "-", one that it has nothing for stays blank. */
export const dashIfAbsent = (value: Value) => (value === undefined ? '-' : (value ?? ''));

type Props = {
  title: string;
  /** Above the sections. */
  top?: ReactNode;
  sections: { title: string; facts: Fact[] }[];
};

/** Everything that a row of a fleet list says of its record. */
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
