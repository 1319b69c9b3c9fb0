import { Platform } from 'react-native';

const iosFamilies = {
  ltpro: 'AvenirLTPro-Heavy',
  ltbold: 'AvenirLTPro-Black',
  ltlight: 'AvenirLTPro-Light',
  ltmedium: 'AvenirLTPro-Medium',
  ltAvenior: 'AvenirLTPro-Book',
  ltHeavy: 'AvenirLTPro-Heavy',
  poppins: undefined,
};

const androidFamilies: Record<keyof typeof iosFamilies, string> = {
  ltpro: 'AvenirLTProHeavy',
  ltbold: 'AvenirLTProBlack',
  ltlight: 'AvenirLTProLight',
  ltmedium: 'AvenirLTProMedium',
  ltAvenior: 'AvenirLTProBook',
  ltHeavy: 'AvenirLTProHeavy',
  poppins: 'Poppins-Black.ttf',
};

/** Family names by weight. The files behind them are loaded by `fontFiles`. */
export const fonts: Record<keyof typeof iosFamilies, string | undefined> =
  Platform.OS === 'android' ? androidFamilies : iosFamilies;
