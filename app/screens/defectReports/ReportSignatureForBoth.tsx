import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelText } from '@/components/text/LabelText';
import { ThemedText } from '@/components/text/ThemedText';
import { PreviewImage } from '@/components/media/PreviewImage';
import { gap, heightRatio, widthRatio } from '@/theme';
import { formatDateToCustomFormat } from '@/utils/dates';

import { CopyrightText } from './CopyrightText';

type Props = {
  /** The manager's declaration. */
  text?: string;
  closedBy?: string;
  /** Address of a picture, like `driverSignature`. */
  closedBySign?: string;
  driverName?: string;
  driverSignature?: string;
  updatedAt?: string;
  isHideCopyright?: boolean;
  /** Percent of the window's width. */
  width?: number;
};

/** The signatures of a report: the driver's, and the manager's once it is closed. */
export const ReportSignatureForBoth = ({
  text,
  closedBy,
  closedBySign,
  driverName,
  driverSignature,
  updatedAt,
  isHideCopyright = false,
  width = 100,
}: Props) => (
  <View style={[styles.footer, { width: widthRatio(width) }]}>
    <View style={[styles.columns, { width: widthRatio(width - 4) }]}>
      <View style={styles.signer}>
        {text ? <Statement label="Report Comments">{text}</Statement> : null}
        {closedBy ? <Statement label="Signed By">{closedBy}</Statement> : null}
        {closedBySign ? <Signature uri={closedBySign} label="Manager’s signature" size={[20, 10]} /> : null}
      </View>
      <View style={styles.driver}>
        {driverName ? <Statement label="Driver Name">{driverName}</Statement> : null}
        {driverSignature ? (
          <Signature uri={driverSignature} label="Driver’s signature" size={[15, 7]} />
        ) : null}
        {updatedAt ? (
          <Statement label="Report Close Date">{formatDateToCustomFormat(updatedAt)}</Statement>
        ) : null}
      </View>
    </View>
    {!isHideCopyright && <CopyrightText />}
  </View>
);

const Statement = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View>
    <LabelText>{label}</LabelText>
    <ThemedText fontSize="small">{children}</ThemedText>
  </View>
);

type SignatureProps = { uri: string; label: string; size: [width: number, height: number] };

const Signature = ({ size: [width, height], ...picture }: SignatureProps) => (
  <PreviewImage {...picture} width={widthRatio(width)} height={heightRatio(height)} resizeMode="contain" />
);

const styles = StyleSheet.create({
  footer: { alignSelf: 'center', alignItems: 'center', gap: gap.blocks },
  columns: { flexDirection: 'row', justifyContent: 'space-between', marginTop: heightRatio(2) },
  signer: { width: widthRatio(50), gap: heightRatio(1), alignItems: 'flex-start' },
  driver: { flexShrink: 1, gap: heightRatio(1), alignItems: 'flex-start' },
});
