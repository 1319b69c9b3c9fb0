import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton } from '@/components/buttons/BaseButton';
import { ModalSliderLayout } from '@/components/dialogs/ModalSliderLayout';
import { CardHeading } from '@/components/text/CardHeading';
import { colors, gap, heightRatio, radius, widthRatio } from '@/theme';

import { VehicleTags } from '../VehicleTags';

type Props = ComponentProps<typeof VehicleTags> & { isOpen: boolean; close: () => void };

const title = 'Select and remove vehicles';

/** A sheet to choose the vehicles of a schedule. */
export const VehicleSheet = ({ isOpen, close, ...tags }: Props) => (
  <ModalSliderLayout isVisible={isOpen} setIsVisible={close} closesOutside label={title}>
    <View style={styles.sheet}>
      <CardHeading>{title}</CardHeading>
      <VehicleTags {...tags} />
      <BaseButton title="Done" isDisabled={tags.vehicles.isLoading} onPress={close} />
    </View>
  </ModalSliderLayout>
);

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: gap.blocks,
    width: widthRatio(100),
    height: heightRatio(80),
    paddingVertical: widthRatio(5),
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
  },
});
