import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** The headers of all screens that are drawn, the newest last. */
const headers: View[] = [];

/** Gives the `ref` of a header: toasts then leave its buttons free. */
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

/** Tells at which height the visible header ends; 0 without one. Headers of hidden screens have no height. */
export function findHeaderEnd(tell: (y: number) => void, index = headers.length - 1) {
  const header = headers[index];
  if (!header) return tell(0);
  header.measureInWindow((_x, y, _width, height) =>
    height ? tell(y + height) : findHeaderEnd(tell, index - 1),
  );
}
