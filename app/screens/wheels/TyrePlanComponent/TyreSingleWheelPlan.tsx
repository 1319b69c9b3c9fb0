import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { FormBody } from '@/components/layout/FormBody';

import { tellNotices } from '../notices';
import { TyreForm } from './TyreForm';
import { tyreKinds } from './tyreKinds';
import { checkSingleTyre, endEntry } from './tyreRules';
import { useTyreEntry, type PositionForm } from './useTyreEntry';

/** The readings of a single tyre. Depth and age start from the last ones, until the driver says otherwise. */
export function TyreSingleWheelPlan(position: PositionForm) {
  const { stored, before, onSave } = position;
  const { entered, last, ...entry } = useTyreEntry(position, 'single');
  // Once it was read, what is empty was left empty: the last age is that of a tyre that may have been changed.
  const start = stored.status
    ? stored
    : { ...stored, thread_depth: last.thread_depth || null, age: last.age || null };
  const tyre = { ...start, ...entered };

  function onChangeObject() {
    const reading = endEntry(tyre);
    if (tellNotices(checkSingleTyre(reading, last, { stored, before }))) onSave({ ...reading, status: true });
  }

  /** A last depth that comes now would land in front of what is typed. */
  function keepDepth() {
    if (entry.isLoading) entry.onChange({ thread_depth: tyre.thread_depth ?? '' });
  }

  return (
    <FormBody foot={<BaseImageButton text="Next" width={90} onPress={onChangeObject} />}>
      <TyreForm {...entry} kind={tyreKinds.single} tyre={tyre} last={last} onDepthFocus={keepDepth} />
    </FormBody>
  );
}
