import { ScrollView, StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import type { screens, ScreenProps } from '@/navigation';
import { heightRatio } from '@/theme';

import { DueBoxes, shownDay, VehicleTable } from '../MotReport';

/** The result of an earlier look-up. */
export function MotSingleReportScreen({ route }: ScreenProps<typeof screens.mot.motSingleReport>) {
  const { item } = route.params;
  const motDue = item.mot_date ? shownDay(item.mot_date, 'yyyy-MM-dd') : (item.motStatus ?? '');
  return (
    <HeaderWithTitleLayout title={`MOT & TAX (${item.registrationNumber ?? ''})`}>
      <View style={styles.boxes}>
        <DueBoxes look="saved" vehicle={item} motDue={motDue} />
      </View>
      <ScrollView contentContainerStyle={styles.table}>
        <VehicleTable look="saved" vehicle={item} />
      </ScrollView>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  boxes: { alignItems: 'center', paddingVertical: heightRatio(2) },
  table: { alignItems: 'center', paddingBottom: heightRatio(3) },
});
