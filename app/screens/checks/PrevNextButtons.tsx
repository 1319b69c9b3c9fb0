import { StyleSheet, View } from 'react-native';

import { BackChevronIcon, ChevronRightIcon } from '@/components/icons';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { PressCover } from '@/platform/PressCover';
import { colors, fonts, heightRatio, widthRatio } from '@/theme';

type Props = {
  onPressPrev: () => void;
  onPressNext: () => void;
  prevButtonText?: string;
  nextButtonText?: string;
  isPrevDisabled?: boolean;
  isNextDisabled?: boolean;
  marginTop?: number;
  /** Percent of the window's height. */
  marginBottom?: number;
};

const shared = { width: 42, height: 8, fontFamily: fonts.ltbold };

/** The bar at the foot of a step, with a button back and one on. */
export const PrevNextButtons = ({
  onPressPrev,
  onPressNext,
  prevButtonText = 'Prev step',
  nextButtonText = 'Next step',
  isPrevDisabled,
  isNextDisabled,
  marginTop,
  marginBottom = 0,
}: Props) => (
  <View style={[styles.bar, { marginTop, marginBottom: heightRatio(marginBottom) }]}>
    <BaseImageButton
      {...shared}
      text={prevButtonText}
      backgroundColor={colors.lightGrey}
      color={colors.black}
      leftImage={<BackChevronIcon width={4} height={4} />}
      isDisabled={isPrevDisabled}
      onPress={onPressPrev}
    />
    <BaseImageButton
      {...shared}
      text={nextButtonText}
      rightImage={<ChevronRightIcon width={4} height={4} />}
      isDisabled={isNextDisabled}
      onPress={onPressNext}
    />
    {/* The next step has its buttons at the same place. */}
    <PressCover />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    paddingHorizontal: widthRatio(5),
  },
});
