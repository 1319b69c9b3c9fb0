import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Those that are drawn, the newest last. */
const headers: View[] = [];

/** Gives the `ref` of a header: what comes up over the screen then leaves its buttons free. */
export function useHeaderPlace() {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const header = ref.current;
    if (!header) return;
    headers.push(header);
    return () => void headers.splice(headers.indexOf(header), 1);
  }, []);
  return ref;
}

/** Tells where the header that the user sees ends: 0 without one. Those of hidden screens have no height. */
export function findHeaderEnd(tell: (y: number) => void, index = headers.length - 1) {
  const header = headers[index];
  if (!header) return tell(0);
  header.measureInWindow((_x, y, _width, height) =>
    height ? tell(y + height) : findHeaderEnd(tell, index - 1),
  );
}
