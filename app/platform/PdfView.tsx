import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import Pdf, { type PdfRef } from 'react-native-pdf';

import { colors } from '@/theme';

import { withFileScheme } from './fileUri';

export type PdfViewProps = {
  uri: string;
  /** Loaded anew each time: the document at this address changes. */
  isFresh?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Its first page shows. */
  onShown?: () => void;
  /**
   * Which page shows, and how many there are. Pages are then turned one at a time: of several in view the one in the
   * middle counts, and a short last one would never get there. In a browser the end of the document is its last page.
   */
  onPage?: (page: number, pages: number) => void;
  /** It can't be had. `PdfDocument` says so to the user. */
  onError: () => void;
};

const fitWidth = 0;
/** The iPhone's own limit: some documents are written while they are asked for. */
const longestStillMs = 60_000;

/** What the package doesn't tell of itself. */
type Download = { lastRNBFTask?: { cancel: () => void } | null };

/** A PDF, its pages as wide as the view. Links in it do nothing. */
export function PdfView({ uri, isFresh = false, style, onShown, onPage, onError }: PdfViewProps) {
  // How many there are may become known after a page was turned.
  const page = useRef(1);
  const view = useRef<PdfRef & Download>(null);
  const [progress, setProgress] = useState<number | 'shown'>(0);

  // Android waits for ever on a connection that has died without a word.
  const giveUp = useEffectEvent(onError);
  useEffect(() => {
    if (progress === 'shown') return;
    const timer = setTimeout(giveUp, longestStillMs);
    return () => clearTimeout(timer);
  }, [progress]);

  // It would go on without its view, and another one of the same document writes into the same file.
  useLayoutEffect(() => {
    const download = view.current;
    return () => download?.lastRNBFTask?.cancel();
  }, []);

  return (
    <Pdf
      ref={view}
      source={{ uri: withFileScheme(uri), cache: !isFresh }}
      fitPolicy={fitWidth}
      trustAllCerts={false}
      enablePaging={Boolean(onPage)}
      renderActivityIndicator={() => <ActivityIndicator size="large" color={colors.primary} />}
      style={style}
      onLoadProgress={setProgress}
      onLoadComplete={pages => {
        setProgress('shown');
        onShown?.();
        onPage?.(page.current, pages);
      }}
      onPageChanged={(shown, pages) => {
        page.current = shown;
        onPage?.(shown, pages);
      }}
      onError={onError}
    />
  );
}
