import type { ComponentProps } from 'react';

import { DiscardModal } from '@/components/dialogs/DiscardModal';

import { endCheck } from './submission';

/** Asks before a check that was begun is thrown away. */
export const DiscardErrorModal = (props: Omit<ComponentProps<typeof DiscardModal>, 'onDiscard'>) => (
  <DiscardModal {...props} onDiscard={endCheck} />
);
