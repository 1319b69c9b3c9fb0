import { isAxiosError } from 'axios';
import { Platform } from 'react-native';

import type { HeldPhoto } from '@/components/media/usePhotos';
import type { LaunchImageResponse } from '@/platform/camera';
import { deviceDetails } from '@/platform/device';
import type { Id } from '@/records/common';
import { answerOf, refusalText } from '@/services/api';
import type { FormParts } from '@/utils/formParts';

export type TicketForm = {
  complaint_type_id: Id | undefined;
  details: string;
  priority: string;
};

type Ticket = TicketForm & {
  /** The person for whom an installer asks. */
  customer?: { client_id: Id } & ({ driver_id: Id } | { signatory_id: Id });
  photos: HeldPhoto[];
  video: LaunchImageResponse | undefined;
};

/** The support desk knows pictures by the type "png", whatever their format. */
const imageParts = (photos: HeldPhoto[]): FormParts =>
  photos.map(({ uri }, i) => [`image[${i}]`, { uri, name: `reportImage${i}.png`, type: 'image/png' }]);

export const ticketParts = ({ customer, photos, video, ...form }: Ticket): FormParts => [
  ['model', deviceDetails.model],
  ['os_version', deviceDetails.systemVersion],
  ['operatingSystem', Platform.OS === 'ios' ? 'ios' : 'android'],
  ...Object.entries(customer ?? {}).map(([name, id]): FormParts[number] => [name, String(id)]),
  ...imageParts(photos),
  ...(video
    ? ([
        [
          `image[${photos.length}]`,
          { uri: video.uri, name: video.fileName ?? 'video.mp4', type: video.type ?? 'video/mp4' },
        ],
      ] satisfies FormParts)
    : []),
  ['complaint_type_id', String(form.complaint_type_id)],
  ['details', form.details],
  ['priority', form.priority],
];

/** Why a ticket wasn't accepted. */
export function ticketFailureText(failure: unknown): string {
  const answer = answerOf(failure);
  if (answer?.status === 500) return 'Server error, please try again later.';
  if (answer) return refusalText(failure) || 'Something went wrong';
  if (isAxiosError(failure)) return 'No response from server, please check your connection.';
  return 'An unexpected error occurred.';
}
