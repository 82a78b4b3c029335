/**
 * Which way to draw. Without a graphics card the browser's plain canvas is many times as fast as WebGL, which then runs on
 * the processor.
 */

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
