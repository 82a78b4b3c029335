/** Works around faults of PixiJS on a plain canvas, which it uses where WebGL is missing. */
import type { CanvasRenderer, Renderer } from 'pixi.js';
import type { ColorFilter } from './ColorFilter';

type Pen = CanvasRenderer['canvasContext']['activeContext'];
type SetMatrix = (a: number, b: number, c: number, d: number, x: number, y: number) => void;
/** `drawImage` of the canvas: draws a part of a picture into a rectangle. */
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

/** True while pictures are aligned to whole pixels. */
interface Joining {
  on: boolean;
}

export function patchCanvasRenderer(renderer: Renderer): void {
  if ('gl' in renderer) return;
  const canvas = renderer as CanvasRenderer;
  alwaysSetBlendMode(canvas);
  forgetDrawnShapes(canvas);
  const joining = { on: false };
  snapToPixels(canvas, joining);
  tintWholeNodes(canvas, joining);
}

/**
 * PixiJS remembers the last blend mode and sets only changes, but the canvas may have restored an older one since:
 * texts after a glowing light would glow as well. So the mode is set every time.
 */
function alwaysSetBlendMode({ canvasContext }: CanvasRenderer): void {
  canvasContext.setBlendMode = (blend) => {
    canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[blend] ?? 'source-over';
  };
}

/**
 * PixiJS keeps every drawn shape, even destroyed ones, and fails on them later. It does so only to free their graphics
 * memory, which shapes on a plain canvas don't have.
 */
function forgetDrawnShapes({ renderPipes }: CanvasRenderer): void {
  Object.assign(renderPipes.graphics, { _managedGraphics: { add() {}, destroy() {} } });
}

/**
 * Where two pictures meet between two pixels, both cover that pixel only in part, and the background shows through as a
 * line. So pictures that are composed of several are aligned to whole pixels: stretched ones, and cached ones such as
 * the ground of a map.
 */
function snapToPixels({ canvasContext, renderPipes, renderTarget }: CanvasRenderer, joining: Joining): void {
  const { adaptor } = renderTarget;
  const start = adaptor.startRenderPass;
  adaptor.startRenderPass = (...target) => {
    start.apply(adaptor, target);
    const pen = canvasContext.activeContext;
    snapDrawImage(pen, joining);
    joining.on = pen !== canvasContext.rootContext;
  };
  const stretched = renderPipes.nineSliceSprite;
  const draw = stretched.execute;
  stretched.execute = (sprite) => {
    const wasOn = joining.on;
    joining.on = true;
    draw.call(stretched, sprite);
    joining.on = wasOn;
  };
}

/** Tolerance for rounding errors: two edges that should be equal must be rounded to the same pixel. */
const HAIR = 0.01;

function snapDrawImage(pen: Pen, joining: Readonly<Joining>): void {
  if (Object.hasOwn(pen, 'drawImage')) return;
  const drawImage: DrawPart = pen.drawImage.bind(pen);
  const setTransform: SetMatrix = pen.setTransform.bind(pen);
  const matrix = { scaleX: 1, scaleY: 1, left: 0, top: 0, isUpright: true };
  const pixel = (value: number, scale: number, origin: number) =>
    (Math.round(value * scale + origin + HAIR) - origin) / scale;
  const setTransformAndNote: SetMatrix = (a, b, c, d, x, y) => {
    matrix.scaleX = a;
    matrix.scaleY = d;
    matrix.left = x;
    matrix.top = y;
    matrix.isUpright = b === 0 && c === 0 && a !== 0 && d !== 0;
    setTransform(a, b, c, d, x, y);
  };
  const drawAligned: DrawPart = (picture, sx, sy, sw, sh, x, y, width, height) => {
    const { scaleX, scaleY, left, top, isUpright } = matrix;
    if (!joining.on || !isUpright) return drawImage(picture, sx, sy, sw, sh, x, y, width, height);
    const [fromX, fromY] = [pixel(x, scaleX, left), pixel(y, scaleY, top)];
    const [toX, toY] = [pixel(x + width, scaleX, left), pixel(y + height, scaleY, top)];
    drawImage(picture, sx, sy, sw, sh, fromX, fromY, toX - fromX, toY - fromY);
  };
  Object.assign(pen, { setTransform: setTransformAndNote, drawImage: drawAligned });
}

/**
 * Part of the canvas that a coloured node must cover to be drawn on a canvas of its own. Smaller nodes are fast enough
 * in PixiJS.
 */
const LARGE = 0.5;

/**
 * PixiJS colours each picture of a node separately, which takes ten times as long as drawing a whole scene. So a large
 * node is first drawn on a canvas of its own, which is then coloured as a whole.
 */
function tintWholeNodes({ canvasContext, filter }: CanvasRenderer, joining: Joining): void {
  const push = filter.push.bind(filter);
  const pop = filter.pop.bind(filter);
  let separate: CanvasRenderingContext2D | null = null;
  /**
   * For each coloured node that is being drawn: the function that draws its canvas onto the main one, or null where
   * PixiJS does the work.
   */
  const open: (null | (() => void))[] = [];
  filter.push = (step) => {
    const pen = canvasContext.activeContext;
    const { width, height } = (pen as unknown as CanvasRenderingContext2D).canvas;
    const area = step.container!.getFastGlobalBounds(true);
    const pixels = area.width * area.height * canvasContext.activeResolution ** 2;
    // There is only one such canvas, so PixiJS draws coloured nodes inside a large one.
    if (pixels < LARGE * width * height || open.some(Boolean)) {
      open.push(null);
      return push(step);
    }
    separate ??= document.createElement('canvas').getContext('2d')!;
    const { canvas } = separate;
    // Setting the size also clears the canvas.
    Object.assign(canvas, { width, height });
    canvasContext.activeContext = separate as unknown as Pen;
    snapDrawImage(canvasContext.activeContext, joining);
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
    const finish = open.pop();
    if (finish) finish();
    else pop();
  };
}
