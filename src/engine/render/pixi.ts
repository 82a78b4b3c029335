/** Makes PixiJS the renderer. Import this first: a node keeps the renderer that was set when it was created. */
import { PixiRenderer } from './PixiRenderer';
import { setRenderer } from './Renderer';

export const pixi = new PixiRenderer();
setRenderer(pixi);
