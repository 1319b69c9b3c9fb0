import { useState } from 'react';

import type { screens, ScreenProps } from '@/navigation';
import { sameId, type Id } from '@/records/common';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';

import { Acknowledgement, type LetterToSign } from '../Acknowledgement';
import { InfringmentsScreenInApp } from '../InfringmentsScreenInApp';

/** The letter that waits in the account's record. */
function waitingLetter(): (LetterToSign & { id: Id }) | undefined {
  const letter = activeUser(store.getState())?.infringements_letter;
  if (!letter) return undefined;
  const { id, document_url, pushed_type, driver_infringements } = letter;
  const document = pushed_type === 'manual' ? document_url : undefined;
  return { id, document, offences: driver_infringements ?? [], isDocumentAlone: Boolean(document) };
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
