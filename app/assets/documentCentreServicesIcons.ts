/** The picture of each document type of the document centres, to be tinted. */
export const documentCentreServicesIcons = {
  PMI: require('./icons/documentCentreServices/pmi.png'),
  MOT: require('./icons/documentCentreServices/mot.png'),
  SERVICE: require('./icons/documentCentreServices/service.png'),
  BRAKETEST: require('./icons/documentCentreServices/brake-test.png'),
  TAX: require('./icons/documentCentreServices/tax.png'),
  ANTIFREEZE: require('./icons/documentCentreServices/anti-freeze.png'),
  INSURANCE: require('./icons/documentCentreServices/insurance.png'),
  DVS: require('./icons/documentCentreServices/dvs.png'),
  TACHO2: require('./icons/documentCentreServices/tacho-2-year.png'),
  MIXER: require('./icons/documentCentreServices/mixer.png'),
} as const;
