import { ThemedText } from '@/components/text/ThemedText';
import { FormBody } from '@/components/layout/FormBody';
import { StepCard } from '@/components/layout/StepCard';
import { useWindowState } from '@/hooks/useWindowState';
import { fonts } from '@/theme';
import { removeLeadingZeros, toDecimalText } from '@/utils/texts';
import type { TorquePosition } from '@/records/wheels';

import { tellNotices } from '../notices';
import { ReadingField } from '../ReadingField';
import { SwitchQuestion } from '../SwitchQuestion';
import { TyreSizeFields } from '../TyreSizeFields';
import { checkTorque } from './checkTorque';

type Props = {
  stored: TorquePosition;
  /** The wheel before it in the plan. */
  before?: TorquePosition;
  onSave: (position: TorquePosition) => void;
};

/** The form of one wheel: its torque, and the sizes of a new tyre. */
export function TorqueTyreSingleWheelPlan({ stored, before, onSave }: Props) {
  const [entered, setEntered] = useWindowState('wheel', stored);
  const [torque, setTorque] = useWindowState('torque', String(stored.torque_reading ?? ''));

  function onChangeObject() {
    const reading = { ...entered, torque_reading: Number(torque), status: true };
    if (tellNotices(checkTorque(reading, before))) onSave(reading);
  }

  return (
    <FormBody button={{ text: 'Next', isDisabled: !Number(torque), onPress: onChangeObject }}>
      <StepCard>
        <SwitchQuestion
          text="Any tyre been changed?"
          answer={entered.is_tyre_changed}
          onAnswer={is_tyre_changed => setEntered({ ...entered, is_tyre_changed })}
        />
        <ReadingField
          name="Enter Torque Readings"
          unit="NM"
          isLarge
          // Saves a tap at each wheel.
          autoFocus
          value={torque}
          onChange={text => setTorque(removeLeadingZeros(toDecimalText(text)) || '0')}
        />
      </StepCard>
      <StepCard>
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltHeavy} fontSize="name">
          Tyre Dimensions
        </ThemedText>
        <TyreSizeFields
          tyre={entered}
          onChange={(size, text) => setEntered({ ...entered, [size]: text })}
          isDisabled={!entered.is_tyre_changed}
        />
      </StepCard>
    </FormBody>
  );
}
