/**
 * Chooses between WebGL and a plain canvas. Without a graphics card WebGL is emulated by the processor, and a plain
 * canvas is many times faster. And a browser that hides from websites what the machine can do may allow only small
 * textures: in Firefox, larger pictures became black squares.
 */

/** Names of programs that emulate a graphics card. */
const SOFTWARE = /swiftshader|llvmpipe|softpipe|basic render/i;
/** Largest side of a picture in the game. Many phones can't show larger ones. */
export const LARGEST_PICTURE = 4096;

export function preferredBackend(): 'webgl' | 'canvas' {
  const gl = document.createElement('canvas').getContext('webgl');
  if (!gl) return 'canvas';
  const names = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(names?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  const largest = Number(gl.getParameter(gl.MAX_TEXTURE_SIZE));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return SOFTWARE.test(name) || largest < LARGEST_PICTURE ? 'canvas' : 'webgl';
}
