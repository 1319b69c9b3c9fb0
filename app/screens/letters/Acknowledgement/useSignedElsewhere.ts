import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useOwnRoute } from '@/hooks/useOwnRoute';
import { showToast } from '@/platform/toasts';
import { sameId, type Id } from '@/records/common';
import { infringementsService } from '@/services/infringementsService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

/**
 * Closes a letter that was signed on another phone, unless the driver's answer is on its way from this one. A fresh
 * record of the account doesn't carry such a letter any more; but it carries one alone, so the case itself is asked.
 */
export function useSignedElsewhere(id: Id | undefined, isAnswered: boolean): void {
  const user = useAppSelector(activeUser);
  const known = useRef(user);
  const [isSigned, setIsSigned] = useState(false);
  const { close } = useOwnRoute();

  useEffect(() => {
    if (known.current === user) return;
    known.current = user;
    if (!id || sameId(user?.infringements_letter?.id, id)) return;
    void infringementsService.getInfringementById(id).then(
      ({ signed }) => setIsSigned(signed === 1),
      () => undefined,
    );
  }, [user, id]);

  const leave = useEffectEvent(() => {
    showToast('This letter is signed already.');
    close();
  });
  const isOver = isSigned && !isAnswered;
  useEffect(() => {
    if (isOver) leave();
  }, [isOver]);
}
