import { useState } from 'react';

import { useHeldBack } from '@/hooks/useHeldBack';
import { useStableCallback } from '@/hooks/useStableCallback';
import type { TrackerDevice } from '@/records/telematics';

/** What lies over the screen. Each opening is a new object. */
type Layer = { kind: 'scanner' | 'add' | 'edit' } | { kind: 'conflict'; device: TrackerDevice };

/** Opens one layer at a time over the screen. "Back" closes the layer, not the screen. */
export function useTrackerLayers(onClose: (layer: Layer) => void) {
  const [layer, open] = useState<Layer>();

  function close() {
    if (layer) onClose(layer);
    open(undefined);
  }
  useHeldBack(() => layer !== undefined, close);

  /** Whether the layer of a late answer is still open: the user may have closed it, or opened another one. */
  const isOpen = useStableCallback((opening?: Layer) => layer === opening);
  const replace = (opening: Layer | undefined, next?: Layer) =>
    open(present => (present === opening ? next : present));

  return { layer, open, close, isOpen, replace };
}
