type Listener = (...payload: unknown[]) => void;

/** The base classes that Expo's native code gives to the scripts. */
export function expoClasses() {
  class EventEmitter {
    private listeners = new Map<string, Set<Listener>>();
    addListener(event: string, listener: Listener) {
      const all = this.listeners.get(event) ?? new Set();
      this.listeners.set(event, all.add(listener));
      return { remove: () => all.delete(listener) };
    }
    removeListener(event: string, listener: Listener) {
      this.listeners.get(event)?.delete(listener);
    }
    removeAllListeners(event: string) {
      this.listeners.delete(event);
    }
    listenerCount(event: string) {
      return this.listeners.get(event)?.size ?? 0;
    }
    emit(event: string, ...payload: unknown[]) {
      this.listeners.get(event)?.forEach(listener => listener(...payload));
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef };
}
