import { useState } from 'react';

import type { screens, ScreenProps } from '@/navigation';
import { sameId } from '@/records/common';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';

import { Acknowledgement, letterToSign } from '../Acknowledgement';
import { InfringmentsScreenInApp } from '../InfringmentsScreenInApp';

/** The letter that waits in the account's record. */
function waitingLetter() {
  const record = activeUser(store.getState())?.infringements_letter;
  if (!record) return undefined;
  const letter = letterToSign(record);
  // The document is only needed if the offences aren't listed.
  return { ...letter, id: record.id, document: letter.isDocumentAlone ? letter.document : undefined };
}

/** A letter to sign, opened by the home. */
export function InfringmentsScreen({ route }: ScreenProps<typeof screens.infringments>) {
  // Taken only once: the home is loading the account at this moment, and may bring another letter.
  const [letter] = useState(waitingLetter);
  return sameId(letter?.id, route.params?.id) ? (
    <Acknowledgement id={letter?.id} letter={letter} />
  ) : (
    <InfringmentsScreenInApp route={route} />
  );
}
