import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { isRouteBuilt, resetTo, screens } from '@/navigation';
import { toasting } from '@/platform/toasts';
import type { FormParts } from '@/utils/formParts';
import { refusalText } from '@/services/api';
import { authService } from '@/services/authService';

/** Sends the identity and leads on to the induction packs, with the home behind them. */
export function useIdentityUpload() {
  const navigation = useNavigation();
  const [isUploading, setIsUploading] = useState(false);

  async function upload(form: FormParts) {
    setIsUploading(true);
    try {
      await authService.updateDriverIdentity(form);
      // The list of packs opens only to a driver whose record is complete.
      await authService.getActiveUserData();
      if (navigation.isFocused()) leadOn();
    } catch (refusal) {
      toasting.showToast(refusalText(refusal) || 'Please try again later');
    }
    setIsUploading(false);
  }

  return { isUploading, upload };
}

function leadOn() {
  const inductions = screens.inductionFormListing;
  resetTo(screens.mainStack, ...(isRouteBuilt(inductions) ? [inductions] : []));
}
