/** Functions that build vector animations in the Lottie format. The content of layers is written as SVG. */
import { simplified, withImages } from '../svg.mjs';

const still = value => ({ a: 0, k: value });
const round = value => Math.round(value * 100) / 100;

/** A value that changes over the frames: `{ frame: value, … }`. With `soft`, it slows down at each step. */
export function moving(steps, soft = false) {
  const [out, into] = soft
    ? [
        [0.45, 0],
        [0.55, 1],
      ]
    : [
        [0, 0],
        [1, 1],
      ];
  const curve = { o: { x: [out[0]], y: [out[1]] }, i: { x: [into[0]], y: [into[1]] } };
  return {
    a: 1,
    k: Object.entries(steps).map(([frame, value]) => ({ t: Number(frame), s: [value].flat(), ...curve })),
  };
}

const property = value => (value?.k ? value : still(value));

const attribute = (tag, name) => tag.match(new RegExp(` ${name}="([^"]*)"`))?.[1];

function paints(tag) {
  const colour = name => {
    const hex = attribute(tag, name);
    return (
      hex?.startsWith('#') && [1, 3, 5].map(at => round(parseInt(hex.slice(at, at + 2), 16) / 255)).concat(1)
    );
  };
  const [fill, stroke] = [colour('fill'), colour('stroke')];
  const rule = attribute(tag, 'fill-rule') === 'evenodd' ? 2 : 1;
  const width = Number(attribute(tag, 'stroke-width') ?? 1);
  const cap = ['butt', 'round', 'square'].indexOf(attribute(tag, 'stroke-linecap') ?? 'butt') + 1;
  return [
    ...(stroke ? [{ ty: 'st', c: still(stroke), o: still(100), w: still(width), lc: cap, lj: 2 }] : []),
    ...(fill ? [{ ty: 'fl', c: still(fill), o: still(100), r: rule }] : []),
  ];
}

/** One outline of a path: its corners with their control points. */
function outline(text) {
  const corners = [];
  for (const [, command, numbers] of text.matchAll(/([MLQC])([^MLQCZ]*)/g)) {
    const n = numbers.trim().split(/\s+/).map(Number);
    const at = n.slice(-2);
    const before = corners.at(-1);
    const corner = { at, in: [0, 0], out: [0, 0] };
    if (command === 'C') {
      before.out = [n[0] - before.at[0], n[1] - before.at[1]];
      corner.in = [n[2] - at[0], n[3] - at[1]];
    } else if (command === 'Q') {
      before.out = [0, 1].map(i => ((n[i] - before.at[i]) * 2) / 3);
      corner.in = [0, 1].map(i => ((n[i] - at[i]) * 2) / 3);
    }
    corners.push(corner);
  }
  const all = key => corners.map(corner => corner[key].map(round));
  return { ty: 'sh', ks: still({ c: text.includes('Z'), v: all('at'), i: all('in'), o: all('out') }) };
}

function group(items, tag = '') {
  const [a, b, , d, x, y] = (attribute(tag, 'transform')?.match(/-?[\d.]+/g) ?? [1, 0, 0, 1, 0, 0]).map(
    Number,
  );
  const turn = (Math.atan2(b, a) * 180) / Math.PI;
  const scale = [Math.hypot(a, b) * 100, turn ? Math.hypot(a, b) * 100 : d * 100];
  const opacity = Number(attribute(tag, 'opacity') ?? 1) * 100;
  const place = {
    ty: 'tr',
    p: still([x, y]),
    a: still([0, 0]),
    s: still(scale),
    r: still(turn),
    o: still(opacity),
  };
  return { ty: 'gr', it: [...items, place] };
}

/** The shapes of an SVG. Lottie has the uppermost one first, SVG last. */
function shapesOf(svg) {
  const document = `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1080">${svg}</svg>`;
  const open = [[]];
  const tags = [];
  for (const [tag] of simplified(withImages(document, 'app/assets/svg/parts')).matchAll(
    /<g[^>]*>|<\/g>|<path[^>]*>/g,
  )) {
    if (tag.startsWith('<path')) {
      const outlines = attribute(tag, 'd').split(/(?=M)/).map(outline);
      open.at(-1).unshift(group([...outlines, ...paints(tag)]));
    } else if (tag === '</g>') {
      const items = open.pop();
      open.at(-1).unshift(group(items, tags.pop()));
    } else {
      tags.push(tag);
      open.push([]);
    }
  }
  return open[0];
}

/**
 * A layer that shows `svg`. Without one, it only moves the layers that name it as their parent. `anchor` is the point that
 * lies at `position`, and around which the layer turns and grows.
 */
export function layer(
  name,
  { svg, parent, position = [0, 0], anchor = [0, 0], scale = 100, turn = 0, opacity = 100 },
) {
  return {
    name,
    parent,
    shapes: svg && shapesOf(svg),
    ks: {
      p: property(position),
      a: still(anchor),
      s: property(typeof scale === 'number' ? [scale, scale] : scale),
      r: property(turn),
      o: property(opacity),
    },
  };
}

/** Joins layers into an animation, the uppermost first. */
export function composition({ name, size, frames, framesPerSecond, layers }) {
  const indexOf = wanted => {
    const index = layers.findIndex(each => each.name === wanted);
    if (index < 0) throw new Error(`There is no layer "${wanted}".`);
    return index + 1;
  };
  return {
    v: '5.7.0',
    nm: name,
    fr: framesPerSecond,
    ip: 0,
    op: frames,
    w: size,
    h: size,
    ddd: 0,
    assets: [],
    layers: layers.map(({ name: nm, parent, ks, shapes }, index) => ({
      ddd: 0,
      ind: index + 1,
      ty: shapes ? 4 : 3,
      nm,
      ...(parent && { parent: indexOf(parent) }),
      sr: 1,
      ks,
      ao: 0,
      ...(shapes && { shapes }),
      ip: 0,
      op: frames,
      st: 0,
      bm: 0,
    })),
  };
}
