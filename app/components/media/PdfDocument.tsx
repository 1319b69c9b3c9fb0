import { StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { PdfView, type PdfViewProps } from '@/platform/PdfView';

type Props = Omit<PdfViewProps, 'onError'> & {
  /** On a dark page. */
  isDark?: boolean;
};

/** A PDF, or what says that it can't be had. */
export function PdfDocument({ isFresh, isDark, style, ...pdf }: Props) {
  const { count, hasFailed, fail, retry } = useLoadAttempts(pdf.uri);
  if (hasFailed)
    return (
      <View style={[styles.failure, style]}>
        <LoadFailure title="This document could not be loaded" isDark={isDark} onRefresh={retry} />
      </View>
    );
  // What was kept of a document that can't be shown is no use either.
  return (
    <PdfView
      key={`${count} ${pdf.uri}`}
      {...pdf}
      isFresh={isFresh || count > 0}
      style={style}
      onError={fail}
    />
  );
}

const styles = StyleSheet.create({ failure: { justifyContent: 'center' } });
