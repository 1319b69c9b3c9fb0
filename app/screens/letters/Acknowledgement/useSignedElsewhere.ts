import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { toasting } from '@/platform/toasts';
import { sameId, type Id } from '@/records/common';
import { infringementsService } from '@/services/infringementsService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

export const isSigned = async (id: Id) => (await infringementsService.getInfringementById(id)).signed === 1;

/**
 * Closes a letter that was signed on another phone, unless this phone is sending an answer. The account's record no longer
 * has such a letter, but it only ever has one: so the case itself is loaded.
 */
export function useSignedElsewhere(id: Id | undefined, isAnswered: boolean): void {
  const user = useAppSelector(activeUser);
  const known = useRef(user);
  const [isOver, setIsOver] = useState(false);
  const { close } = useOwnRoute();

  useEffect(() => {
    if (known.current === user) return;
    known.current = user;
    if (!id || sameId(user?.infringements_letter?.id, id)) return;
    void isSigned(id).then(setIsOver, () => undefined);
  }, [user, id]);

  const leave = useEffectEvent(() => {
    toasting.showToast('This letter is signed already.');
    close();
  });
  const mustLeave = isOver && !isAnswered;
  useEffect(() => {
    if (mustLeave) leave();
  }, [mustLeave]);
}
