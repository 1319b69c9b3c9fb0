import { useState } from 'react';

/**
 * What the user enters about `source`. Another one begins a new draft: a record that was loaded again, another choice.
 * `begin` may take something over from the draft before.
 */
export function useDraft<Draft>(source: unknown, begin: (previous?: Draft) => Draft) {
  const [held, setHeld] = useState<{ source: unknown; draft: Draft }>();
  const draft = held && held.source === source ? held.draft : begin(held?.draft);
  return [draft, (changed: Draft) => setHeld({ source, draft: changed })] as const;
}
