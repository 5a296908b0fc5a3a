import finePlaces from '../assets/tables/fine.json';
import { type Frame, frame, sprites_2x, WORDS } from '../rules/atlas.ts';
import { WORD_DENSITY } from '../rules/word-places.ts';

// The loaded pictures. Missing ones aren't drawn. Late ones appear as soon as they have loaded.

type Picture = CanvasImageSource | null;

export const loadedPictures = {
  hintergrund: null as Picture,
  /** By the number of the file. */
  sprites: [null, null, null, null] as Picture[],
  sponsorPNG: null as HTMLImageElement | null,
  /** Pictures with more pixels: title, board, plates, sound button, grass, and the ball near the camera. */
  fontPNG: null as Picture,
  /** The stands, with more pixels than in the sheet. */
  stadium: null as Picture,
};

type Rect = readonly [x: number, y: number, w: number, h: number];
const fine = finePlaces as unknown as Record<string, Rect>;

/** Pictures of the sheet that also exist with more pixels. */
const finer = new Map<Frame, { from: 'fontPNG' | 'stadium'; rect: Rect }>(
  Object.entries(fine)
    .filter(([name]) => name in sprites_2x && !/^(all|ball)\d/.test(name))
    .map(([name, rect]) => [frame(name), { from: 'fontPNG', rect }]),
);
finer.set(frame('parallax_vorne_klein'), { from: 'stadium', rect: [0, 0, 1600, 514] });

/** The kits of later goalkeepers are in a separate file. Until it has loaded, these goalkeepers wear the first kit. */
const firstKits = new Map(
  Object.entries(sprites_2x)
    .filter(([name]) => /^(blau|gelb|rot|grau)_/.test(name))
    .map(([name, kit]) => [kit, frame(name.replace(/^[a-z]+/, 'gruen'))]),
);

const opaque = new Set(['gras_dunkel', 'gras_hell', 'gras_hell_tor', 'parallax_vorne_klein'].map(frame));

/** Draws a picture, or only its upper `part`. */
export function put(
  context: CanvasRenderingContext2D,
  wanted: Frame,
  dx: number,
  dy: number,
  dw: number,
  dh: number,
  part = 1,
): void {
  const picture = loadedPictures.sprites[wanted.file] ? wanted : (firstKits.get(wanted) ?? wanted);
  const better = finer.get(picture);
  const fineImage = better && loadedPictures[better.from];
  const image = fineImage || loadedPictures.sprites[picture.file];
  if (!image) return;
  const k = picture.file === WORDS ? WORD_DENSITY : 1;
  const [x, y, w, h] = fineImage
    ? better.rect
    : ([picture.x * k, picture.y * k, picture.w * k, picture.h * k] as const);
  if (!opaque.has(picture)) {
    context.drawImage(image, x, y, w, h * part, dx, dy, dw, dh);
    return;
  }
  // Leave out the edges of pictures without transparency, because they mix with neighbouring pictures in the sheet.
  const rows = fineImage ? 4 : 1;
  context.drawImage(image, x + 8, y + rows, w - 16, h * part - 2 * rows, dx, dy, dw, dh);
}

/** Draws a picture that only the fine sheet has. */
export function putFine(
  context: CanvasRenderingContext2D,
  name: string,
  dx: number,
  dy: number,
  dw: number,
  dh: number,
): boolean {
  const rect = fine[name];
  if (!rect || !loadedPictures.fontPNG) return false;
  context.drawImage(loadedPictures.fontPNG, rect[0], rect[1], rect[2], rect[3], dx, dy, dw, dh);
  return true;
}
