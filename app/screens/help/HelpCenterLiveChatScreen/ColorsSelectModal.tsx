import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { colors, gap, radius, thumb, widthRatio } from '@/theme';

type Props = {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  colorsArray: string[];
  selectColor: (color: string) => void;
};

/** Colours to choose from. */
export const ColorsSelectModal = ({ isVisible, setVisible, colorsArray, selectColor }: Props) => (
  <ModalFrame
    isVisible={isVisible}
    setIsVisible={setVisible}
    veil={colors.blackOpacity}
    closesOutside
    label="Chat Theme"
  >
    <View style={styles.row}>
      {colorsArray.map((color, index) => (
        <Touchable
          key={index}
          accessibilityLabel={`Colour ${index + 1}`}
          onPress={() => {
            selectColor(color);
            setVisible(false);
          }}
          style={[styles.swatch, { backgroundColor: color }]}
        />
      ))}
    </View>
  </ModalFrame>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: gap.columns,
    padding: widthRatio(4),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  swatch: { width: thumb, height: thumb, borderRadius: thumb / 2 },
});
