import { useState } from 'react';

import { ThemedText } from '@/components/text/ThemedText';
import { writeDate } from '@/utils/dates';

export function Declaration() {
  const [today] = useState(() => writeDate(new Date(), 'dd-MM-yyyy'));
  return (
    <>
      <ThemedText>
        I/We declare that to the best of my/our knowledge, the statements given within this accident report
        from are true.
      </ThemedText>
      <ThemedText>{`Submitting Date: ${today}`}</ThemedText>
    </>
  );
}
