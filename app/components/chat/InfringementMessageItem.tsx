import { format, isValid } from 'date-fns';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppImage } from '@/components/media/AppImage';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { ImageViewerModal } from '@/components/media/ImageViewerModal';
import type { ReportComment } from '@/records/reportComment';
import { colors, radius, spacing, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';
import { readUtcDate } from '@/utils/dates';

type Props = {
  item: ReportComment;
  /** The signed-in user's own message. */
  isMeRightSide: boolean;
};

const sides = {
  mine: { color: colors.primary, alignSelf: 'flex-end' },
  theirs: { color: colors.primaryGreen, alignSelf: 'flex-start' },
} as const;

/** One message of a report's chat. */
export function InfringementMessageItem({ item, isMeRightSide }: Props) {
  const { color, alignSelf } = sides[isMeRightSide ? 'mine' : 'theirs'];
  const [openImage, setOpenImage] = useState<string>();
  const [isViewerVisible, setIsViewerVisible] = useState(false);
  const writtenAt = readUtcDate(item.created_at);
  const written = (pattern: string) => (writtenAt && isValid(writtenAt) ? format(writtenAt, pattern) : '');

  const show = (address: string) => {
    setOpenImage(address);
    setIsViewerVisible(true);
  };

  return (
    <View style={[styles.message, { alignSelf }]}>
      {!isMeRightSide && (
        <ThemedText fontSize="tiny" color={colors.textGrey}>
          {item.user?.full_name}
        </ThemedText>
      )}
      <View style={[styles.bubble, { backgroundColor: hexToRgba(color, 0.1) }]}>
        {item.images?.length ? (
          <View style={styles.images}>
            {item.images.map(({ image_url }, index) => (
              <Touchable key={index} accessibilityLabel="Show picture" onPress={() => show(image_url)}>
                <AppImage source={{ uri: image_url }} w={19} h={19} style={styles.image} />
              </Touchable>
            ))}
          </View>
        ) : null}
        <ThemedText selectable fontSize="body" color={color}>
          {item.comment}
        </ThemedText>
        <View style={styles.foot}>
          <ThemedText fontSize="tiny" color={colors.textGrey}>
            {written('d-LLL-y')}
          </ThemedText>
          <ThemedText fontSize="tiny" color={colors.textGrey}>
            {written('h:mma')}
          </ThemedText>
        </View>
      </View>
      {openImage !== undefined && (
        <ImageViewerModal isVisible={isViewerVisible} setIsVisible={setIsViewerVisible} image={openImage} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { width: widthRatio(75), marginBottom: spacing(2) },
  bubble: { padding: spacing(3), borderRadius: radius.field },
  images: { flexDirection: 'row', flexWrap: 'wrap' },
  image: {
    marginRight: widthRatio(3),
    marginBottom: widthRatio(3),
    borderWidth: 1,
    borderColor: hexToRgba(colors.borderGrey, 0.5),
    borderRadius: radius.card,
  },
  foot: { flexDirection: 'row', justifyContent: 'space-between', marginTop: spacing(2) },
});
