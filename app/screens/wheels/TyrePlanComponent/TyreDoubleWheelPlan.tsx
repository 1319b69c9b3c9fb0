import { FormBody } from '@/components/layout/FormBody';

import { TabLayout } from './TabLayout';
import { tellNotices } from '../notices';
import { TyreForm } from './TyreForm';
import { tyreKinds } from './tyreKinds';
import { checkTwinTyres, endEntry } from './tyreRules';
import { useTyreEntry, type PositionForm } from './useTyreEntry';

/** The form of twin tyres, with a tab for each. */
export function TyreDoubleWheelPlan(position: PositionForm) {
  const { stored, before, onSave } = position;
  const { entered: enteredInner, ...inner } = useTyreEntry(position, 'inner');
  const { entered: enteredOuter, ...outer } = useTyreEntry(position, 'outer');
  const innerWheel = { ...stored.innerWheel, ...enteredInner };
  const outerWheel = { ...stored.outerWheel, ...enteredOuter };

  function onChangeObject() {
    const tyres = { inner: endEntry(innerWheel), outer: endEntry(outerWheel) };
    const last = { inner: inner.last, outer: outer.last };
    if (tellNotices(checkTwinTyres(tyres, last, { stored, before })))
      onSave({ ...stored, innerWheel: tyres.inner, outerWheel: tyres.outer });
  }

  const save = { text: 'Save', onPress: onChangeObject };
  return (
    <TabLayout
      leftButton
      rightButton
      leftbuttonTitle="Inner Wheel"
      rightbuttonTitle="Outer Wheel"
      leftComponent={
        <FormBody button={save}>
          <TyreForm {...inner} kind={tyreKinds.twin} tyre={innerWheel} />
        </FormBody>
      }
      rightComponent={
        <FormBody button={save}>
          <TyreForm {...outer} kind={tyreKinds.twin} tyre={outerWheel} />
        </FormBody>
      }
    />
  );
}
