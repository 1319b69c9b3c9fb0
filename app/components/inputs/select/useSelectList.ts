import { useState } from 'react';

type Options<Choice extends unknown[]> = {
  onSelect: (...choice: Choice) => void;
  isDisabled?: boolean;
  /** Asked before each opening. */
  mayOpen?: () => boolean;
};

/** Opening and closing of a select's list: a choice is handed on, then the list closes. */
export function useSelectList<Choice extends unknown[]>({
  onSelect,
  isDisabled,
  mayOpen = () => true,
}: Options<Choice>) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  return {
    isOpen,
    close,
    toggle: () => (isOpen ? close() : !isDisabled && mayOpen() && setIsOpen(true)),
    pick: (...choice: Choice) => {
      onSelect(...choice);
      close();
    },
  };
}
