import type { RefObject } from 'react';
import type { View } from 'react-native';

import { fetchCode } from './fetchCode';

/** Gives the snapshot as a data address. The package is large, so it is loaded when it is needed. */
export async function takeSnapshot(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await fetchCode(() => import('react-native-view-shot'));
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'data-uri' });
}
