import type { TyreReading, TyreValues } from '@/records/wheels';
import { removeLeadingZeros, toDecimalText } from '@/utils/texts';

export type ReadingName = keyof Omit<TyreValues, 'age'>;

export type TyreKind = {
  /** Names of fields that differ from the usual ones. */
  names: Partial<Record<ReadingName, string>>;
  depthHint: string;
  /** The age stands before the depth, and is only asked for if the driver says that it can be read. */
  isAgeOnRequest: boolean;
  /** Removes whatever can't be in this field while it is being typed. */
  clean: (text: string, name: ReadingName) => string;
  refusesDepthAtOnce: boolean;
  /** Further changes after an answer to "Has the tyre been changed?". */
  onChanged: (isChanged: boolean, last: TyreValues) => Partial<TyreReading>;
  /** The message about an impossible age. */
  refusedAge: { title: string; text: string };
};

const decimals: ReadingName[] = ['thread_depth', 'pressure'];
const asTyped: TyreKind['clean'] = (text, name) => (decimals.includes(name) ? toDecimalText(text) : text);

/** How the forms of a single tyre and of a twin tyre differ. */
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
