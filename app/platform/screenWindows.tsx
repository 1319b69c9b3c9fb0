import { createContext, useContext, useState, type PropsWithChildren } from 'react';

import type { LiveValue } from '@/utils/liveValue';

/** Whether the screen that a component belongs to is in front. What stands beside the screens always is. */
export const ScreenInFront = createContext(true);

/** What was entered into a window, by field. */
type WindowMemory = Map<string, LiveValue<unknown>>;
export const WindowMemoryContext = createContext<WindowMemory | undefined>(undefined);

/** Whether the window is shown that a component stands in. One that was closed keeps its content while it goes. */
export const WindowShown = createContext(true);

/**
 * Hides a window while another screen is in front: it would lie over whatever a tapped notification opens. A hidden window
 * drops its content, so what was entered is held here until the window is closed for good.
 */
export function useScreenWindow(isVisible: boolean) {
  const isInFront = useContext(ScreenInFront);
  const [opening, setOpening] = useState(() => ({ isVisible, memory: new Map() as WindowMemory }));
  if (opening.isVisible !== isVisible)
    setOpening({ isVisible, memory: isVisible ? new Map() : opening.memory });
  return { isShown: isVisible && isInFront, memory: opening.memory };
}

type ContentProps = PropsWithChildren<ReturnType<typeof useScreenWindow>>;

/** Stands around the content of each window. */
export const WindowContent = ({ isShown, memory, children }: ContentProps) => (
  <WindowShown value={isShown}>
    <WindowMemoryContext value={memory}>{children}</WindowMemoryContext>
  </WindowShown>
);
