import { Rectangle, Texture, type TextureOptions } from 'pixi.js';
import { loadImage, loadUnpacked } from './images.ts';

/** Where a picture lies in its file; a trimmed one also tells its place in its full size. */
export type Place = readonly [
  x: number,
  y: number,
  w: number,
  h: number,
  trimX?: number,
  trimY?: number,
  fullW?: number,
  fullH?: number,
  /** Which of the sheet's files, when it has several. */
  file?: number,
];
export type Places = Record<string, Place>;

/**
 * One texture from a file; an empty one, which draws nothing, when the file can't be had. `late` gets the true one
 * should it still come.
 */
export async function loadTexture(address: string, late?: (texture: Texture) => void): Promise<Texture> {
  const image = await loadImage(address, late && ((found) => late(Texture.from(found))), true);
  return image ? Texture.from(image) : Texture.EMPTY;
}

/** The same, quick to be handed to the graphics card in the middle of play; it takes more memory. */
export async function loadQuickTexture(address: string, late?: (texture: Texture) => void): Promise<Texture> {
  const image = await loadUnpacked(address, late && ((found) => late(Texture.from(found))));
  return image ? Texture.from(image) : Texture.EMPTY;
}

/** A part of a picture. It lives as long as its user: the picture's source would keep it for good. */
function cut(options: TextureOptions): Texture {
  const part = new Texture(options);
  // Only a source that changes its size needs to know its parts.
  part.source.off('resize', part.update, part);
  return part;
}

/** Cuts named textures from a packed sheet of one file or several. They behave as if each had its full size. */
export function cutSheet(whole: Texture | readonly Texture[], places: Places): Record<string, Texture> {
  const files = [whole].flat() as Texture[];
  const textures: Record<string, Texture> = {};
  for (const [name, [x, y, w, h, trimX = 0, trimY = 0, fullW = w, fullH = h, file = 0]] of Object.entries(places)) {
    textures[name] = cut({
      source: (files[file] ?? Texture.EMPTY).source,
      frame: new Rectangle(x, y, w, h),
      orig: new Rectangle(0, 0, fullW, fullH),
      trim: new Rectangle(trimX, trimY, w, h),
    });
  }
  return textures;
}

/** Cuts frames of one size, row by row, from a picture that may lie in a sheet itself. */
export function cutGrid(whole: Texture, w: number, h: number, count?: number): Texture[] {
  const columns = Math.max(1, Math.floor(whole.width / w));
  const all = count ?? columns * Math.floor(whole.height / h);
  const { x, y } = whole.frame;
  return Array.from({ length: all }, (_, i) =>
    cut({
      source: whole.source,
      frame: new Rectangle(x + (i % columns) * w, y + Math.floor(i / columns) * h, w, h),
    }),
  );
}
