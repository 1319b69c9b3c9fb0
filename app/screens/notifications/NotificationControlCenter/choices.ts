import type { Id } from '@/records/common';
import type { NotificationCategory } from '@/records/notification';

/** A category. It is sent only if the user has set it, now or before. */
export type ChosenCategory = NotificationCategory & { isSet?: boolean };

type Kind = NonNullable<NotificationCategory['categories']>[number];

const isOn = ({ checked }: Kind) => checked === 'checked';

/** Whether no kind of the category is off. */
export const isWhollyOn = ({ categories }: ChosenCategory) => !categories?.some(kind => !isOn(kind));

/** All categories, with the user's own settings. */
export function mergeCategories(all: ChosenCategory[], own: NotificationCategory[] = []): ChosenCategory[] {
  const merged = new Map(all.map(category => [category.id, category]));
  for (const category of own)
    merged.set(category.id, { ...merged.get(category.id), ...category, isSet: true });
  return [...merged.values()];
}

/** Switches one kind of a category, or without `kind` all of them. */
export const switched = (categories: ChosenCategory[], category: Id, on: boolean, kind?: Id) =>
  categories.map(held =>
    held.id === category
      ? {
          ...held,
          isSet: true,
          categories: held.categories?.map(one =>
            kind === undefined || one.id === kind ? { ...one, checked: on ? 'checked' : 'unchecked' } : one,
          ),
        }
      : held,
  );

/** The ids of all kinds that are on, by category, as they are sent. */
export const selectionOf = (categories: ChosenCategory[]): Record<Id, Id[]> =>
  Object.fromEntries(
    categories
      .filter(({ isSet }) => isSet)
      .map(({ id, categories: kinds }) => [id, (kinds ?? []).filter(isOn).map(kind => kind.id)]),
  );
