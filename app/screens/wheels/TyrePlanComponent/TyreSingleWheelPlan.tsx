import { FormBody } from '@/components/layout/FormBody';

import { tellNotices } from '../notices';
import { TyreForm } from './TyreForm';
import { tyreKinds } from './tyreKinds';
import { checkSingleTyre, endEntry } from './tyreRules';
import { useTyreEntry, type PositionForm } from './useTyreEntry';

/** The form of a single tyre. Depth and age begin with their last values. */
export function TyreSingleWheelPlan(position: PositionForm) {
  const { stored, before, onSave } = position;
  const { entered, last, ...entry } = useTyreEntry(position, 'single');
  // But not if this tyre was read already: an empty field was then left empty, since the tyre may have been changed.
  const start = stored.status
    ? stored
    : { ...stored, thread_depth: last.thread_depth || null, age: last.age || null };
  const tyre = { ...start, ...entered };

  function onChangeObject() {
    const reading = endEntry(tyre);
    if (tellNotices(checkSingleTyre(reading, last, { stored, before }))) onSave({ ...reading, status: true });
  }

  /** Otherwise the last depth, which is still being loaded, would appear before what is being typed. */
  function keepDepth() {
    if (entry.isLoading) entry.onChange({ thread_depth: tyre.thread_depth ?? '' });
  }

  return (
    <FormBody button={{ text: 'Next', onPress: onChangeObject }}>
      <TyreForm {...entry} kind={tyreKinds.single} tyre={tyre} last={last} onDepthFocus={keepDepth} />
    </FormBody>
  );
}
