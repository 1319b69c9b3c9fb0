import type { ComponentProps } from 'react';

import { checksIcons } from '@/assets/checksIcons';
import { byWordsIn } from '@/utils/containsText';

import { SearchableSelectWidget } from './SearchableSelectWidget';

type Named = { name?: string };

type Props<Option extends Named> = Omit<
  ComponentProps<typeof SearchableSelectWidget<Option>>,
  'rowIcon' | 'itemIconLeft'
>;

/** The first rule that fits decides: a manager's check of a trailer counts as a manager's check. */
const iconRules = [
  [['tm-checks', 'tm checks'], checksIcons.tmChecksTrailer],
  [['drop-off'], checksIcons.trailerDropoff],
  [['pick-up'], checksIcons.trailerPickup],
  [['transport manager'], checksIcons.transportManagerCheck],
  [['tyre management'], checksIcons.tyreManagement],
  [['vehicle end'], checksIcons.vehicleEndChecks],
  [['vehicle start'], checksIcons.vehicleStartChecks],
  [['driver'], checksIcons.driverChecks],
] as const;

export const getCheckIcon = (name?: string) => byWordsIn(name, iconRules) ?? checksIcons.tyreManagement;

const iconOf = ({ name }: Named) => getCheckIcon(name);

/** Picks a type of check by its name and picture. */
export const CheckTypeDropdown = <Option extends Named>(props: Props<Option>) => (
  <SearchableSelectWidget {...props} rowIcon={iconOf} />
);
