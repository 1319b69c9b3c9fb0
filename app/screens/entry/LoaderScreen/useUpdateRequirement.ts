import { useEffect, useState } from 'react';

import { checkStoreVersion } from '@/platform/storeVersion';

/** A store that doesn't answer must not keep anybody out. */
const patienceMs = 5000;

/** Whether this version of the app may still be used. */
export function useUpdateRequirement(): 'asking' | 'upToDate' | 'required' {
  const [requirement, setRequirement] = useState<'asking' | 'upToDate' | 'required'>('asking');

  useEffect(() => {
    const patience = setTimeout(() => setRequirement('upToDate'), patienceMs);
    void checkStoreVersion()
      .then(version => setRequirement(version?.isNeeded && version.currentVersion ? 'required' : 'upToDate'))
      .catch(() => setRequirement('upToDate'))
      .finally(() => clearTimeout(patience));
    return () => clearTimeout(patience);
  }, []);

  return requirement;
}
