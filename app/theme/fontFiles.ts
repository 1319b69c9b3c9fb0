import { fonts } from './fonts';

/**
 * The brand's typeface is licensed per app and isn't part of the project: Nunito Sans stands in under its names. To use
 * the real files, put them here.
 */
const files = {
  ltbold: require('@expo-google-fonts/nunito-sans/900Black/NunitoSans_900Black.ttf'),
  ltHeavy: require('@expo-google-fonts/nunito-sans/800ExtraBold/NunitoSans_800ExtraBold.ttf'),
  ltmedium: require('@expo-google-fonts/nunito-sans/600SemiBold/NunitoSans_600SemiBold.ttf'),
  ltAvenior: require('@expo-google-fonts/nunito-sans/400Regular/NunitoSans_400Regular.ttf'),
  ltlight: require('@expo-google-fonts/nunito-sans/300Light/NunitoSans_300Light.ttf'),
  poppins: require('@expo-google-fonts/poppins/900Black/Poppins_900Black.ttf'),
} as const;

export const fontFiles: Record<string, number> = Object.fromEntries(
  Object.entries(files).flatMap(([name, file]) => {
    const family = fonts[name as keyof typeof files];
    return family ? [[family, file]] : [];
  }),
);
