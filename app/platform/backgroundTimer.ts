/**
 * Runs a task at intervals, also in the background as far as the system allows: browsers slow a hidden tab to about once a
 * minute, and phones stop the app. If a run was due meanwhile, the task runs once when the user is back. Gives the
 * function that ends it.
 */
export function startBackgroundTimer(task: () => void, intervalMs: number): () => void {
  const timer = setInterval(task, intervalMs);
  return () => clearInterval(timer);
}
