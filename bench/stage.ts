/** A stage that is drawn when a measure says so, not by the page's own loop. Import it before all else. */
import '../src/engine/render/pixi';
import { stage } from '../src/engine/display/stage';
import { loader } from '../src/engine/loader/loader';
import { pixi } from '../src/engine/render/pixi';
import { loadTheme } from '../src/engine/theme';
import { runFrame } from '../src/engine/time/frames';

/** Few pixels: what is measured is the program, not a graphics card that a machine for tests does not have. */
export const RESOLUTION = 0.1;

const canvas = document.createElement('canvas');
// As on a graphics card, which a machine for tests does not have.
await pixi.open(canvas, 1920, 1080, RESOLUTION, 'webgl');

/** Screens are measured with their pictures. */
await new Promise<void>((done) => {
  loadTheme(done);
  const frame = setInterval(() => (loader.busy ? runFrame(16) : clearInterval(frame)), 5);
});

/** One whole frame, as the page's loop runs it. */
export function drawStage(): void {
  runFrame(16);
  pixi.draw(stage.drawn);
}

/** Waits until the graphics side has done all its work, so that none of it falls into the next measurement. */
export function finishDrawing(of = canvas): void {
  const gl = of.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** Pictures in graphics memory. */
export const pictureCount = () => pixi.pictureCount;

export { stage };
