/** Makes PixiJS the renderer. Import this first: a node keeps the renderer that was set when it was created. */

import { setRenderer } from '../display/Renderer';
import { PixiRenderer } from './PixiRenderer';

export const pixi = new PixiRenderer();
setRenderer(pixi);
