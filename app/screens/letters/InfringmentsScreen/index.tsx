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
  // The offences are enough where they are listed.
  return { ...letter, id: record.id, document: letter.isDocumentAlone ? letter.document : undefined };
}

/** The home opens a letter that waits to be signed. */
export function InfringmentsScreen({ route }: ScreenProps<typeof screens.infringments>) {
  // Taken once: the home asks for the account at this very moment, and another letter may wait in it then.
  const [letter] = useState(waitingLetter);
  return sameId(letter?.id, route.params?.id) ? (
    <Acknowledgement id={letter?.id} letter={letter} />
  ) : (
    <InfringmentsScreenInApp route={route} />
  );
}
