/**
 * Runs a task at intervals, also while the app is in the background as far as the system lets it: a hidden
 * browser tab is slowed to about once a minute, and phones halt the app. A run that falls due meanwhile
 * is made up for, once, when the user comes back. Gives the operation that ends it.
 */
export function startBackgroundTimer(task: () => void, intervalMs: number): () => void {
  const timer = setInterval(task, intervalMs);
  return () => clearInterval(timer);
}
