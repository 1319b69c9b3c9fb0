import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme';

import { pageBridge, withScript } from './pageBridge';
import type { WebPageHandle, WebPageProps } from './WebPage';

export type { WebPageHandle, WebPageProps };

/**
 * An iframe. The app can't look into it: scripts and messages reach only pages that the app made, and pages that carry
 * `pageBridge`.
 */
export function WebPage(props: WebPageProps) {
  const { ref, label, address = 'about:blank', html, script, loading, isScrollable = true } = props;
  const { hasVideo = false, onLoadStart, onTitle, onLoadEnd, onError, onMessage } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [loads, setLoads] = useState(0);
  const page = `${loads} ${html ?? address}`;
  const [loadedPage, setLoadedPage] = useState<string>();

  const post = (message: unknown) => frame.current?.contentWindow?.postMessage(message, '*');
  useImperativeHandle(
    ref,
    () => ({
      reload: () => setLoads(count => count + 1),
      runScript: text => post({ runScript: text }),
      postMessage: post,
    }),
    [],
  );

  const startLoad = useEffectEvent(() => onLoadStart?.(html === undefined ? address : 'about:blank'));
  useEffect(() => startLoad(), [page]);

  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    if (event.source !== frame.current?.contentWindow) return;
    if (typeof event.data === 'string') onMessage?.(event.data);
    else if (isTitle(event.data)) onTitle?.(event.data.title);
  });
  useEffect(() => {
    const listen = (event: MessageEvent<unknown>) => receive(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  function finishLoad() {
    setLoadedPage(page);
    if (script) post({ runScript: script });
    if (onTitle) post({ runScript: tellTitle });
    onLoadEnd?.();
    if (!navigator.onLine) onError?.();
  }

  return (
    <View style={styles.page}>
      <iframe
        // Another page in the same frame would be an entry of the browser's history, and "Back" would only undo that.
        key={page}
        ref={frame}
        title={label}
        sandbox={sandboxFor(html === undefined ? address : undefined)}
        allow={`camera 'none'; microphone 'none'; geolocation 'none'${hasVideo ? '; autoplay; fullscreen' : ''}`}
        allowFullScreen={hasVideo}
        scrolling={isScrollable ? undefined : 'no'}
        onLoad={finishLoad}
        style={{ border: 0, width: '100%', height: '100%' }}
        {...(html === undefined ? { src: address } : { srcDoc: withScript(html, pageBridge) })}
      />
      {loading && loadedPage !== page && <View style={styles.cover}>{loading}</View>}
    </View>
  );
}

const tellTitle = "parent.postMessage({ title: document.title }, '*')";
const isTitle = (data: unknown): data is { title: string } =>
  typeof (data as { title?: unknown } | null)?.title === 'string';

const rights = 'allow-scripts allow-forms allow-popups allow-downloads';

/**
 * Pages of other hosts may use their own storage. With that right, a page of the app's own host could free itself from the
 * frame.
 */
function sandboxFor(address: string | undefined): string {
  const { protocol, origin } = new URL(address ?? 'about:blank', window.location.href);
  const isElsewhere = /^https?:$/.test(protocol) && origin !== window.location.origin;
  return isElsewhere ? `${rights} allow-same-origin` : rights;
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
