import type { TyreReading, WheelReading } from '@/records/wheels';

import type { Notice } from '../notices';
import { buildPositions } from '../wheelReadings';
import { checkSingleTyre, checkTwinTyres, endEntry, wantedTyres } from './tyreRules';

const today = new Date(2025, 2, 5);
const setup = (kinds: string) =>
  [...kinds].map((kind, i) => ({ id: 11 + i, image: `${kind === 's' ? 'single' : 'double'}.png` }));
const [left, right] = buildPositions(setup('ss'));
const [before, twins] = buildPositions(setup('dd'));

/** "stops: Thread depth…", enough to tell the messages apart. */
const brief = (notices: Notice[]) => notices.map(({ kind, text }) => `${kind}: ${text}`);

const close = 'warns: Your tyre is getting close to legal limit, Please consider changing the tyre';
const below = 'warns: Your tyre is below the legal limit. Please replace the tyre.';
const required = 'stops: Thread depth field is required';
const tooDeep = 'stops: Thread depth value should be less then 100';
const grown = "stops: Ensure that the thread depth remains lower than the previous thread's depth.";
const format = expect.stringMatching(/^stops: Please enter your age in the format WWYY/);
const old = 'popup: Your tyre is a decade old, consider replacing it for safety.';

test.each<[string, TyreReading, TyreReading, unknown[]]>([
  ['an ordinary tyre', { thread_depth: '8', age: '1023' }, { thread_depth: '9' }, []],
  ['no depth', { thread_depth: '', age: '1015' }, {}, [required]],
  ['100 mm', { thread_depth: '100' }, {}, []],
  ['more than 100 mm', { thread_depth: '100.5' }, {}, [tooDeep]],
  ['the last depth', { thread_depth: '9' }, { thread_depth: '9' }, []],
  ['more than the last depth', { thread_depth: '10' }, { thread_depth: '9' }, [grown]],
  ['more, on a changed tyre', { thread_depth: '10', tyre_changed: true }, { thread_depth: '9' }, []],
  ['3 mm', { thread_depth: '3' }, {}, []],
  ['less than 3 mm', { thread_depth: '2.9' }, {}, [close]],
  ['1 mm', { thread_depth: '1' }, {}, []],
  ['less than 1 mm', { thread_depth: '0.8' }, {}, [below]],
  ['0 mm', { thread_depth: '0' }, {}, [below]],
  ['a point alone', { thread_depth: '.' }, {}, [required]],
  ['half an age', { thread_depth: '2', age: '12' }, {}, [close, format]],
  ['half an age that can’t be read', { thread_depth: '8', age: '12', is_tyre_visible: false }, {}, []],
  ['a decade', { thread_depth: '8', age: '1015' }, {}, [old]],
])('a single tyre with %s', (_, tyre, last, expected) => {
  expect(brief(checkSingleTyre(endEntry(tyre), last, { stored: left }, today))).toEqual(expected);
});

test('a right tyre is compared with the left one by what was stored before', () => {
  const difference = (stored: WheelReading, neighbour: WheelReading) =>
    checkSingleTyre({ thread_depth: '5' }, {}, { stored, before: neighbour }).length;
  const deep = (position: WheelReading) => ({ ...position, thread_depth: '12' });
  const worn = (position: WheelReading) => ({ ...position, thread_depth: '5' });
  expect(difference(deep(right), worn(left))).toBe(1);
  expect(difference(right, worn(left))).toBe(0);
  expect(difference(worn(right), deep(left))).toBe(0);
  expect(difference(deep(left), worn(right))).toBe(0);
});

const twinClose = 'warns: Your tyre is getting close to the legal limit. Please consider changing the tyre.';
const twinGrown = (name: string, depth: number) =>
  `stops: Ensure that the thread depth in ${name} wheel remains lower than the previous depth of ${depth}mm.`;
