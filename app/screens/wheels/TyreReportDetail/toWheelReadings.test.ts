import type { TyreReportLine } from '@/records/wheels';

import { toWheelReadings } from './toWheelReadings';

const line = (type: string, values: Partial<TyreReportLine> = {}): TyreReportLine => ({
  id: 1,
  type,
  ...values,
});

test('twins get the values of their own tyres, and lines of another kind are left out', () => {
  const readings = toWheelReadings([
    line('single', { thread_depth: '8' }),
    line('outer', { id: 2, thread_depth: '7' }),
    line('inner', {
      id: '3',
      thread_depth: '5',
      wheel_plan_setup: { id: 13, image: 'double.png' },
      multiTyreData: [
        { type: 'outer', thread_depth: '6', is_tyre_changed: '1' },
        { type: 'inner', thread_depth: '9', is_tyre_changed: '0' },
      ],
    }),
  ]);
  expect(readings).toMatchObject([
    { id: 1, thread_depth: '8', position: 'left' },
    {
      id: 3,
      image: 'double.png',
      thread_depth: null,
      position: 'left',
      innerWheel: { id: 3, thread_depth: '9', tyre_changed: false },
      outerWheel: { id: 3, thread_depth: '6', tyre_changed: true },
    },
  ]);
});

test.each([
  ['1', true],
  ['0', false],
  ['', false],
  [undefined, false],
])('is_tyre_changed %p counts as changed: %s', (is_tyre_changed, tyre_changed) => {
  expect(toWheelReadings([line('single', { is_tyre_changed })])).toMatchObject([{ tyre_changed }]);
});
