import { WheelPlanField } from '@/components/inputs/WheelPlanField';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { sameId, type Id } from '@/records/common';
import type { WheelPlan } from '@/records/wheels';

type Props = {
  kind: 'vehicle' | 'trailer';
  chosen?: Id;
  /** As the record carries it: shown until the list of plans is there. */
  stored?: WheelPlan;
  onSelect: (id: Id) => void;
};

/** The wheel plan of a record that is being changed. */
export function WheelPlanEntry({ kind, chosen, stored, onSelect }: Props) {
  const plans = useWheelPlans(kind);
  const plan = [...plans.options, ...(stored ? [stored] : [])].find(({ id }) => sameId(id, chosen));
  return <WheelPlanField plans={plans} plan={plan} onSelect={({ id }) => onSelect(id)} />;
}
