/**
 * Chooses between WebGL and a plain canvas. Without a graphics card WebGL runs on the processor, and the browser's plain
 * canvas is many times as fast.
 */

/** Names of programs that stand in for a graphics card. */
const SOFTWARE = /swiftshader|llvmpipe|softpipe|basic render/i;

export function wayToDraw(): 'webgl' | 'canvas' {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return 'canvas';
  const names = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(names?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return SOFTWARE.test(name) ? 'canvas' : 'webgl';
}
