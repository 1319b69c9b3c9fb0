import { useState } from 'react';

import { useUnsent } from '@/hooks/useUnsent';

/**
 * What the user enters about `source`. Another one begins a new draft: a record that was loaded again, another choice.
 * `begin` may take something over from the draft before. One that was sent, left and refused is there again: `name` tells
 * what it is for, and `keep` files it.
 */
export function useDraft<Draft>(name: string, source: unknown, begin: (previous?: Draft) => Draft) {
  const { unsent, keepUnsent } = useUnsent<Draft>(name);
  const [held, setHeld] = useState<{ source: unknown; draft: Draft }>();
  const draft = held && held.source === source ? held.draft : (unsent ?? begin(held?.draft));
  return [draft, (changed: Draft) => setHeld({ source, draft: changed }), () => keepUnsent(draft)] as const;
}
