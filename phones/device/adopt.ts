const isClass = (value: unknown) =>
  typeof value === 'function' && /^class\b/.test(Function.prototype.toString.call(value));

/**
 * Converts values of Node into values of the app's engine, which has its own classes of arrays, errors and promises. Thanks
 * to this, the files in this folder are ordinary TypeScript. `scope` is the engine's global object.
 */
export function createAdopt(scope: any, guard: (work: () => void) => void) {
  const { Array: List, Error: Failure, Object: Record, Promise: Later, Uint8Array: Bytes } = scope;

  function adopt(value: any): any {
    if (!(value && ['object', 'function'].includes(typeof value))) return value;
    if (isClass(value)) return adoptClass(value);
    if (value instanceof Function)
      return function (this: unknown, ...given: unknown[]) {
        return adopt(value.apply(this, given));
      };
    if (value instanceof Promise)
      return new Later((resolve: (result: unknown) => void, reject: (reason: unknown) => void) => {
        value.then(
          result => guard(() => resolve(adopt(result))),
          reason => guard(() => reject(adopt(reason))),
        );
      });
    if (value instanceof Error) return Record.assign(new Failure(value.message), value);
    if (value instanceof Uint8Array) return Bytes.from(value);
    if (value instanceof ArrayBuffer) return Bytes.from(new Uint8Array(value)).buffer;
    if (Array.isArray(value)) return List.from(value, adopt);
    if (Object.getPrototypeOf(value) !== Object.prototype) return value;
    return Record.fromEntries(Object.entries(value).map(([name, member]) => [name, adopt(member)]));
  }

  const adopted = new WeakSet<object>();
  /** The app creates instances of these classes, and subclasses. Only what their members return is converted. */
  function adoptClass(type: { prototype: object }) {
    if (adopted.has(type)) return type;
    adopted.add(type);
    for (const [name, member] of Object.entries(Object.getOwnPropertyDescriptors(type.prototype))) {
      if (name === 'constructor') continue;
      const part = member.get ? 'get' : 'value';
      Object.defineProperty(type.prototype, name, { ...member, [part]: adopt(member[part]) });
    }
    return type;
  }

  return adopt;
}
