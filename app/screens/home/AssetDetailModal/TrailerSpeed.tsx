import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, gap, spacing, widthRatio } from '@/theme';

import { positionEvent, useLivePositions } from '../useLivePositions';

type Props = {
  vehicleNumber: string;
  /** The last known speed, in miles an hour. */
  vehicleSpeed: number;
  odometer_reading: string;
};

const kilometresPerMile = 1.609344;

/** The speed of a vehicle, updated by its tracker. */
export function TrailerSpeed({ vehicleNumber, vehicleSpeed, odometer_reading }: Props) {
  const [live, setLive] = useState<{ speed: number; odometer?: string }>();

  useLivePositions(`${positionEvent}-${vehicleNumber}`, ({ restricted, speed, tacho_odometer_value }) => {
    if (String(restricted) !== '0') return;
    setLive({
      speed: (Number(speed) || 0) / kilometresPerMile,
      odometer: tacho_odometer_value ? `${tacho_odometer_value}km` : undefined,
    });
  });

  return (
    <View style={styles.row}>
      <RatioImage source={images.dashboard.trailer} resizeMode="contain" style={styles.picture} />
      <Reading label="Reg No" value={vehicleNumber} />
      <Reading label="Odometer" value={live?.odometer ?? odometer_reading} />
      <Reading label="Speed" value={String(Math.trunc(live?.speed ?? vehicleSpeed))} unit="mph" />
    </View>
  );
}

const Reading = ({ label, value, unit }: { label: string; value: string; unit?: string }) => (
  <View style={styles.reading}>
    <ThemedText color={colors.textGrey} fontSize="label">
      {label}
    </ThemedText>
    <ThemedText color={colors.primary} fontFamily={fonts.ltbold} fontSize="lead" numberOfLines={1}>
      {value}
      {unit && <ThemedText color={colors.primary} fontSize="label">{` ${unit}`}</ThemedText>}
    </ThemedText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: gap.words,
    paddingHorizontal: widthRatio(5),
    paddingBottom: spacing(4),
  },
  picture: { width: widthRatio(15), height: widthRatio(8) },
  reading: { flexShrink: 1, gap: 2 },
});
