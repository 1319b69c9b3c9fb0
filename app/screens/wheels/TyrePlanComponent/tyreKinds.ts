import type { TyreReading, TyreValues } from '@/records/wheels';
import { removeLeadingZeros, toDecimalText } from '@/utils/texts';

export type ReadingName = keyof Omit<TyreValues, 'age'>;

export type TyreKind = {
  /** Where the form calls a field otherwise than usual. */
  names: Partial<Record<ReadingName, string>>;
  depthHint: string;
  /** The age stands before the depth, and is asked for only once the driver says that it can be read. */
  isAgeOnRequest: boolean;
  /** What is kept of a typed text. */
  clean: (text: string, name: ReadingName) => string;
  refusesDepthAtOnce: boolean;
  /** What else the answer to "Has the tyre been changed?" changes. */
  onChanged: (isChanged: boolean, last: TyreValues) => Partial<TyreReading>;
  /** Said of an age that can't be. */
  refusedAge: { title: string; text: string };
};

const decimals: ReadingName[] = ['thread_depth', 'pressure'];
const asTyped: TyreKind['clean'] = (text, name) => (decimals.includes(name) ? toDecimalText(text) : text);

/** The form of a single tyre, and that of each of two twins. */
export const tyreKinds: Record<'single' | 'twin', TyreKind> = {
  single: {
    names: { thread_depth: 'Tread Depth', pressure: 'Pressure' },
    depthHint: 'Your tyre depth is currently at ',
    isAgeOnRequest: false,
    clean: (text, name) => {
      const kept = asTyped(text, name).trim();
      return name === 'speed_rating' ? kept : removeLeadingZeros(kept);
    },
    refusesDepthAtOnce: false,
    onChanged: (isChanged, { thread_depth = '', age = '' }) =>
      isChanged ? { thread_depth: '', age: '' } : { thread_depth, age },
    refusedAge: {
      title: 'Invalid Tyre Age',
      text: 'Week / Year value cannot be greater than the current ISO week / year.',
    },
  },
  twin: {
    names: {},
    depthHint: 'Your last thread depth value is ',
    isAgeOnRequest: true,
    clean: asTyped,
    refusesDepthAtOnce: true,
    onChanged: () => ({}),
    refusedAge: {
      title: 'Invalid Week',
      text: 'Week value cannot be greater than the current ISO week or be invalid.',
    },
  },
};
