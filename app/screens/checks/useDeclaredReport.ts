import { useConfirmedSubmit, type ConfirmedSubmit } from '@/hooks/useConfirmedSubmit';
import { getCurrentLocation } from '@/platform/location';
import { quietly } from '@/utils/quietly';

const declaration =
  'I, hereby authorize to sign and submit vehicle check report on my behalf. I confirm that the information provided is accurate to the best of my knowledge.';

/** The end of every report about a vehicle: its driver declares that it is true, and it says where it was made. */
export function useDeclaredReport(send: ConfirmedSubmit['send']) {
  const { confirm, modal } = useConfirmedSubmit({ confirmText: declaration, send });
  return {
    modal,
    confirm() {
      // Found while the driver reads, the position is still fresh at "Ok": nobody waits for it in the rain.
      void quietly(getCurrentLocation(), 'The position was not found ahead.');
      confirm();
    },
  };
}
