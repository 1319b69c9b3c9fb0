import { sayWhyAfter, useSave } from '@/hooks/useSave';
import { isRouteBuilt, resetTo, screens } from '@/navigation';
import { authService } from '@/services/authService';
import type { FormParts } from '@/utils/formParts';
import { quietly } from '@/utils/quietly';

/** Sends the driver's details, and opens the induction packs above the home. Calls `end` as soon as they have arrived. */
export function useIdentityUpload(end: () => void) {
  const { isSaving, isUnsent, save } = useSave();
  const upload = (form: FormParts) =>
    save({
      async send() {
        await authService.updateDriverIdentity(form);
        end();
        // The list of packs opens only to a driver whose record is complete.
        const reloading = authService.getActiveUserData().then(() => true);
        return quietly(reloading, 'The account could not be brought up to date.');
      },
      onSaved: (isReloaded, { isInFront }) => isReloaded && isInFront && leadOn(),
      onRefused: sayWhyAfter('Your identity was not sent.'),
    });

  return { isUploading: isSaving, isUnsent, upload };
}

function leadOn() {
  const inductions = screens.inductionFormListing;
  resetTo(screens.mainStack, ...(isRouteBuilt(inductions) ? [inductions] : []));
}
