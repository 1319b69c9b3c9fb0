import { Platform } from 'react-native';

/** For movements of place, size and opacity: phones run them beside the app's own work, browsers can't. */
export const useNativeDriver = Platform.OS !== 'web';
