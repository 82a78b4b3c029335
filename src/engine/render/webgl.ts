/**
 * Chooses between WebGL and a plain canvas. Without a graphics card WebGL is emulated by the processor, and a plain
 * canvas is many times faster.
 */

/** Names of programs that emulate a graphics card. */
const SOFTWARE = /swiftshader|llvmpipe|softpipe|basic render/i;

export function preferredBackend(): 'webgl' | 'canvas' {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return 'canvas';
  const names = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(names?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return SOFTWARE.test(name) ? 'canvas' : 'webgl';
}
