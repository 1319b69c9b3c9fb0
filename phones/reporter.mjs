// Prints the results of the journeys in the way of `npm test`.
export default async function* tell(events) {
  let passed = 0;
  let failed = 0;
  for await (const { type, data } of events) {
    if (type === 'test:stdout' || type === 'test:stderr') yield data.message;
    if (data.details?.type === 'suite') continue;
    const seconds = Math.round((data.details?.duration_ms ?? 0) / 1000);
    if (type === 'test:pass') {
      passed++;
      yield `✓ ${data.name} (${seconds} s)\n`;
    }
    if (type === 'test:fail') {
      failed++;
      const { cause, message } = data.details.error;
      yield `✗ ${data.name} (${seconds} s)\n\n${cause?.message ?? cause ?? message}\n\n`;
    }
  }
  yield `\n${passed} passed, ${failed} failed\n`;
}
