type Listener = (payload: never) => void;

/** A bus of named events, each with one payload. */
function createEventEmitter() {
  const listeners = new Map<string, Set<Listener>>();
  return {
    emit(event: string, payload?: unknown) {
      [...(listeners.get(event) ?? [])].forEach(listener => listener(payload as never));
    },
    /** Gives the operation that ends the subscription. */
    on<Payload>(event: string, listener: (payload: Payload) => void): () => void {
      const group = listeners.get(event) ?? new Set();
      listeners.set(event, group.add(listener as Listener));
      return () => void group.delete(listener as Listener);
    },
  };
}

/** The app's one bus: pressed notifications and the live chat's events. */
export const eventEmitter = createEventEmitter();
