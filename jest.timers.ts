/** Ends what a test has left to a timer, such as a toast that hides itself: it would hold up the end of all tests. */
const { setTimeout: begin, clearTimeout: end } = globalThis;
const begun: ReturnType<typeof begin>[] = [];

globalThis.setTimeout = Object.assign((...timer: Parameters<typeof begin>) => {
  begun.push(begin(...timer));
  return begun.at(-1)!;
}, begin);

afterAll(() => begun.forEach(timer => end(timer)));
