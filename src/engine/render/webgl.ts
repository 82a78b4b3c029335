/**
 * Which way to draw. Without a graphics card the browser's plain canvas is many times as fast as WebGL, which then runs on
 * the processor.
 */
import type { CanvasRenderer, Renderer } from 'pixi.js';

/** Names of what draws in place of a graphics card. */
const SOFTWARE = /swiftshader|llvmpipe|softpipe|basic render/i;

export function wayToDraw(): 'webgl' | 'canvas' {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return 'canvas';
  const names = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(names?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return SOFTWARE.test(name) ? 'canvas' : 'webgl';
}

/**
 * On a plain canvas the library remembers how it mixed colours last, though the canvas may have gone back to an older way
 * since: behind a light that adds its colours, texts would add theirs. So the canvas is told each time.
 */
export function mixAnew(renderer: Renderer): void {
  if ('gl' in renderer) return;
  const { canvasContext } = renderer as CanvasRenderer;
  canvasContext.setBlendMode = (blend) => {
    canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[blend] ?? 'source-over';
  };
}

/**
 * On a plain canvas the library keeps every shape that it has drawn, also destroyed ones, and stumbles over them later.
 * It keeps them for their graphics memory only, which they don't have there.
 */
export function keepNoShapes(renderer: Renderer): void {
  if ('gl' in renderer) return;
  Object.assign(renderer.renderPipes.graphics, { _managedGraphics: { add() {}, destroy() {} } });
}
