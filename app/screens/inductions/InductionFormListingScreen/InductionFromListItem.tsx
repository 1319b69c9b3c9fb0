import { Image, StyleSheet, View } from 'react-native';

import { sidebarIcons } from '@/assets/sidebarIcons';
import { Touchable } from '@/components/buttons/Touchable';
import { DocumentIcon } from '@/components/icons';
import { TickCircleIcon } from '@/components/icons/answerIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { open } from '@/navigation';
import type { InductionPack } from '@/records/induction';
import { colors, fonts, gap, radius, shadows, spacing, widthRatio } from '@/theme';

import { isMandatory, wayTo } from '../packKinds';

export const MandatoryMark = () => (
  <Image source={sidebarIcons.mandatoryIconCircle} resizeMode="contain" alt="Mandatory" style={styles.mark} />
);

export function InductionFromListItem({ pack }: { pack: InductionPack }) {
  const way = wayTo(pack);
  const { title, authorized, is_signed } = pack;
  return (
    <Touchable
      isDisabled={!way}
      onPress={() => way && open(way)}
      style={[styles.row, !way && styles.withoutWay]}
    >
      <View style={styles.tile}>
        <DocumentIcon width={7} height={7} />
      </View>
      <View style={styles.texts}>
        <ThemedText color={colors.primary} fontFamily={fonts.ltHeavy} fontSize="lead">
          {title}
        </ThemedText>
        {authorized !== 'N/A' && (
          <ThemedText color={colors.textGrey} fontSize="small">
            Authorized: {authorized}
          </ThemedText>
        )}
      </View>
      {is_signed ? (
        <View accessible role="img" aria-label="Signed">
          <TickCircleIcon width={6} height={6} color={colors.primaryGreen} />
        </View>
      ) : (
        isMandatory(pack) && <MandatoryMark />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...shadows[2],
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
    width: widthRatio(92),
    minHeight: widthRatio(16),
    paddingRight: widthRatio(4),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  withoutWay: { opacity: 0.4 },
  tile: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    width: widthRatio(14),
    borderTopLeftRadius: radius.card,
    borderBottomLeftRadius: radius.card,
    backgroundColor: colors.lightGrey,
  },
  texts: { flex: 1, gap: 2, paddingVertical: spacing(3) },
  mark: { width: widthRatio(5), height: widthRatio(5) },
});
