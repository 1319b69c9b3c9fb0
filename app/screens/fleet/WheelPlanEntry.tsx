import { WheelPlanField } from '@/components/inputs/WheelPlanField';
import { useWheelPlans } from '@/hooks/useWheelPlans';
import { sameId, type Id } from '@/records/common';
import type { WheelPlan } from '@/records/wheels';

type Props = {
  kind: 'vehicle' | 'trailer';
  chosen?: Id;
  /** The plan in the record, shown until the list of plans is loaded. */
  stored?: WheelPlan;
  onSelect: (id: Id) => void;
};

/** The wheel plan of a vehicle or trailer that is being changed. */
export function WheelPlanEntry({ kind, chosen, stored, onSelect }: Props) {
  const plans = useWheelPlans(kind);
  const plan = [...plans.options, ...(stored ? [stored] : [])].find(({ id }) => sameId(id, chosen));
  return <WheelPlanField plans={plans} plan={plan} onSelect={({ id }) => onSelect(id)} />;
}
