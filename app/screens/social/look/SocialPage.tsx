import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { AboveKeyboard } from '@/components/layout/AboveKeyboard';

import { usePalette } from './palette';
import { SocialHeader } from './SocialHeader';

type Props = PropsWithChildren<
  ComponentProps<typeof SocialHeader> & {
    /** Replaces the usual header; null: no header. */
    header?: ReactNode;
  }
>;

/** The frame of the network's screens: header, background, and room for the keyboard. */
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
