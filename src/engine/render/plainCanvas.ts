/** Corrects the library's drawing on a plain canvas, which it uses where WebGL is missing. */
import type { CanvasRenderer, Renderer } from 'pixi.js';

type Pen = CanvasRenderer['canvasContext']['activeContext'];
type SetMatrix = (a: number, b: number, c: number, d: number, x: number, y: number) => void;
/** The library's own operation: draws a part of a picture into a rectangle. */
type DrawPart = (
  picture: CanvasImageSource,
  sx: number,
  sy: number,
  sw: number,
  sh: number,
  x: number,
  y: number,
  width: number,
  height: number,
) => void;

export function mendCanvas(renderer: Renderer): void {
  if ('gl' in renderer) return;
  const canvas = renderer as CanvasRenderer;
  mixAnew(canvas);
  keepNoShapes(canvas);
  joinOnPixels(canvas);
}

/**
 * The library remembers how it mixed colours last, though the canvas may have gone back to an older way since: behind a
 * light that adds its colours, texts would add theirs. So the canvas is told each time.
 */
function mixAnew({ canvasContext }: CanvasRenderer): void {
  canvasContext.setBlendMode = (blend) => {
    canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[blend] ?? 'source-over';
  };
}

/**
 * The library keeps every shape that it has drawn, also destroyed ones, and fails on them later. It keeps them for their
 * graphics memory only, and shapes on a plain canvas have none.
 */
function keepNoShapes({ renderPipes }: CanvasRenderer): void {
  Object.assign(renderPipes.graphics, { _managedGraphics: { add() {}, destroy() {} } });
}

/**
 * Two pictures that meet between two pixels both cover that pixel in part, and the ground beneath shines through as a
 * line. So pictures that are put together from several are drawn from whole pixel to whole pixel: stretched ones, and
 * whatever is kept as one, such as the ground of a map.
 */
function joinOnPixels({ canvasContext, renderPipes, renderTarget }: CanvasRenderer): void {
  const joining = { on: false };
  const { adaptor } = renderTarget;
  const start = adaptor.startRenderPass;
  adaptor.startRenderPass = (...target) => {
    start.apply(adaptor, target);
    const pen = canvasContext.activeContext;
    if (!Object.hasOwn(pen, 'drawImage')) teachToJoin(pen, joining);
    joining.on = pen !== canvasContext.rootContext;
  };
  const stretched = renderPipes.nineSliceSprite;
  const draw = stretched.execute;
  stretched.execute = (sprite) => {
    const before = joining.on;
    joining.on = true;
    draw.call(stretched, sprite);
    joining.on = before;
  };
}

/** Two sums that should be equal may differ by this much, and must still be rounded to the same pixel. */
const HAIR = 0.01;

function teachToJoin(pen: Pen, joining: { readonly on: boolean }): void {
  const drawImage: DrawPart = pen.drawImage.bind(pen);
  const setTransform: SetMatrix = pen.setTransform.bind(pen);
  const matrix = { scaleX: 1, scaleY: 1, left: 0, top: 0, isUpright: true };
  const pixel = (place: number, scale: number, origin: number) =>
    (Math.round(place * scale + origin + HAIR) - origin) / scale;
  const moved: SetMatrix = (a, b, c, d, x, y) => {
    matrix.scaleX = a;
    matrix.scaleY = d;
    matrix.left = x;
    matrix.top = y;
    matrix.isUpright = b === 0 && c === 0 && a !== 0 && d !== 0;
    setTransform(a, b, c, d, x, y);
  };
  const drawn: DrawPart = (picture, sx, sy, sw, sh, x, y, width, height) => {
    const { scaleX, scaleY, left, top, isUpright } = matrix;
    if (!joining.on || !isUpright) return drawImage(picture, sx, sy, sw, sh, x, y, width, height);
    const [fromX, fromY] = [pixel(x, scaleX, left), pixel(y, scaleY, top)];
    const [toX, toY] = [pixel(x + width, scaleX, left), pixel(y + height, scaleY, top)];
    drawImage(picture, sx, sy, sw, sh, fromX, fromY, toX - fromX, toY - fromY);
  };
  Object.assign(pen, { setTransform: moved, drawImage: drawn });
}
