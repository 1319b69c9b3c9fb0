import { useState } from 'react';

import { useUnsent } from '@/hooks/useUnsent';

/**
 * What the user enters about `source`. When that changes, such as after another choice or a record that was loaded again,
 * a new draft begins; `begin` may take something over from the old one. A draft that was sent, left and then refused is
 * there again: `keep` files it under `name`. That is handed out only once, so it stays there while `source` is undefined
 * and no form can show it.
 */
export function useDraft<Draft>(name: string, source: unknown, begin: (previous?: Draft) => Draft) {
  const { unsent, keepUnsent } = useUnsent<Draft>(source === undefined ? '' : name);
  const [held, setHeld] = useState<{ source: unknown; draft: Draft }>();
  const draft = held && held.source === source ? held.draft : (unsent ?? begin(held?.draft));
  return [draft, (changed: Draft) => setHeld({ source, draft: changed }), () => keepUnsent(draft)] as const;
}
