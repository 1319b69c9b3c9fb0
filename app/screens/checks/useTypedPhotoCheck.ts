import { useState } from 'react';

import type { LaunchImageResponse } from '@/platform/camera';
import { toasting } from '@/platform/toasts';
import { checkAppNetwork } from '@/services/checkNetwork/checkAppNetwork';
import { vehicleService } from '@/services/vehicleService';
import type { CheckQuestion } from '@/records/checks';
import { quietly } from '@/utils/quietly';

import { isTypedPhoto } from './questions';

/**
 * Whether a photo shows what the question asks for. Only a clear "No" counts: a report must not be held up without signal,
 * or by a failure.
 */
async function showsWhatIsAsked({ question_text = '' }: CheckQuestion, photo: LaunchImageResponse) {
  if (!(await checkAppNetwork())) return true;
  const { uri, fileName } = photo;
  const image = { uri, name: `chatmessage${fileName}.jpg`, type: 'image/jpeg' };
  const checking = vehicleService.checkImageFrontBack([
    ['question', question_text],
    ['image', image],
  ]);
  const answer = await quietly(checking, 'A photo could not be checked.');
  return answer?.response !== 'No';
}

/** Has photos checked that must show something certain, and tells the driver if one doesn't. */
export function useTypedPhotoCheck() {
  // Counted, since the driver may take the photo of the back while the front is still being checked.
  const [checks, setChecks] = useState(0);

  async function accepts(question: CheckQuestion, photo: LaunchImageResponse): Promise<boolean> {
    if (!isTypedPhoto(question)) return true;
    setChecks(running => running + 1);
    const isAccepted = await showsWhatIsAsked(question, photo);
    setChecks(running => running - 1);
    if (!isAccepted) toasting.showToast('Please upload a valid image');
    return isAccepted;
  }

  return { accepts, isChecking: checks > 0 };
}
