type Permission = { granted: boolean; canAskAgain: boolean };

/** The permissions that were asked for in this run of the app. */
const asked = new Set<() => Promise<Permission>>();

/**
 * Whether the user allows something. Asks only where the answer is open, because Android's question takes away the app's
 * focus and keyboard, even if it was answered long ago. Android also calls a question closed that was only waved away: so
 * each run of the app asks once.
 */
export async function isAllowed(
  read: () => Promise<Permission>,
  ask: () => Promise<Permission>,
): Promise<boolean> {
  const { granted, canAskAgain } = await read();
  if (granted) return true;
  if (!canAskAgain && asked.has(read)) return false;
  asked.add(read);
  return (await ask()).granted;
}
