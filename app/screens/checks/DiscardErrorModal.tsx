import type { ComponentProps } from 'react';

import { DiscardModal } from '@/components/dialogs/DiscardModal';

import { endCheck } from './submission';

/** Asks whether to throw away the check. */
export const DiscardErrorModal = (props: Omit<ComponentProps<typeof DiscardModal>, 'onDiscard'>) => (
  <DiscardModal {...props} onDiscard={endCheck} />
);
