import { Platform } from 'react-native';

const closingMs = 600;

/** An iPhone doesn't open what the caller shows next while a picker is closing. */
export const pickerIsGone = async () =>
  Platform.OS === 'ios' && new Promise(resolve => setTimeout(resolve, closingMs));
