import { useState } from 'react';

import type { LaunchImageResponse } from '@/platform/camera';
import { toasting } from '@/platform/toasts';
import { checkAppNetwork } from '@/services/checkNetwork/checkAppNetwork';
import { vehicleService } from '@/services/vehicleService';
import type { CheckQuestion } from '@/records/checks';
import { quietly } from '@/utils/quietly';

import { isTypedPhoto } from './questions';

/** Only a clear "No" refuses a photo: a driver without signal, or a check that fails, must not hold the report up. */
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

/** Has the photo of a typed photo question looked at, and tells the driver when it won't do. */
export function useTypedPhotoCheck() {
  // The back is photographed while the front is still being looked at.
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
