type Permission = { granted: boolean; canAskAgain: boolean };

/**
 * Whether the user allows something. They are asked only where that is open: for the question Android puts the app aside,
 * and the keyboard away, also when it was answered long ago.
 */
export async function isAllowed(
  read: () => Promise<Permission>,
  ask: () => Promise<Permission>,
): Promise<boolean> {
  const { granted, canAskAgain } = await read();
  return granted || (canAskAgain && (await ask()).granted);
}
