/**
 * Animated drawings are SVGs with <animateTransform> or <animate attributeName="opacity"> at the beginning of a group,
 * which a browser plays. This draws them at one moment, for a frame of a GIF.
 */
const attribute = (tag, name) => tag.match(new RegExp(` ${name}="([^"]*)"`))?.[1];

function valueAt(tag, seconds) {
  const steps = attribute(tag, 'values')
    .split(';')
    .map(step =>
      step
        .trim()
        .split(/[\s,]+/)
        .map(Number),
    );
  const duration = parseFloat(attribute(tag, 'dur'));
  const begin = parseFloat(attribute(tag, 'begin') ?? '0');
  const position = ((((seconds - begin) / duration) % 1) + 1) % 1;
  const place = position * (steps.length - 1);
  const index = Math.floor(place);
  const [from, to] = [steps[index], steps[index + 1]];
  return from.map((value, i) => value + (to[i] - value) * (place - index));
}

export function frameAt(svg, seconds) {
  return svg.replace(/<g([^>]*)>\s*((?:<animate[^>]*\/>\s*)+)/g, (_, attributes, animations) => {
    const tags = animations.match(/<animate[^>]*\/>/g);
    const written = tags.map(tag => {
      const value = valueAt(tag, seconds)
        .map(number => number.toFixed(3))
        .join(' ');
      return tag.startsWith('<animateTransform')
        ? ` transform="${attribute(tag, 'type')}(${value})"`
        : ` ${attribute(tag, 'attributeName')}="${value}"`;
    });
    return `<g${attributes}${written.join('')}>`;
  });
}
