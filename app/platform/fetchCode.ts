const pause = 2000;

/**
 * For code that a browser fetches when it is first needed: a dead spot delays it, where a failure would cost the
 * whole screen.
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
