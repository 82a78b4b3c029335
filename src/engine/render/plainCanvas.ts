/** Corrects the library's drawing on a plain canvas, which it uses where WebGL is missing. */
import type { CanvasRenderer, Renderer } from 'pixi.js';
import type { ColorFilter } from './ColorFilter';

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

/** Whether pictures are drawn from whole pixel to whole pixel at the moment. */
interface Joining {
  on: boolean;
}

export function mendCanvas(renderer: Renderer): void {
  if ('gl' in renderer) return;
  const canvas = renderer as CanvasRenderer;
  mixAnew(canvas);
  keepNoShapes(canvas);
  const joining = { on: false };
  joinOnPixels(canvas, joining);
  colorAtOnce(canvas, joining);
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
function joinOnPixels({ canvasContext, renderPipes, renderTarget }: CanvasRenderer, joining: Joining): void {
  const { adaptor } = renderTarget;
  const start = adaptor.startRenderPass;
  adaptor.startRenderPass = (...target) => {
    start.apply(adaptor, target);
    const pen = canvasContext.activeContext;
    teachToJoin(pen, joining);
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

function teachToJoin(pen: Pen, joining: Readonly<Joining>): void {
  if (Object.hasOwn(pen, 'drawImage')) return;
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

/** Part of the canvas that a coloured node must fill to be drawn aside. Smaller ones are quick in the library's way. */
const LARGE = 0.5;

/**
 * The library colours each picture of a node by itself, which takes ten times as long as drawing a whole scene. So a
 * large node is first drawn aside in its own colours, and then coloured at once.
 */
function colorAtOnce({ canvasContext, filter }: CanvasRenderer, joining: Joining): void {
  const push = filter.push.bind(filter);
  const pop = filter.pop.bind(filter);
  let aside: CanvasRenderingContext2D | null = null;
  /** For each coloured node that is being drawn: how its picture comes back, or null for the library's way. */
  const open: (null | (() => void))[] = [];
  filter.push = (step) => {
    const pen = canvasContext.activeContext;
    const { width, height } = (pen as unknown as CanvasRenderingContext2D).canvas;
    const area = step.container!.getFastGlobalBounds(true);
    const pixels = area.width * area.height * canvasContext.activeResolution ** 2;
    // There is one canvas aside, so a coloured node within the large one is drawn in the library's way.
    if (pixels < LARGE * width * height || open.some(Boolean)) {
      open.push(null);
      return push(step);
    }
    aside ??= document.createElement('canvas').getContext('2d')!;
    const { canvas } = aside;
    // A new size, even the same one, also clears it.
    Object.assign(canvas, { width, height });
    canvasContext.activeContext = aside as unknown as Pen;
    teachToJoin(canvasContext.activeContext, joining);
    const colors = step.filterEffect.filters!.map((each) => (each as ColorFilter).getCanvasFilterString()).join(' ');
    open.push(() => {
      canvasContext.activeContext = pen;
      pen.setTransform(1, 0, 0, 1, 0, 0);
      Object.assign(pen, { globalAlpha: 1, globalCompositeOperation: 'source-over', filter: colors });
      pen.drawImage(canvas, 0, 0, width, height, 0, 0, width, height);
      pen.filter = 'none';
    });
  };
  filter.pop = () => {
    const bringBack = open.pop();
    if (bringBack) bringBack();
    else pop();
  };
}
