import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { IconWidget } from '@/components/icons/IconWidget';
import { RatioImage } from '@/components/media/RatioImage';
import { Touchable } from '@/components/buttons/Touchable';
import type { TyrePlace } from '@/services/driverChecksService';
import { colors, gap, spacing, widthRatio } from '@/theme';
import type { WheelReading } from '@/records/wheels';

import { labelsOf, TyreLabels, type LabelField, type LabelledTyre, type WheelSide } from './TyreLabels';
import { isTwin } from './wheelReadings';

/** The texts at one tyre: `above` it, and `beside` it, over the axle. */
export type TyreNotes = {
  item: LabelledTyre;
  above: readonly LabelField[];
  beside?: readonly LabelField[];
};

type Props<Position extends WheelReading> = {
  positions: readonly Position[];
  /** Whether the tyre was read and is drawn black. Others are grey. */
  isBlack: (position: Position, place: TyrePlace) => boolean;
  labels: (position: Position, place: TyrePlace) => TyreNotes | undefined;
  /** Whether the tyre gets a plus, because it has to be read; by default all grey ones do. */
  isDue?: (position: Position, place: TyrePlace) => boolean;
  /** Without it, the plan can only be looked at. */
  onPress?: (position: Position) => void;
};

/** In percent of the window's width, which keeps the drawing's proportions. */
const tyreWidth = 9;
const tyreHeight = (tyreWidth * 252) / 96;
const outerWidth = 15.5;
const barWidth = 90 - 2 * (outerWidth + tyreWidth);
const barHeight = (barWidth * 126) / 468;

/** A wheel plan seen from above, with the first axle on top. Each half of an axle is one button. */
export function AxleGrid<Position extends WheelReading>({ positions, ...plan }: Props<Position>) {
  const lefts = positions.filter((_, index) => index % 2 === 0);
  return (
    <View style={styles.plan}>
      {lefts.map((left, axle) => (
        <View key={left.id} style={styles.axle}>
          <View style={styles.bar}>
            <RatioImage source={images.vehicleTyre.angleTyre} w={barWidth} h={barHeight} />
          </View>
          <Wheel {...plan} axle={axle} side="left" position={left} />
          <Wheel {...plan} axle={axle} side="right" position={positions[2 * axle + 1]} />
        </View>
      ))}
    </View>
  );
}

type WheelProps<Position extends WheelReading> = Omit<Props<Position>, 'positions'> & {
  axle: number;
  side: WheelSide;
  /** Absent if the plan ends with half an axle. */
  position?: Position;
};

function Wheel<Position extends WheelReading>({ axle, side, position, ...plan }: WheelProps<Position>) {
  const { isBlack, labels, isDue, onPress } = plan;
  const places: TyrePlace[] = isTwin(position) ? ['outer', 'inner'] : ['single'];
  const tyres = places.map(place => {
    const isRead = Boolean(position && isBlack(position, place));
    return {
      place,
      isRead,
      isToRead: Boolean(position && onPress && (isDue ? isDue(position, place) : !isRead)),
      notes: position && labels(position, place),
    };
  });

  const content = tyres.map(({ place, isRead, isToRead, notes }) => (
    <View
      key={place}
      style={[place === 'outer' ? styles.outer : styles.inner, place === 'single' && styles[side]]}
    >
      {notes && (
        <TyreLabels
          item={notes.item}
          fields={notes.above}
          side={side}
          // Coloured, since the texts of outer and inner tyre would otherwise run into each other.
          color={place === 'outer' ? colors.primary : undefined}
        />
      )}
      <View style={[styles.row, (place === 'outer') !== (side === 'right') && styles.mirrored]}>
        <View style={styles.tyre}>
          <RatioImage
            source={isRead ? images.vehicleTyre.blackTyre : images.vehicleTyre.greyTyre}
            w={tyreWidth}
            h={tyreHeight}
          />
          {isToRead && (
            <View style={styles.toRead}>
              <IconWidget name="plus" size={3.5} />
            </View>
          )}
        </View>
        {notes?.beside && (
          <View style={styles.beside}>
            <TyreLabels item={notes.item} fields={notes.beside} side={side} />
          </View>
        )}
      </View>
    </View>
  ));

  const look = [styles.wheel, side === 'right' && styles.mirrored];
  if (!position || !onPress) return <View style={look}>{content}</View>;

  const said = tyres.flatMap(({ notes }) =>
    notes
      ? labelsOf(notes.item, [...notes.above, ...(notes.beside ?? [])]).map(({ name, text }) => name + text)
      : [],
  );
  if (!said.length && tyres.some(({ isToRead }) => isToRead)) said.push('not read yet');
  return (
    <Touchable
      accessibilityLabel={[`Axle ${axle + 1}, ${side} wheel`, ...said].join(', ')}
      onPress={() => onPress(position)}
      style={look}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  plan: { width: widthRatio(90), gap: gap.parts },
  // Keeps long texts of the two sides apart.
  axle: { flexDirection: 'row', columnGap: gap.words },
  bar: {
    position: 'absolute',
    bottom: widthRatio((tyreHeight - barHeight) / 2),
    left: widthRatio(outerWidth + tyreWidth),
  },
  wheel: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', minHeight: widthRatio(tyreHeight + 12) },
  row: { flexDirection: 'row', columnGap: gap.lines },
  mirrored: { flexDirection: 'row-reverse' },
  outer: { width: widthRatio(outerWidth) },
  inner: { flex: 1 },
  // Single tyres stand in line with the inner ones of twins.
  left: { marginLeft: widthRatio(outerWidth) },
  right: { marginRight: widthRatio(outerWidth) },
  beside: { flex: 1, marginTop: -spacing(1) },
  tyre: { alignItems: 'center', justifyContent: 'center' },
  toRead: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: widthRatio(7),
    height: widthRatio(7),
    borderRadius: widthRatio(3.5),
    backgroundColor: colors.white,
  },
});
