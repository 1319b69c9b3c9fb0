import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { useSave } from '@/hooks/useSave';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import type { Id } from '@/records/common';
import type { MandatoryPack } from '@/records/induction';
import { inductionService, type MandatoryAnswer } from '@/services/inductionService';

const notAllSigned = 'User has not signed all the mandatory induction documents yet';

type Props = {
  driverId: Id;
  /** Called before the documents open. */
  onOpen: () => void;
};

/** A button that shows the mandatory packs that a driver has signed, and says if some are missing. */
export function MandatoryCheck({ driverId, onOpen }: Props) {
  const { isSaving: isChecking, save: ask } = useSave();

  function showPacks(data: MandatoryPack[]) {
    onOpen();
    navigate(screens.mandatoryInductionDocDetail, { data });
  }

  function tell({ message = '', mandatory_induction_packs: answered }: MandatoryAnswer) {
    const packs = Array.isArray(answered) ? answered : [];
    if (message === 'All ok') return showPacks(packs);
    // "Not all signed" comes as `message`, as an entry of the list, or instead of the list.
    const texts = [message, answered].flat().filter(text => typeof text === 'string');
    if (!texts.some(text => text.includes(notAllSigned)))
      return toasting.showToast(message || 'No Data Found');
    if (!packs.length || packs.includes(notAllSigned as never)) return showAlert(notAllSigned);
    showAlert('Inductions', notAllSigned, [
      { text: 'View Signed', onPress: () => showPacks(packs) },
      { text: 'Ok' },
    ]);
  }

  const check = () =>
    ask({
      isQuestion: true,
      send: () => inductionService.getSignatoryMandatoryInductionForDriversV2(driverId),
      onSaved: ({ data }, { isHere }) => isHere && tell(data ?? {}),
    });

  return (
    <ButtonWidget
      w={80}
      fontSize="button"
      borderRadius={3}
      isLoading={isChecking}
      onPress={() => void check()}
    >
      View Mandatory
    </ButtonWidget>
  );
}
