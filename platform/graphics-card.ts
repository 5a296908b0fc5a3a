// What browsers call a graphics card that is only imitated by the processor.
const IMITATED = /swiftshader|llvmpipe|softpipe|software|basic render/i;

/**
 * Whether pictures are best drawn by a graphics card. Some devices and web views have none, or imitate one, at a few
 * frames a second; and a page without an origin, such as one opened as a file, may not give it pictures.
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
