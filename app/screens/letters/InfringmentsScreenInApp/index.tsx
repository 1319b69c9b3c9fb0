import { useEffect, useEffectEvent } from 'react';

import { useAnswer } from '@/hooks/useAnswer';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { goBack, isOverOpenWork, navigate, screens, type ScreenProps } from '@/navigation';
import { infringementsService } from '@/services/infringementsService';

import { Acknowledgement, letterToSign } from '../Acknowledgement';

function leave() {
  if (isOverOpenWork()) goBack();
  else navigate(screens.mainStack, { screen: screens.main.dashboard });
}

/** A letter to sign, opened by a notification. */
export function InfringmentsScreenInApp({ route }: ScreenProps<typeof screens.infringementAlertInApp>) {
  const id = route.params?.id;
  const { answer: record, ...loading } = useAnswer(id, () => infringementsService.getInfringementById(id!));
  const { replace } = useOwnRoute();

  const isSigned = record?.signed === 1;
  const showSigned = useEffectEvent(() => replace(screens.infringmentsDetailPDFViewer, { id }));
  useEffect(() => {
    if (isSigned) showSigned();
  }, [isSigned]);

  const letter = record && !isSigned ? letterToSign(record) : undefined;
  return (
    <Acknowledgement
      // A new form once the letter is there: it begins with what was refused until then.
      key={letter && 'letter'}
      id={id}
      letter={letter}
      loading={loading}
      onClose={leave}
    />
  );
}
