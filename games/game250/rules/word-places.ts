// Pictures with words are on separate sheets, one per language. All these sheets have the same places.

/** Names and sizes of the pictures: first the messages, then the captions on dark plates. */
const SIZES = {
  GO: [205, 111],
  tooor: [366, 111],
  daneben: [291, 72],
  aufstieg: [328, 103],
  neuer_highscore: [446, 85],
  level: [115, 43],
  punkte: [121, 42],
  highscore: [146, 44],
  sekunden: [243, 60],
  abr_tore: [115, 42],
  abr_quote: [209, 42],
  abr_quota: [207, 42],
  abr_prozent: [35, 42],
  abr_zeit: [102, 44],
  abr_daneben: [139, 45],
} as const;

export type WordName = keyof typeof SIZES;
export const LANGUAGES = ['en', 'fr'] as const;
export type Language = (typeof LANGUAGES)[number];

/** Pixels per unit, and the sheet's width in units. */
export const WORD_DENSITY = 2;
const WIDTH = 760;
const GAP = 4;

interface Place {
  x: number;
  y: number;
  w: number;
  h: number;
}

function inRows(): { places: Record<WordName, Place>; height: number } {
  const places = {} as Record<WordName, Place>;
  let [x, y, row] = [0, 0, 0];
  for (const [name, [w, h]] of Object.entries(SIZES) as [WordName, readonly [number, number]][]) {
    if (x + w > WIDTH) [x, y, row] = [0, y + row + GAP, 0];
    places[name] = { x, y, w, h };
    x += w + GAP;
    row = Math.max(row, h);
  }
  return { places, height: y + row };
}

const { places, height } = inRows();
export const WORD_PLACES = places;
export const WORD_SHEET = { w: WIDTH, h: height };
