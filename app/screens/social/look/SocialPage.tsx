import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { AboveKeyboard } from '@/components/layout/AboveKeyboard';

import { usePalette } from './palette';
import { SocialHeader } from './SocialHeader';

type Props = PropsWithChildren<
  ComponentProps<typeof SocialHeader> & {
    /** In the place of the usual header; null for none. */
    header?: ReactNode;
  }
>;

/** A screen of the network: its header, its ground, and room for the keyboard. */
export function SocialPage({ header, children, ...usual }: Props) {
  const { page } = usePalette();
  return (
    <AboveKeyboard style={[styles.page, { backgroundColor: page }]}>
      {header === undefined ? <SocialHeader {...usual} /> : header}
      {children}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
