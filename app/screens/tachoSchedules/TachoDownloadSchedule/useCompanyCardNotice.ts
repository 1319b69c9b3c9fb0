import { useEffect, useState } from 'react';

import { useOnReturn } from '@/hooks/useOnReturn';
import { companyCardMessage } from '@/services/cardExpiry';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';

/** Warns a transport manager about the company's own card, each time the screen opens. */
export function useCompanyCardNotice() {
  const company = useAppSelector(state => {
    const signatory = activeUser(state)?.signatory;
    return signatory?.transport_manager ? signatory.client?.company_name : undefined;
  });
  const [visit, setVisit] = useState(0);
  const [notice, setNotice] = useState({ message: '', isNoted: true });
  const note = () => setNotice(held => ({ ...held, isNoted: true }));
  useOnReturn(from => {
    if (from === 'save') return;
    setVisit(visit + 1);
    // Loaded again, since the last answer came while the user was away.
    note();
  });

  useEffect(() => {
    if (!company) return;
    let isAwaited = true;
    void companyCardMessage(company).then(
      message => isAwaited && setNotice({ message, isNoted: message === '' }),
    );
    return () => {
      isAwaited = false;
    };
  }, [company, visit]);

  return { ...notice, note };
}
