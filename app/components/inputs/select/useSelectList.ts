import { useState } from 'react';

import { toasting } from '@/platform/toasts';

import { noOptionsText, type OptionsState } from './NoOptions';

type Options<Choice extends unknown[]> = OptionsState & {
  options: readonly unknown[];
  onSelect: (...choice: Choice) => void;
  isDisabled?: boolean;
};

/** Opens and closes the list of a select. A choice closes it. */
export function useSelectList<Choice extends unknown[]>({
  options,
  onSelect,
  isDisabled,
  isLoading,
  hasFailed,
  retry,
}: Options<Choice>) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  function open() {
    if (isDisabled) return;
    if (hasFailed) retry?.();
    else if (!options.length && !isLoading) return toasting.showToast(noOptionsText);
    setIsOpen(true);
  }

  return {
    isOpen,
    close,
    toggle: isOpen ? close : open,
    pick: (...choice: Choice) => {
      onSelect(...choice);
      close();
    },
  };
}
