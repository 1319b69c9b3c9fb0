type Factory = (...given: unknown[]) => void;
type Define = (run: Factory, id: number, ...more: unknown[]) => void;

/** Counts the modules of the bundle, and those that have run. The bundle defines each by a call of `__d`. */
export function followModules(scope: any) {
  const modules = { ids: [] as number[], ran: 0 };
  let define: Define;
  const defineCounted: Define = (run, id, ...more) => {
    modules.ids.push(id);
    const runCounted: Factory = (...given) => {
      modules.ran++;
      run(...given);
    };
    define(runCounted, id, ...more);
  };
  Object.defineProperty(scope, '__d', {
    get: () => defineCounted,
    set: (bundlers: Define) => (define = bundlers),
  });
  return modules;
}
