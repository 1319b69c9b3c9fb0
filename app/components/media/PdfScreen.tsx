import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import type { PdfViewProps } from '@/platform/PdfView';

import { PdfDocument } from './PdfDocument';

type Props = ComponentProps<typeof HeaderWithTitleLayout> & Pick<PdfViewProps, 'isFresh'> & { uri?: string };

/** A screen that shows one document; its children stand below it. */
export const PdfScreen = ({ uri, isFresh, children, ...layout }: Props) => (
  <HeaderWithTitleLayout {...layout}>
    {uri ? <PdfDocument uri={uri} isFresh={isFresh} style={styles.document} /> : null}
    {children}
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({ document: { flex: 1 } });
