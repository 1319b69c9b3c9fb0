/**
 * A page to draw on with a finger. It sends "began" and "ended" for each stroke. `wipe()` empties it. `read()` makes it
 * send the drawing as a JPEG data address, cut to the strokes, or "empty"; `read(true)` sends the whole page. After
 * `share(drawing)` it also sends its strokes, as JSON, whenever they change; `drawing` is what an earlier page sent last.
 */
export const drawingPage = `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>
  html, body { height: 100%; margin: 0; overflow: hidden; background: white; }
  canvas { display: block; width: 100%; height: 100%; cursor: crosshair;
    touch-action: none; user-select: none; -webkit-user-select: none; }
</style>
<canvas></canvas>
<script>
const canvas = document.querySelector('canvas');
const pen = canvas.getContext('2d');
const say = text => window.ReactNativeWebView.postMessage(text);

const thinnest = 1, thickest = 3;
let strokes = [];
let finger = null;
let isShared = false;
/** What an earlier page has sent, until this one has a size. */
let earlier = null;

/** The faster the finger, the thinner the line. */
function addPoint(stroke, event) {
  const last = stroke[stroke.length - 1];
  const { clientX: x, clientY: y, timeStamp: time } = event;
  if (!last) return stroke.push({ x, y, time, width: (thinnest + thickest) / 2 });
  const way = Math.hypot(x - last.x, y - last.y);
  if (way < 1) return;
  const speed = way / Math.max(time - last.time, 1);
  const width = Math.max(thinnest, thickest / (1 + speed));
  stroke.push({ x, y, time, width: last.width * 0.7 + width * 0.3 });
}

/** Draws a stroke up to a point, as a curve from the middle of the way before it to the middle of the way to it. */
function drawTo(stroke, index) {
  const point = stroke[index], last = stroke[index - 1] || point, first = stroke[index - 2] || last;
  pen.lineWidth = point.width;
  pen.beginPath();
  pen.moveTo((first.x + last.x) / 2, (first.y + last.y) / 2);
  // A tap is to leave a dot, but a line without any length isn't drawn.
  pen.quadraticCurveTo(last.x, last.y, (last.x + point.x) / 2 + 0.01, (last.y + point.y) / 2);
  pen.stroke();
}

function share(drawing) {
  if (isShared) return;
  isShared = true;
  earlier = JSON.parse(drawing);
  draw();
}

function tellStrokes() {
  const { clientWidth: width, clientHeight: height } = canvas;
  if (isShared) say(JSON.stringify({ width, height, strokes }));
}

/** Takes over the strokes of an earlier page. Where its pad was larger, they shrink. */
function takeOver() {
  if (!earlier || !canvas.clientWidth || !canvas.clientHeight) return;
  const fit = Math.min(canvas.clientWidth / earlier.width, canvas.clientHeight / earlier.height, 1);
  const fitted = ({ x, y, ...point }) => ({ ...point, x: x * fit, y: y * fit });
  strokes = [...earlier.strokes.map(stroke => stroke.map(fitted)), ...strokes];
  earlier = null;
}

function draw() {
  takeOver();
  const density = window.devicePixelRatio || 1;
  canvas.width = canvas.clientWidth * density;
  canvas.height = canvas.clientHeight * density;
  pen.scale(density, density);
  pen.lineCap = pen.lineJoin = 'round';
  strokes.forEach(stroke => stroke.forEach((point, index) => drawTo(stroke, index)));
}

canvas.addEventListener('pointerdown', event => {
  if (finger !== null || event.button) return;
  finger = event.pointerId;
  canvas.setPointerCapture(finger);
  strokes.push([]);
  addPoint(strokes[strokes.length - 1], event);
  drawTo(strokes[strokes.length - 1], 0);
  say('began');
});
canvas.addEventListener('pointermove', event => {
  if (event.pointerId !== finger) return;
  const stroke = strokes[strokes.length - 1];
  const passed = event.getCoalescedEvents ? event.getCoalescedEvents() : [];
  for (const step of passed.length ? passed : [event]) {
    const drawn = stroke.length;
    addPoint(stroke, step);
    if (stroke.length > drawn) drawTo(stroke, drawn);
  }
});
function lift(event) {
  if (event.pointerId !== finger) return;
  finger = null;
  say('ended');
  tellStrokes();
}
canvas.addEventListener('pointerup', lift);
canvas.addEventListener('pointercancel', lift);

function wipe() {
  strokes = [];
  finger = null;
  draw();
  tellStrokes();
}

function read(isWhole) {
  const points = strokes.flat();
  if (!points.length) return say('empty');
  if (isWhole) points.push({ x: 0, y: 0 }, { x: canvas.clientWidth, y: canvas.clientHeight });
  const density = canvas.width / canvas.clientWidth;
  const edge = (side, pick, most) => Math.min(Math.max(pick(...points.map(point => point[side])), 0), most);
  const left = edge('x', Math.min, canvas.clientWidth) - thickest, right = edge('x', Math.max, canvas.clientWidth) + thickest;
  const top = edge('y', Math.min, canvas.clientHeight) - thickest, bottom = edge('y', Math.max, canvas.clientHeight) + thickest;

  const picture = document.createElement('canvas');
  picture.width = (right - left) * density;
  picture.height = (bottom - top) * density;
  const paper = picture.getContext('2d');
  paper.fillStyle = 'white';
  paper.fillRect(0, 0, picture.width, picture.height);
  paper.drawImage(canvas, -left * density, -top * density);
  say(picture.toDataURL('image/jpeg'));
}

// The page may begin without a size. No "resize" event tells its first one.
new ResizeObserver(draw).observe(canvas);
</script>`;
