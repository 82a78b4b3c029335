/** The browser page: canvas, pointer, keys and frame loop. Import it before all else, since it sets the renderer. */
import '../render/pixi';
import type { Drawn } from '../display/Renderer';
import { host } from '../host/host';
import { callHandler } from '../host/report';
import { keys } from '../input/keys';
import { pointer } from '../input/pointer';
import { typing } from '../input/typing';
import { loader } from '../loader/loader';
import { pixi } from '../render/pixi';
import { eachFrame, startFrames } from '../time/frames';
import { fetchPatiently } from './lostFiles';
import { PageField } from './PageField';

/** Width of a thumb in pixels of the window. */
const THUMB = 40;
/**
 * Below this scale of the stage, the canvas gets two pixels for each pixel of the window, even on a low-resolution
 * screen. The browser scales them down, which keeps small letters readable.
 */
const SMALL = 0.5;
const FINEST = 2;

loader.readFile = fetchPatiently;

window.addEventListener('error', (event) => callHandler(event.error ?? event.message));
window.addEventListener('unhandledrejection', (event) => callHandler(event.reason));

/**
 * Opens the canvas and starts the frame loop. The stage keeps the aspect ratio that the window has now. If that changes
 * later, the whole stage stays visible, with empty bars at two sides.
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
  let fineness = window.devicePixelRatio;
  const adapt = () => {
    fineness = window.devicePixelRatio;
    pixi.resize(size.width, size.height, pixels());
    place();
  };
  window.addEventListener('resize', adapt);
  // The browser loads parts of the text font when a text first needs their characters.
  document.fonts.addEventListener('loadingdone', () => pixi.fontsChanged());
  listenToPointer(canvas, size);
  typing.field = new PageField(canvas, size);
  window.addEventListener('keydown', (event) => {
    if (keys.down(event.code, event.keyCode, event.key, event.repeat)) event.preventDefault();
  });
  window.addEventListener('keyup', (event) => keys.up(event.code, event.keyCode));
  window.addEventListener('blur', () => keys.reset());
  eachFrame('draw', () => {
    // A window that moves to a finer screen may keep its size.
    if (window.devicePixelRatio !== fineness) adapt();
    pixi.draw(top.drawn);
  });
  startFrames();
  return canvas;
}

function listenToPointer(canvas: HTMLCanvasElement, size: { width: number; height: number }): void {
  const stagePoint = (event: MouseEvent): [number, number] => {
    const box = canvas.getBoundingClientRect();
    return [
      ((event.clientX - box.left) / box.width) * size.width,
      ((event.clientY - box.top) / box.height) * size.height,
    ];
  };
  canvas.addEventListener('pointerdown', (event) => {
    canvas.setPointerCapture(event.pointerId);
    pointer.down(...stagePoint(event), event.pointerId);
  });
  canvas.addEventListener('pointermove', (event) => {
    pointer.move(...stagePoint(event), event.pointerId);
    canvas.style.cursor = pointer.overControl ? 'pointer' : '';
  });
  canvas.addEventListener('pointerup', (event) => {
    pointer.up(...stagePoint(event), event.pointerId);
    if (event.pointerType !== 'mouse') pointer.leave();
  });
  canvas.addEventListener('pointerleave', () => pointer.leave());
  canvas.addEventListener('pointercancel', (event) => pointer.cancel(event.pointerId));
  canvas.addEventListener('wheel', (event) => pointer.wheel(...stagePoint(event), event.deltaY), { passive: true });
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}
