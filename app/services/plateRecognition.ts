import { appConstants } from '@/constants/appConstants';

import { checkPhoto } from './vehicleService/checkPhoto';

/** What may stand on a number plate, each with how sure the service is. */
export type PlateAnswer = { results?: { plate: string; score: number }[] };

/** Has a photo's number plate read by a service outside, which knows the app by its own token. */
export const readNumberPlate = (uri: string) =>
  checkPhoto<PlateAnswer>(
    `${appConstants.plateRecognition}/v1/plate-reader/`,
    [
      ['upload', { uri, name: 'plate.jpg', type: 'image/jpeg' }],
      ['key', 'value'],
    ],
    { Authorization: `Token ${appConstants.plateRecognitionToken}` },
  );
