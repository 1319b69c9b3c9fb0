import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PagedList } from '@/components/lists/PagedList';
import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { useOnReturn } from '@/hooks/useOnReturn';
import { usePagedList } from '@/hooks/usePagedList';
import { navigate, screens } from '@/navigation';
import type { InductionPack } from '@/records/induction';
import { inductionService } from '@/services/inductionService';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, fonts, heightRatio, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { isMandatory } from '../packKinds';
import { InductionFromListItem, MandatoryMark } from './InductionFromListItem';

const renderPack = (pack: InductionPack) => <InductionFromListItem pack={pack} />;

async function loadPacks() {
  const packs = await inductionService.getAllInductionFormsListing();
  if (!Array.isArray(packs)) return {};
  return { rows: [...packs.filter(isMandatory), ...packs.filter(pack => !isMandatory(pack))] };
}

/** The packs that a driver has to read, fill in and sign. Mandatory ones come first. */
export function InductionFormListingScreen() {
  const packs = usePagedList<InductionPack>({ load: loadPacks });
  useOnReturn(packs.renew);

  const isFocused = useIsFocused();
  const isElsewhereAtHome = useAppSelector(activeRole) !== UserRole.Driver;
  useEffect(() => {
    if (isFocused && isElsewhereAtHome) navigate(screens.loader);
  }, [isFocused, isElsewhereAtHome]);

  return (
    <HeaderWithTitleLayout title="Induction Forms">
      {packs.rows.some(pack => isMandatory(pack) && !pack.is_signed) && (
        <View style={styles.banner}>
          <ThemedText color={colors.errorRed} fontFamily={fonts.ltHeavy} style={styles.warning}>
            Please sign all mandatory induction forms
          </ThemedText>
          <MandatoryMark />
        </View>
      )}
      <PagedList list={packs} renderRow={renderPack} />
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthRatio(2),
    paddingVertical: heightRatio(1.2),
    paddingHorizontal: widthRatio(4),
    backgroundColor: hexToRgba(colors.errorRed, 0.1),
  },
  warning: { flexShrink: 1 },
});
