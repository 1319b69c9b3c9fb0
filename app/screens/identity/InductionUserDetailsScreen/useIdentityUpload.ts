import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { isRouteBuilt, resetTo, screens } from '@/navigation';
import { authService } from '@/services/authService';
import type { FormParts } from '@/utils/formParts';

/** Sends the identity and leads on to the induction packs, with the home behind them. `keep` is that of `useSave`. */
export function useIdentityUpload(keep: () => void) {
  const { isSaving, isUnsent, save } = useSave();
  const upload = (form: FormParts) =>
    save({
      async send() {
        await authService.updateDriverIdentity(form);
        // The list of packs opens only to a driver whose record is complete.
        await authService.getActiveUserData();
      },
      onSaved: (_, _isHere, isInFront) => isInFront && leadOn(),
      onRefused: sayWhyAfter('Your identity was not sent.'),
      keep,
    });

  return { isUploading: isSaving, isUnsent, upload };
}

function leadOn() {
  const inductions = screens.inductionFormListing;
  resetTo(screens.mainStack, ...(isRouteBuilt(inductions) ? [inductions] : []));
}