const twinEmpty = 'stops: Invalid thread depth value or empty value inside Inner Wheel';
const twinFormat = expect.stringMatching(/^stops: Please enter the tyre age in the format WWYY/);
const twinOld = 'warns: Your tyre is a decade old, consider replacing it for safety.';

test.each<[string, TyreReading, TyreReading, unknown[]]>([
  ['no depth at all', { age: '1023' }, { thread_depth: '' }, [twinEmpty]],
  ['only the outer depth', {}, { thread_depth: '0' }, [below]],
  ['a worn inner tyre', { thread_depth: '2' }, { thread_depth: '5' }, [twinClose]],
  ['a bald outer tyre beside a good one', { thread_depth: '8' }, { thread_depth: '0.5' }, [below]],
  ['a worn tyre beside a bald one', { thread_depth: '2' }, { thread_depth: '0' }, [twinClose, below]],
  ['more inner depth than last time', { thread_depth: '10' }, {}, [twinGrown('Inner', 9)]],
  ['more, on a changed tyre', { thread_depth: '10', tyre_changed: true }, {}, []],
  ['more outer depth than last time', { thread_depth: '9' }, { thread_depth: '7' }, [twinGrown('Outer', 5)]],
  ['an age still to be read', { thread_depth: '9', is_tyre_visible: true }, {}, [twinFormat]],
  ['an old outer tyre', { thread_depth: '9' }, { is_tyre_visible: true, age: '1015' }, [twinOld]],
])('twin tyres with %s', (_, inner, outer, expected) => {
  const last = { inner: { thread_depth: '9' }, outer: { thread_depth: '05' } };
  expect(brief(checkTwinTyres({ inner, outer }, last, { stored: twins, before }, today))).toEqual(expected);
});

test('twins are compared with those before them, each with its own kind', () => {
  const read = (position: WheelReading, inner: string, outer: string) => ({
    ...position,
    innerWheel: { id: 1, thread_depth: inner },
    outerWheel: { id: 1, thread_depth: outer },
  });
  const entered = { inner: { thread_depth: '9' }, outer: { thread_depth: '9' } };
  const last = { inner: {}, outer: {} };
  const said = (stored: WheelReading) =>
    brief(checkTwinTyres(entered, last, { stored, before: read(before, '12', '8') }));
  expect(said(read(twins, '5', '9'))).toEqual([
    'warns: Inner Wheel thread depth difference high - please drive carefully.',
  ]);
  expect(said(twins)).toEqual([]);
});

describe('the first axle', () => {
  const full = { thread_depth: '8', age: '1023' };
  const noAge = { thread_depth: '8' };
  const hidden = { thread_depth: '8', age: '', is_tyre_visible: false };
  const visible = { thread_depth: '8', age: '', is_tyre_visible: true };

  test.each<[string, string, TyreReading[], boolean]>([
    ['two single tyres', 'ss', [full, full], true],
    ['one without a reading', 'ss', [full, {}], false],
    ['one without its age', 'ss', [full, noAge], false],
    ['ages that can’t be read', 'ss', [hidden, hidden], true],
    ['four twin tyres', 'dd', [full, noAge, hidden, full], true],
    ['a twin tyre without its visible age', 'dd', [full, full, full, visible], false],
    ['a twin tyre without a reading', 'dd', [full, full, full, {}], false],
    ['a single tyre beside twins', 'sd', [{}, {}, {}], true],
  ])('with %s', (_, kinds, tyres, isRead) => {
    const rest = [...tyres];
    const readings = buildPositions(setup(kinds)).map(position =>
      position.image?.includes('double')
        ? {
            ...position,
            innerWheel: { ...position.innerWheel, ...rest.shift() },
            outerWheel: { ...position.outerWheel, ...rest.shift() },
          }
        : { ...position, ...rest.shift() },
    );
    expect(wantedTyres([...readings, ...buildPositions(setup('ss'))]).length === 0).toBe(isRead);
  });
});
