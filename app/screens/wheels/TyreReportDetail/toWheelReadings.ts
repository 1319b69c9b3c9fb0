import type { TyreReportLine, TyreValues, WheelReading } from '@/records/wheels';

import { buildPositions } from '../wheelReadings';

type SavedTyre = TyreValues & { is_tyre_changed?: number | string };

const toTyre = (id: number, saved: SavedTyre = {}) => ({
  ...saved,
  id,
  tyre_changed: Boolean(saved.is_tyre_changed) && String(saved.is_tyre_changed) !== '0',
});

/** Turns the lines of a saved tyre report back into readings. Lines of an unknown type are left out. */
export function toWheelReadings(lines: readonly TyreReportLine[] = []): WheelReading[] {
  const positions = buildPositions(
    lines.map(({ id, wheel_plan_setup }) => ({ image: '', ...wheel_plan_setup, id: Number(id) })),
  );
  return lines.flatMap((line, index): WheelReading[] => {
    const position = positions[index];
    const tyreOf = (place: string) =>
      toTyre(
        position.id,
        line.multiTyreData?.find(({ type }) => type === place),
      );
    if (line.type === 'single') return [{ ...position, ...toTyre(position.id, line) }];
    if (line.type !== 'inner') return [];
    return [{ ...position, innerWheel: tyreOf('inner'), outerWheel: tyreOf('outer') }];
  });
}
