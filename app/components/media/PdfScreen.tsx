import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { GreyCrossBtn } from '@/components/buttons/GreyCrossBtn';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import type { PdfViewProps } from '@/platform/PdfView';

import { PdfDocument } from './PdfDocument';

type Props = ComponentProps<typeof HeaderWithTitleLayout> &
  Pick<PdfViewProps, 'isFresh'> & {
    uri?: string | null;
    /** Shows a cross on this side instead of the back button. */
    cross?: 'left' | 'right';
  };

const crosses = {
  left: { leftComponent: <GreyCrossBtn /> },
  right: { isShowBack: false, rightComponent: <GreyCrossBtn /> },
};

/** A screen that shows one document; its children stand below it. */
export const PdfScreen = ({ uri, isFresh, cross, children, ...layout }: Props) => (
  <HeaderWithTitleLayout {...layout} {...(cross && crosses[cross])}>
    {uri ? <PdfDocument uri={uri} isFresh={isFresh} style={styles.document} /> : null}
    {children}
  </HeaderWithTitleLayout>
);

const styles = StyleSheet.create({ document: { flex: 1 } });
