import { fontFiles } from '@/theme/fontFiles';
import { quietly } from '@/utils/quietly';

import { loadFonts } from './loadFonts';

/** Settles once the fonts are there. Where they can't be had, the system's own stand in. */
export const fontsSettled = quietly(loadFonts(fontFiles), 'The fonts could not be loaded.');
