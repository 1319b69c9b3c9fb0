/** A value outside the components, followed by them with `useSyncExternalStore(live.subscribe, live.get)`. */
export function createLiveValue<Value>(value: Value) {
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: Value) {
      value = next;
      listeners.forEach(listener => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export type LiveValue<Value> = ReturnType<typeof createLiveValue<Value>>;
