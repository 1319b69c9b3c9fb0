import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/theme';

import type { PdfViewProps } from './PdfView';

export type { PdfViewProps };

/** The bundler writes a worker into a script of its own and gives its address. */
type Bundler = { unstable_resolveWorker: (module: string) => string };

/** Scanned pages are packed in ways that only these unpack. */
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
export function PdfView({ uri, style, onShown, onError }: PdfViewProps) {
  const pages = useRef<HTMLDivElement>(null);
  const [startedUri, setStartedUri] = useState<string>();
  const fail = useEffectEvent(onError);
  const tellStart = useEffectEvent(() => {
    setStartedUri(uri);
    onShown?.();
  });

  useEffect(() => {
    const isLeft = new AbortController();
    drawPages(uri, pages.current!, isLeft.signal, tellStart).catch(() => !isLeft.signal.aborted && fail());
    return () => isLeft.abort();
  }, [uri]);

  return (
    <ScrollView style={[styles.desk, style]}>
      {startedUri !== uri && <ActivityIndicator size="large" color={colors.primary} style={styles.spinner} />}
      <div key={uri} ref={pages} />
    </ScrollView>
  );
}

async function drawPages(url: string, place: HTMLElement, isLeft: AbortSignal, onFirstPage: () => void) {
  // Large, so it comes with the first document.
  const { getDocument, GlobalWorkerOptions, VerbosityLevel } = await import('pdfjs-dist');
  if (isLeft.aborted) return;
  GlobalWorkerOptions.workerSrc = (require as unknown as Bundler).unstable_resolveWorker('./pdfWorker');
  const loading = getDocument({ url, BinaryDataFactory: Unpackers, verbosity: VerbosityLevel.ERRORS });
  isLeft.addEventListener('abort', () => void loading.destroy());

  const pdf = await loading.promise;
  for (let number = 1; number <= pdf.numPages; number++) {
    const page = await pdf.getPage(number);
    const sharpness = Math.min(window.devicePixelRatio, 2);
    const scale = (place.clientWidth * sharpness) / page.getViewport({ scale: 1 }).width;
    const viewport = page.getViewport({ scale });

    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: viewport.width, height: viewport.height, role: 'img' });
    canvas.ariaLabel = `Page ${number} of ${pdf.numPages}`;
    canvas.style.cssText = 'display: block; width: 100%; margin-bottom: 10px';
    await page.render({ canvas, viewport }).promise;
    place.append(canvas);
    if (number === 1) onFirstPage();
  }
}

const styles = StyleSheet.create({
  desk: { backgroundColor: colors.gray },
  spinner: { margin: 40 },
});
