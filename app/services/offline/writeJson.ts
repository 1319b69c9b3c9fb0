import { isAppActive } from '@/platform/appWindow';
import { joinJsonParts, toJsonPart, type JsonPart } from '@/platform/jsonBody';

/** How much text is written at a stretch: a photo or two. */
const stretchLength = 250_000;

/**
 * Lets the screen react between two steps. While the app is away, that isn't needed, and Android's timers would stand
 * still.
 */
const nextTask = () => (isAppActive() ? new Promise(resolve => setTimeout(resolve)) : undefined);

/** The record as JSON, with the elements of its lists one by one. */
function* piecesOf(record: object): Generator<string> {
  let start = '{';
  for (const [key, value] of Object.entries(record)) {
    if (value === undefined) continue;
    yield `${start}${JSON.stringify(key)}:`;
    if (Array.isArray(value)) {
      yield '[';
      for (const [i, element] of value.entries()) yield (i ? ',' : '') + JSON.stringify(element);
      yield ']';
    } else yield JSON.stringify(value);
    start = ',';
  }
  yield start === '{' ? '{}' : '}';
}

/** A report with sixty photos takes a while to write. It is done in steps, between which the screen lives on. */
export async function writeJson(record: object): Promise<JsonPart> {
  const parts: JsonPart[] = [];
  let stretch = '';
  for (const piece of piecesOf(record)) {
    stretch += piece;
    if (stretch.length < stretchLength) continue;
    parts.push(toJsonPart(stretch));
    stretch = '';
    await nextTask();
  }
  return joinJsonParts([...parts, toJsonPart(stretch)]);
}
