import { appConstants } from '@/constants/appConstants';

import { checkPhoto } from './vehicleService/checkPhoto';

/** What may stand on a number plate. `score` says how sure the service is. */
export type PlateAnswer = { results?: { plate: string; score: number }[] };

/** Has an outside service read the number plate on a photo. */
export const readNumberPlate = (uri: string) =>
  checkPhoto<PlateAnswer>(
    `${appConstants.plateRecognition}/v1/plate-reader/`,
    [
      ['upload', { uri, name: 'plate.jpg', type: 'image/jpeg' }],
      ['key', 'value'],
    ],
    { Authorization: `Token ${appConstants.plateRecognitionToken}` },
  );
