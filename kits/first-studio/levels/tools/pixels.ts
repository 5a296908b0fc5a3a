import type { Texture } from 'pixi.js';
import type { Pixels } from './mask-picture.ts';

const NOTHING: Pixels = { width: 1, height: 1, data: new Uint32Array(1) };

/**
 * The pixels of a picture in its full size, `density` to a unit. One that hasn't come, or that the page may not read
 * because it was opened as a file, has a single empty one: nothing is left to do then.
 */
export function readPixels(texture: Texture, density = texture.source.resolution): Pixels {
  try {
    return texture.source.resource ? read(texture, density) : NOTHING;
  } catch {
    return NOTHING;
  }
}

function read({ source, frame, trim, orig }: Texture, density: number): Pixels {
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(orig.width * density);
  canvas.height = Math.ceil(orig.height * density);
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  const from = source.resolution;
  context.drawImage(
    source.resource as CanvasImageSource,
    frame.x * from,
    frame.y * from,
    frame.width * from,
    frame.height * from,
    (trim?.x ?? 0) * density,
    (trim?.y ?? 0) * density,
    frame.width * density,
    frame.height * density,
  );
  const { width, height } = canvas;
  return { width, height, data: new Uint32Array(context.getImageData(0, 0, width, height).data.buffer) };
}
