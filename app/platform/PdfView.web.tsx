import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/theme';

import type { PdfViewProps } from './PdfView';
import { zoomPages } from './zoomPages.web';

export type { PdfViewProps };

/** The bundler writes a worker into a script of its own and gives its address. */
type Bundler = { unstable_resolveWorker: (module: string) => string };

/** Scanned pages may be packed in formats that only these decoders read. */
const unpackers: Record<string, string> = {
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
};

class Unpackers {
  async fetch({ filename }: { filename: string }) {
    const answer = await fetch(unpackers[filename]);
    return new Uint8Array(await answer.arrayBuffer());
  }
}

/** Browsers show a PDF only in a frame of their own, some not at all, so its pages are drawn here. */
export function PdfView({ uri, style, onShown, onPage, onError }: PdfViewProps) {
  const pages = useRef<HTMLDivElement>(null);
  const desk = useRef<ScrollView>(null);
  const count = useRef(0);
  const [startedUri, setStartedUri] = useState<string>();
  const fail = useEffectEvent(onError);
  const tellPage = () => {
    const view = desk.current?.getScrollableNode() as HTMLElement | undefined;
    if (view && count.current) onPage?.(shownPage(view, pages.current!, count.current), count.current);
  };
  const followDrawing = useEffectEvent((drawn: number, total: number) => {
    count.current = total;
    if (drawn === 1) {
      setStartedUri(uri);
      onShown?.();
    }
    tellPage();
  });

  useEffect(() => {
    const isLeft = new AbortController();
    drawPages(uri, pages.current!, isLeft.signal, followDrawing).catch(
      () => !isLeft.signal.aborted && fail(),
    );
    return () => isLeft.abort();
  }, [uri]);

  useEffect(() => zoomPages(desk.current!.getScrollableNode() as HTMLElement, pages.current!), [uri]);

  return (
    <ScrollView
      ref={desk}
      scrollEventThrottle={100}
      onScroll={tellPage}
      onLayout={tellPage}
      style={[styles.desk, style]}
    >
      {startedUri !== uri && (
        <ActivityIndicator
          accessibilityLabel="Loading"
          size="large"
          color={colors.primary}
          style={styles.spinner}
        />
      )}
      <div key={uri} ref={pages} />
    </ScrollView>
  );
}

/** The page in the middle of the view, but the last one only at the end of the document, once all pages are drawn. */
function shownPage(view: HTMLElement, place: HTMLElement, count: number): number {
  const drawn = [...place.children];
  const { top, height, bottom } = view.getBoundingClientRect();
  const isAtEnd = place.getBoundingClientRect().bottom <= bottom + pageGap;
  if (drawn.length === count && isAtEnd) return count;
  const passed = drawn.filter(page => page.getBoundingClientRect().top < top + height / 2).length;
  return Math.max(1, Math.min(passed, count - 1));
}

type Follow = (drawn: number, total: number) => void;

async function drawPages(url: string, place: HTMLElement, isLeft: AbortSignal, onPageDrawn: Follow) {
  // pdf.js is large: it is loaded with the first document.
  const { getDocument, GlobalWorkerOptions, VerbosityLevel } = await import('pdfjs-dist');
  if (isLeft.aborted) return;
  GlobalWorkerOptions.workerSrc = (require as unknown as Bundler).unstable_resolveWorker('./pdfWorker');
  const loading = getDocument({ url, BinaryDataFactory: Unpackers, verbosity: VerbosityLevel.ERRORS });
  isLeft.addEventListener('abort', () => void loading.destroy());

  const pdf = await loading.promise;
  for (let number = 1; number <= pdf.numPages; number++) {
    const page = await pdf.getPage(number);
    // The place itself grows while somebody enlarges the pages.
    const width = place.parentElement!.clientWidth;
    const scale = (width * sharpness) / page.getViewport({ scale: 1 }).width;
    const viewport = page.getViewport({ scale });

    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: viewport.width, height: viewport.height, role: 'img' });
    canvas.ariaLabel = `Page ${number} of ${pdf.numPages}`;
    canvas.style.cssText = `display: block; width: 100%; margin-bottom: ${pageGap}px`;
    await page.render({ canvas, viewport }).promise;
    place.append(canvas);
    onPageDrawn(number, pdf.numPages);
  }
}

const pageGap = 10;
/** How many times sharper than the screen pages are drawn, for those who enlarge them. More would fill a phone's memory. */
const sharpness = 2;

const styles = StyleSheet.create({
  desk: { backgroundColor: colors.gray },
  spinner: { margin: 40 },
});
