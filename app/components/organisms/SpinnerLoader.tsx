import { ActivityIndicator, Text } from 'react-native';

import { colors, globalStyles } from '@/theme';

import { ModalFrame } from './ModalFrame';

/** Covers the whole screen while it works. */
export const SpinnerLoader = ({ isLoader = false }: { isLoader?: boolean }) => (
  <ModalFrame isVisible={isLoader} veil={colors.blackOpacity} label="Please wait...">
    <ActivityIndicator size="large" color={colors.white} />
    <Text style={globalStyles.spinnerTextStyle}>Please wait...</Text>
  </ModalFrame>
);
