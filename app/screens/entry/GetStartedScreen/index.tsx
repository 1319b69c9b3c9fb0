import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { lang } from '@/assets/lang';
import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { navigate, screens } from '@/navigation';
import { useAppDispatch } from '@/store/hooks';
import { setIsFirstLoad } from '@/store/slices/appSlice';
import { colors, fonts, heightRatio, widthRatio } from '@/theme';

const { bottomText1, bottomText2 } = lang.pages.getStarted;

/** Greets a new user. Shown once after the installation. */
export function GetStartedScreen() {
  const dispatch = useAppDispatch();
  const start = () => {
    navigate(screens.auth.login);
    dispatch(setIsFirstLoad(true));
  };

  return (
    <View style={styles.page}>
      <Image source={images.getStartedIcon} style={styles.picture} resizeMode="cover" />
      <View style={styles.panel}>
        <ThemedText fontFamily={fonts.ltbold} fontSize={38} color={colors.white}>
          {bottomText1}
        </ThemedText>
        <ThemedText fontSize="lead" color={colors.white} textAlign="center">
          {bottomText2}
        </ThemedText>
        <ButtonWidget
          w={60}
          bg={colors.white}
          color={colors.primary}
          fontSize="lead"
          fontFamily={fonts.ltHeavy}
          onPress={start}
        >
          Get Started
        </ButtonWidget>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  picture: { width: '100%', height: heightRatio(57) },
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginTop: -widthRatio(10),
    paddingBottom: heightRatio(2),
    borderTopLeftRadius: widthRatio(10),
    borderTopRightRadius: widthRatio(10),
    backgroundColor: colors.primary,
  },
});
