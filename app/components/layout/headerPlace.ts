import type { View } from 'react-native';

/** Those that are drawn, the one on top last. */
const headers: View[] = [];

/** The `ref` of a header: what comes up over the screen then leaves its buttons free. */
export function headerRef(header: View | null) {
  if (!header) return;
  headers.push(header);
  return () => void headers.splice(headers.indexOf(header), 1);
}

/** Tells where the header that the user sees ends: 0 without one. */
export function findHeaderEnd(tell: (y: number) => void) {
  const header = headers.at(-1);
  if (header) header.measureInWindow((_x, y, _width, height) => tell(y + height));
  else tell(0);
}
