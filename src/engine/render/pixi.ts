/** Makes PixiJS the renderer. Nodes are drawn by whatever renderer stands when they are made, so this comes first. */
import { PixiRenderer } from './PixiRenderer';
import { setRenderer } from './Renderer';

export const pixi = new PixiRenderer();
setRenderer(pixi);
