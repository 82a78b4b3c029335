/** The browser page: its canvas, its pointer and keys, and the loop that draws the stage. Import it before all else. */
import '../render/pixi';
import { keys } from '../input/keys';
import { PageField } from '../input/PageField';
import { pointer } from '../input/pointer';
import { typing } from '../input/typing';
import { pixi } from '../render/pixi';
import type { Drawn } from '../render/Renderer';
import { eachFrame, startFrames } from '../time/frames';
import { host } from './host';
import { tellError } from './report';

/** Width that a thumb is sure to hit, in pixels of the window. */
const THUMB = 40;
/**
 * A window that shows the stage at less than half its size gets two canvas pixels for each of its own, also on a screen
 * without fine ones: the browser blends them, and small letters keep their strokes.
 */
const SMALL = 0.5;
const FINEST = 2;

window.addEventListener('error', (event) => tellError(event.error ?? event.message));
window.addEventListener('unhandledrejection', (event) => tellError(event.reason));

/**
 * Opens the canvas and starts the frame loop. The stage has the shape of the window as it was then and fills it; when a
 * phone is turned or the window is drawn into another shape, all of it still shows, between two edges.
 */
export async function openPage(
  size: { width: number; height: number },
  top: { drawn: Drawn },
): Promise<HTMLCanvasElement> {
  const canvas = document.createElement('canvas');
  document.body.prepend(canvas);
  const scale = () => Math.min(window.innerWidth / size.width, window.innerHeight / size.height);
  const place = () => {
    host.innerWidth = window.innerWidth;
    host.innerHeight = window.innerHeight;
    pointer.thumb = THUMB / scale();
    Object.assign(canvas.style, {
      width: `${size.width * scale()}px`,
      height: `${size.height * scale()}px`,
      left: `${(window.innerWidth - size.width * scale()) / 2}px`,
      top: `${(window.innerHeight - size.height * scale()) / 2}px`,
    });
  };
  const pixels = () => scale() * Math.min((window.devicePixelRatio || 1) * (scale() < SMALL ? FINEST : 1), FINEST);
  await pixi.open(canvas, size.width, size.height, pixels());
  place();
  window.addEventListener('resize', () => {
    pixi.resize(size.width, size.height, pixels());
    place();
  });
  // Letters that only the whole text face has are fetched when a text first needs them.
  document.fonts.addEventListener('loadingdone', () => pixi.fontsChanged());
  listenToPointer(canvas, size);
  typing.field = new PageField(canvas, size);
  window.addEventListener('keydown', (event) => {
    if (keys.down(event.code, event.keyCode, event.key, event.repeat)) event.preventDefault();
  });
  window.addEventListener('keyup', (event) => keys.up(event.code, event.keyCode));
  window.addEventListener('blur', () => keys.reset());
  eachFrame('draw', () => pixi.draw(top.drawn));
  startFrames();
  return canvas;
}

function listenToPointer(canvas: HTMLCanvasElement, size: { width: number; height: number }): void {
  const spot = (event: MouseEvent): [number, number] => {
    const box = canvas.getBoundingClientRect();
    return [
      ((event.clientX - box.left) / box.width) * size.width,
      ((event.clientY - box.top) / box.height) * size.height,
    ];
  };
  canvas.addEventListener('pointerdown', (event) => {
    canvas.setPointerCapture(event.pointerId);
    pointer.down(...spot(event), event.pointerId);
  });
  canvas.addEventListener('pointermove', (event) => {
    pointer.move(...spot(event), event.pointerId);
    canvas.style.cursor = pointer.overControl ? 'pointer' : '';
  });
  canvas.addEventListener('pointerup', (event) => {
    pointer.up(...spot(event), event.pointerId);
    if (event.pointerType !== 'mouse') pointer.leave();
  });
  canvas.addEventListener('pointerleave', () => pointer.leave());
  canvas.addEventListener('pointercancel', (event) => pointer.cancel(event.pointerId));
  canvas.addEventListener('wheel', (event) => pointer.wheel(...spot(event), event.deltaY), { passive: true });
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}
