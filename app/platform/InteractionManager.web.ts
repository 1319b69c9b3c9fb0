/** What the bundler gives to the navigation in the place of the toolkit's whole index. */
export { InteractionManager } from 'react-native';
