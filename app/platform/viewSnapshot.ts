import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** A JPEG file of a view as it is drawn now, with all that stands in it. The view needs a background of its own. */
export const takeSnapshot = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'jpg', quality: 0.9, result: 'tmpfile' });
