/** See `metro.config.js`: React Navigation takes this one export instead of the toolkit's whole index. */
export { InteractionManager } from 'react-native';
