import { Platform } from 'react-native';

const closingMs = 600;

/** Settles once the system's picker has closed: until then an iPhone opens no other window. */
export const pickerIsGone = async () =>
  Platform.OS === 'ios' && new Promise(resolve => setTimeout(resolve, closingMs));
