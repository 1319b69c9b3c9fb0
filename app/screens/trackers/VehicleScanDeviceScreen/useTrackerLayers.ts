import { useState } from 'react';

import { useHeldBack } from '@/hooks/useHeldBack';
import { useStableCallback } from '@/hooks/useStableCallback';
import type { TrackerDevice } from '@/records/telematics';

/** What lies over the screen, an object of its own for each opening. */
type Layer = { kind: 'scanner' | 'add' | 'edit' } | { kind: 'conflict'; device: TrackerDevice };

/**
 * One layer at a time; the back action closes it, and not the screen. A question stays while its answer is on its way,
 * which `isSaving` says.
 */
export function useTrackerLayers(isSaving: boolean, onClose: (layer: Layer) => void) {
  const [layer, open] = useState<Layer>();

  function close() {
    if (isSaving && layer?.kind === 'conflict') return;
    if (layer) onClose(layer);
    open(undefined);
  }
  useHeldBack(() => layer !== undefined, close);

  /** For late answers: the user may have closed the layer that they belong to, or opened another. */
  const isOpen = useStableCallback((opening?: Layer) => layer === opening);
  const replace = (opening: Layer | undefined, next?: Layer) =>
    open(present => (present === opening ? next : present));

  return { layer, open, close, isOpen, replace };
}
