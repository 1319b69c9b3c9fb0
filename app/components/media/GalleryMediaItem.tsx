import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, heightRatio, widthRatio } from '@/theme';

type Props = {
  /** Height of the tile, and its width unless that is given, in percent of the window's width. */
  itemSize?: number;
  width?: number;
  icon?: 'image' | 'play' | (string & {});
  /** Margins in percent of the window. */
  mt?: number;
  mb?: number;
  ml?: number;
  onPress?: () => void;
};

/** A dark tile that opens a picture or video. */
export const GalleryMediaItem = ({
  itemSize = 15,
  width = 0,
  icon = 'image',
  mt = 0,
  mb = 0,
  ml = 0,
  onPress,
}: Props) => (
  <Touchable
    accessibilityLabel={icon === 'play' ? 'Play video' : 'Show picture'}
    onPress={onPress}
    style={[
      styles.tile,
      {
        width: widthRatio(width || itemSize),
        height: widthRatio(itemSize),
        marginTop: heightRatio(mt),
        marginBottom: heightRatio(mb),
        marginLeft: widthRatio(ml),
      },
    ]}
  >
    <LinearGradient
      colors={[colors.primaryRGBA, 'rgba(0,0,0,0.8)']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.shade}
    >
      <IconWidget name={icon} size={9} color={colors.white} />
    </LinearGradient>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', borderRadius: widthRatio(6), backgroundColor: colors.black },
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
