import { StyleSheet, View } from 'react-native';

import { WheelPlanPictures } from '@/components/media/WheelPlanPictures';
import type { Choices } from '@/hooks/useChoices';
import type { WheelPlan } from '@/records/wheels';
import { gap, widthRatio } from '@/theme';

import { CustomDropdownWidget } from './CustomDropdownWidget';

type Props = {
  /** From `useWheelPlans`. */
  plans: Choices<WheelPlan>;
  /** The caller keeps the choice. */
  plan?: WheelPlan;
  onSelect: (plan: WheelPlan) => void;
};

/** Picks the wheel plan of a vehicle or trailer, and shows what it looks like. */
export const WheelPlanField = ({ plans, plan, onSelect }: Props) => (
  <View style={styles.field}>
    <CustomDropdownWidget
      label="Wheel Plan"
      h={6}
      {...plans}
      flatItem={({ name }) => name}
      selectedOption={plan?.name}
      onSelect={onSelect}
    />
    {plan && <WheelPlanPictures plan={plan} />}
  </View>
);

const styles = StyleSheet.create({ field: { gap: gap.parts, width: widthRatio(90) } });
