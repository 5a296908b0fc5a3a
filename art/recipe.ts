import type { Canvas } from './base/canvas.ts';

// Recipes describe how the pictures, sounds and data of a game are made. The default export of each file in a game's
// `art/` folder is a list of recipes. The builder makes their files and puts them into the game's `assets/`.

type Now<T> = T | Promise<T>;

/** Draws one finished picture, in exactly the size that its recipe states. */
export type Draw = () => Now<Canvas>;

/**
 * How a picture is stored.
 * - JPEG and WebP take a `quality` from 1 to 100, by default 82. WebP also keeps transparency.
 * - PNG takes a palette of 2, 4, 16 or 256 `colours`, by default 256. With 256, a `quality` below 100 uses fewer
 *   colours where the difference is hardly visible.
 * - With a palette, soft or colourful pictures show dots. They need `'all'` colours. A `tolerance` lets colours differ
 *   a little from the drawn ones. Nobody sees a difference of 5 (of 255), and the file gets two thirds smaller.
 */
export interface Storing {
  quality?: number;
  colours?: number | 'all';
  tolerance?: number;
}

/** One picture in one file. */
export interface PictureRecipe extends Storing {
  kind: 'picture';
  file: string;
  w: number;
  h: number;
  draw: Draw;
}

/** Frames of equal size, arranged in rows: a sprite sheet or a bitmap font. */
export interface GridRecipe extends Storing {
  kind: 'grid';
  file: string;
  /** Size of one frame. */
  w: number;
  h: number;
  columns: number;
  frames: Draw[];
}

/**
 * A picture of an atlas. Its `tolerance` replaces the atlas's own: 9 suits wood and grass, 3 suits smooth things like
 * windows.
 */
export interface AtlasFrame {
  w: number;
  h: number;
  draw: Draw;
  tolerance?: number;
}

/** Named pictures packed into one file, with a table of their places in it. */
export interface AtlasRecipe extends Storing {
  kind: 'atlas';
  file: string;
  /**
   * The format of the table.
   * - `table` is JSON that the game's code imports from `assets/tables/NAME.json`:
   *   { name: [x, y, w, h, trimX, trimY, fullW, fullH] }.
   * - `xml` is a file beside the picture: a `TextureAtlas` of `SubTexture`, with frameX … for trimmed frames.
   */
  form: 'xml' | 'table';
  /** Cuts transparent borders off (default true). The table keeps the full size. */
  trim?: boolean;
  /**
   * Splits a large atlas into several files, so that a changed button doesn't change the file of a board. Pictures
   * whose name matches the first pattern go into `NAME-1.png`, those that match the second into `NAME-2.png` … One
   * table lists all pictures. Each entry ends with the number of its file (`sheet="1"` in XML), except in the main
   * file.
   */
  apart?: RegExp[];
  frames: Record<string, AtlasFrame>;
}

/**
 * One sound in all `formats`. `file` is its name without extension. `make` returns channels with samples from −1 to 1
 * at 48 kHz.
 */
export interface SoundRecipe {
  kind: 'sound';
  file: string;
  formats: SoundFormat[];
  /** Music gets a lower bit rate than effects. */
  music?: boolean;
  make: () => Now<Float64Array[]>;
}
export type SoundFormat = 'ogg' | 'm4a' | 'mp3' | 'wav';

/** A file that is written or copied without changes, for example a font or data. */
export interface DataRecipe {
  kind: 'data';
  file: string;
  make: () => Now<string | Uint8Array>;
}

export type Recipe = PictureRecipe | GridRecipe | AtlasRecipe | SoundRecipe | DataRecipe;

export const picture = (file: string, w: number, h: number, draw: Draw, storing: Storing = {}): PictureRecipe => ({
  kind: 'picture',
  file,
  w,
  h,
  draw,
  ...storing,
});
export const grid = (o: Omit<GridRecipe, 'kind'>): GridRecipe => ({ kind: 'grid', ...o });
type Atlas = Omit<AtlasRecipe, 'kind' | 'form'> & Partial<Pick<AtlasRecipe, 'form'>>;
export const atlas = ({ file, form = 'table', ...more }: Atlas): AtlasRecipe => ({
  kind: 'atlas',
  file,
  form,
  ...more,
});
export const sound = (o: Omit<SoundRecipe, 'kind'>): SoundRecipe => ({ kind: 'sound', ...o });
export const data = (file: string, make: DataRecipe['make']): DataRecipe => ({ kind: 'data', file, make });
