/** A stage that is drawn only when a measurement asks for it. Import this file first. */
import '../src/engine/render/pixi';
import { loadTheme } from '../src/engine/controls';
import { stage } from '../src/engine/display/stage';
import { loader } from '../src/engine/loader/loader';
import { pixi } from '../src/engine/render/pixi';
import { runFrame } from '../src/engine/time/frames';

/** The stage is drawn small. Machines for tests have no graphics card, and large pictures would only measure that. */
export const RESOLUTION = 0.1;

const canvas = document.createElement('canvas');
// Without a graphics card, another way of drawing would be chosen. Players have one.
await pixi.open(canvas, 1920, 1080, RESOLUTION, 'webgl');

/** Loads the pictures of the theme, since screens are measured with them. */
await new Promise<void>((done) => {
  loadTheme(done);
  const frame = setInterval(() => (loader.busy ? runFrame(16) : clearInterval(frame)), 5);
});

/** Runs and draws one frame, as the game does. */
export function drawStage(): void {
  runFrame(16);
  pixi.draw(stage.drawn);
}

/** Waits until everything is drawn, so that the rest isn't added to the next measurement. */
export function finishDrawing(): void {
  const gl = canvas.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** Number of pictures in graphics memory. */
export const pictureCount = () => pixi.pictureCount;

export { stage };
