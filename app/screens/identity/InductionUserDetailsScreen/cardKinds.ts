import type { DriverProfile } from '@/records/account';

import type { CardKind } from '../cardReading/determineDocumentType';

type CardTexts = {
  title: string;
  numberLabel: string;
  missingPhotos: string;
  missingDetails: string;
  /** The fields of the driver's record that hold this card. */
  stored: Record<'photo' | 'number' | 'expiry', keyof Omit<DriverProfile, 'id' | 'client'>>;
};

/** The texts and fields of the three cards, in the order of the screen. */
export const cardKinds: Record<CardKind, CardTexts> = {
  dl: {
    title: 'Driving Licence Card',
    numberLabel: 'Licence Number: ',
    missingPhotos: 'Please add your driving licence front & back image',
    missingDetails: 'Your license card number or expiry date is missing.',
    stored: {
      photo: 'driving_license_image_url',
      number: 'driver_license_number',
      expiry: 'driving_license_expiry',
    },
  },
  tc: {
    title: 'Driver Tacho Card',
    numberLabel: 'Tacho Card No: ',
    missingPhotos: 'Please add your tacho card front & back image',
    missingDetails: 'Your tacho card number or expiry date is missing.',
    stored: { photo: 'tacho_card_image_url', number: 'driver_card_number', expiry: 'tacho_expiry' },
  },
  cpc: {
    title: 'CPC (Qualification Card)',
    numberLabel: 'CPC Card No: ',
    missingPhotos: 'Please add your CPC card front & back image',
    missingDetails: 'Your CPC card number or expiry date is missing.',
    stored: { photo: 'cpc_card_image_url', number: 'dqc_number', expiry: 'dqc_expiry' },
  },
};
