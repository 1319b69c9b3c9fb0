type Permission = { granted: boolean; canAskAgain: boolean };

/** What was asked for in this run. */
const asked = new Set<() => Promise<Permission>>();

/**
 * Whether the user allows something. They are asked only where that is open: for the question Android puts the app aside,
 * and the keyboard away, also when it was answered long ago. A question that was only waved away is told as closed there,
 * too, so each run begins with a try.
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
