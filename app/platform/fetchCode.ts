const pause = 2000;

/**
 * Loads code that a browser fetches only when it is needed, and tries until it is there: a failure would cost the whole
 * screen.
 */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise(resolve => setTimeout(resolve, pause));
    }
  }
}
