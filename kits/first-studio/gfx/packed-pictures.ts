import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import { drawPicture } from './pixels.ts';

interface Size {
  width: number;
  height: number;
}

/**
 * Places pictures in rows, from the left, with gaps of one pixel. If there are too many, the last ones extend beyond
 * the lower edge.
 */
export function inRows(sizes: readonly Size[], width: number): Rectangle[] {
  const [at, row] = [{ x: 0, y: 0 }, { height: 0 }];
  return sizes.map((size) => {
    if (at.x + size.width > width) {
      Object.assign(at, { x: 0, y: at.y + row.height + 1 });
      row.height = 0;
    }
    row.height = Math.max(row.height, size.height);
    const place = new Rectangle(at.x, at.y, size.width, size.height);
    at.x += size.width + 1;
    return place;
  });
}

/**
 * Copies pictures from several files into one, so that they can be drawn in a single call. The last picture gets the
 * first place.
 */
export function packPictures(
  pictures: readonly (readonly [name: string, picture: Texture])[],
  { width = 1024, height = 1024, density = 1 } = {},
): Record<string, Texture> {
  const packed = [...pictures].reverse();
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d')!;
  const places = inRows(
    packed.map(([, { orig }]) => ({ width: orig.width * density, height: orig.height * density })),
    width,
  );
  packed.forEach(([, picture], i) => void drawPicture(context, picture, places[i]!.x, places[i]!.y, density));
  const source = new CanvasSource({ resource: canvas, resolution: density });
  const inUnits = ({ x, y, width: w, height: h }: Rectangle) =>
    new Rectangle(x / density, y / density, w / density, h / density);
  return Object.fromEntries(packed.map(([name], i) => [name, new Texture({ source, frame: inUnits(places[i]!) })]));
}
