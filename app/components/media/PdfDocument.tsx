import { StyleSheet, View } from 'react-native';

import { LoadFailure } from '@/components/lists/LoadFailure';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { PdfView, type PdfViewProps } from '@/platform/PdfView';

type Props = Omit<PdfViewProps, 'onError'> & {
  /** For a dark page. */
  isDark?: boolean;
};

/** A PDF, or a message if it can't be loaded. */
export function PdfDocument({ isFresh, isDark, style, ...pdf }: Props) {
  const { count, hasFailed, fail, retry } = useLoadAttempts(pdf.uri);
  if (hasFailed)
    return (
      <View style={[styles.failure, style]}>
        <LoadFailure title="This document could not be loaded" isDark={isDark} onRefresh={retry} />
      </View>
    );
  // Another try loads the document anew: the copy on the device can't be shown either.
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
