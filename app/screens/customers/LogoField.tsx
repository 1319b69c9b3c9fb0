import { StyleSheet, View } from 'react-native';

import { crossRoom, PhotoStrip } from '@/components/media/PhotoStrip';
import { PreviewImage } from '@/components/media/PreviewImage';
import { ThemedText } from '@/components/text/ThemedText';
import type { HeldPhoto, Photos } from '@/components/media/usePhotos';
import { gap, widthRatio } from '@/theme';
import type { FormParts } from '@/utils/formParts';

type Props = {
  label: string;
  /** From `useLogo`. */
  logo: Photos;
  /** Address of the logo on record. */
  stored?: string | null;
};

/** The field for a company's logo. A new one replaces the one on record. */
export const LogoField = ({ label, logo, stored }: Props) => (
  <View style={styles.field}>
    <ThemedText>{label}</ThemedText>
    <View style={styles.logos}>
      {stored && logo.photos.length === 0 ? (
        <View style={styles.stored}>
          <PreviewImage uri={stored} label="Logo" width={side} height={side} resizeMode="contain" />
        </View>
      ) : null}
      <PhotoStrip {...logo} />
    </View>
  </View>
);

export const logoParts = (photos: HeldPhoto[]): FormParts =>
  photos.map(({ uri }, i) => ['image', { uri, name: `clientImage${i}.jpg`, type: 'image/jpeg' }]);

const side = widthRatio(17);

const styles = StyleSheet.create({
  field: { width: widthRatio(90), gap: gap.lines },
  logos: { flexDirection: 'row', gap: widthRatio(4) },
  // Level with the tile for a new one.
  stored: { paddingTop: crossRoom },
});
