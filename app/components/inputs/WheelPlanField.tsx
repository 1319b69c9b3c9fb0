import { StyleSheet, View } from 'react-native';

import { WheelPlanPictures } from '@/components/media/WheelPlanPictures';
import type { WheelPlan } from '@/records/wheels';
import { spacing } from '@/theme';

import { CustomDropdownWidget } from './CustomDropdownWidget';

type Props = {
  /** Of `useWheelPlans`. */
  plans: WheelPlan[];
  isLoading?: boolean;
  /** The choice, which the caller keeps. */
  plan?: WheelPlan;
  onSelect: (plan: WheelPlan) => void;
};

/** The axle layout of a record, by its name and as it looks. */
export const WheelPlanField = ({ plans, isLoading, plan, onSelect }: Props) => (
  <View style={styles.field}>
    <CustomDropdownWidget
      label="Wheel Plan"
      h={6}
      options={plans}
      isLoading={isLoading}
      flatItem={({ name }) => name}
      selectedOption={plan?.name}
      onSelect={onSelect}
    />
    {plan && <WheelPlanPictures plan={plan} />}
  </View>
);

const styles = StyleSheet.create({ field: { gap: spacing(3) } });
