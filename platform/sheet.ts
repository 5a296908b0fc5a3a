import { Rectangle, Texture, type TextureOptions } from 'pixi.js';
import { loadImage, loadUnpacked } from './images.ts';

/** Where a picture lies in its file. If its transparent border was trimmed, also its offset and full size. */
export type Place = readonly [
  x: number,
  y: number,
  w: number,
  h: number,
  trimX?: number,
  trimY?: number,
  fullW?: number,
  fullH?: number,
  /** Index of the file, if the sheet has several. */
  file?: number,
];
export type Places = Record<string, Place>;

/** Loads a texture; an empty one if that fails, which draws nothing. If the file comes later, `late` gets it. */
export async function loadTexture(address: string, late?: (texture: Texture) => void): Promise<Texture> {
  const image = await loadImage(address, late && ((found) => late(Texture.from(found))), true);
  return image ? Texture.from(image) : Texture.EMPTY;
}

/** Like `loadTexture`, but uploading it to the graphics card doesn't interrupt play. It takes more memory. */
export async function loadQuickTexture(address: string, late?: (texture: Texture) => void): Promise<Texture> {
  const image = await loadUnpacked(address, late && ((found) => late(Texture.from(found))));
  return image ? Texture.from(image) : Texture.EMPTY;
}

/** A texture for a part of a picture. */
function cut(options: TextureOptions): Texture {
  const part = new Texture(options);
  // This listener would keep the texture in memory as long as its source. It is only needed if the source is resized.
  part.source.off('resize', part.update, part);
  return part;
}

/**
 * Cuts named textures from a sprite sheet of one or several files. Trimmed ones behave as if they weren't. If a file is
 * missing, its textures are empty, and can get their `source` later.
 */
export function cutSheet(whole: Texture | readonly Texture[], places: Places): Record<string, Texture> {
  const files = [whole].flat() as Texture[];
  const textures: Record<string, Texture> = {};
  for (const [name, [x, y, w, h, trimX = 0, trimY = 0, fullW = w, fullH = h, file = 0]] of Object.entries(places)) {
    const { source } = files[file] ?? Texture.EMPTY;
    textures[name] = cut({
      source,
      dynamic: source === Texture.EMPTY.source,
      frame: new Rectangle(x, y, w, h),
      orig: new Rectangle(0, 0, fullW, fullH),
      trim: new Rectangle(trimX, trimY, w, h),
    });
  }
  return textures;
}

/** Cuts frames of one size, row by row, from a picture, which may itself be part of a sheet. */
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
