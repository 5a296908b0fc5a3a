// Names that browsers report for a graphics card emulated in software.
const IMITATED = /swiftshader|llvmpipe|softpipe|software|basic render/i;

/**
 * Whether to draw with the graphics card. Some devices and web views have none, or emulate one at a few frames per
 * second. A page without an origin, such as one opened as a file, isn't allowed to upload pictures to it.
 */
export function hasGraphicsCard(): boolean {
  if (self.origin === 'null') return false;
  const canvas = document.createElement('canvas');
  const gl = canvas.getContext('webgl2') ?? canvas.getContext('webgl');
  if (!gl) return false;
  const details = gl.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl.getParameter(details ? details.UNMASKED_RENDERER_WEBGL : gl.RENDERER));
  gl.getExtension('WEBGL_lose_context')?.loseContext();
  return !IMITATED.test(name);
}
