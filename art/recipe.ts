import type { Canvas } from './base/canvas.ts';

// What a game's `art/` folder says of its pictures, sounds and data. Each file there has a list of these as its
// default export; the builder makes the files and puts them into the game's `assets/`.

type Now<T> = T | Promise<T>;

/** Draws one picture, finished, in exactly its size. */
export type Draw = () => Now<Canvas>;

/**
 * How a picture is stored: names ending in .jpg or .webp in a `quality` from 1 to 100, 82 by default (WebP also keeps
 * what is transparent). PNG takes a palette of `colours`: 2, 4, 16 or 256, the default; of 256, a lower `quality` than
 * 100 leaves out those that are hardly missed. Soft or many-coloured pictures show dots in a palette: they take `'all'`
 * colours, and a `tolerance` of 5 (of 255), which nobody sees, takes off two thirds of their weight.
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

/** Frames of one size in rows, as sprite sheets and bitmap fonts have them. */
export interface GridRecipe extends Storing {
  kind: 'grid';
  file: string;
  /** Size of one frame. */
  w: number;
  h: number;
  columns: number;
  frames: Draw[];
}

/** A picture of an atlas. Its own `tolerance` counts before the atlas's: 9 for wood and grass, 3 for smooth caps and windows. */
export interface AtlasFrame {
  w: number;
  h: number;
  draw: Draw;
  tolerance?: number;
}

/** Named pictures packed into one file, with a table of where they lie. */
export interface AtlasRecipe extends Storing {
  kind: 'atlas';
  file: string;
  /**
   * Where the table goes: by default (`table`) as JSON for the game's code to import, `assets/tables/NAME.json`:
   * { name: [x, y, w, h, trimX, trimY, fullW, fullH] }; `xml` beside the picture (`TextureAtlas` of `SubTexture`, trimmed
   * frames with frameX …).
   */
  form: 'xml' | 'table';
  /** Cuts transparent borders away (default true); the table keeps the full size. */
  trim?: boolean;
  /**
   * Splits a large atlas: pictures whose name the first pattern matches go into a file of their own, `NAME-1.png`, those
   * of the next into `NAME-2.png` … All stay in one table; a place there ends with the number of its file, 0 left out
   * (in XML it is `sheet="1"`). So a changed button doesn't store a board again.
   */
  apart?: RegExp[];
  frames: Record<string, AtlasFrame>;
}

/** One sound in the encodings asked for: `file` without its ending. Channels hold samples from −1 to 1 at 48 kHz. */
export interface SoundRecipe {
  kind: 'sound';
  file: string;
  formats: SoundFormat[];
  /** Music is encoded at a fixed rate. */
  music?: boolean;
  make: () => Now<Float64Array[]>;
}
export type SoundFormat = 'ogg' | 'm4a' | 'mp3' | 'wav';

/** A file that is written or copied as it is: fonts, data. */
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
