/** Colours that go well together: shirt, pattern and shorts. The numbers are rows in the games' table of colours. */
const OUTFITS = [
  [1, 0, 0],
  [2, 0, 0],
  [0, 1, 1],
  [3, 2, 2],
  [8, 0, 0],
  [11, 3, 11],
  [14, 0, 0],
  [9, 3, 9],
  [18, 11, 11],
  [7, 14, 0],
  [0, 2, 2],
  [20, 13, 13],
  [5, 16, 5],
  [4, 0, 4],
  [6, 9, 9],
  [16, 7, 7],
  [1, 11, 11],
  [3, 8, 8],
  [2, 1, 2],
  [0, 11, 11],
  [13, 18, 0],
  [14, 7, 7],
  [15, 1, 15],
  [17, 9, 0],
  [12, 3, 12],
  [10, 20, 10],
  [0, 20, 20],
  [18, 2, 2],
  [19, 16, 16],
  [9, 0, 0],
  [4, 3, 10],
  [11, 1, 0],
] as const;
const PATTERNS = 14;

const code = (pattern: number, outfit: readonly number[]) =>
  [pattern, ...outfit].map((part) => String(part).padStart(2, '0')).join('');

/** The kits of a club, by its league's number and its row in that league. Home and away shirts differ in colour. */
export function kitsOf(league: number, row: number): [home: string, away: string] {
  const home = (row * 7 + league * 5) % OUTFITS.length;
  let away = (home + 11) % OUTFITS.length;
  while (OUTFITS[away]![0] === OUTFITS[home]![0]) away = (away + 1) % OUTFITS.length;
  const pattern = (row * 5 + league * 3) % PATTERNS;
  return [code(pattern + 1, OUTFITS[home]!), code(((pattern + 4) % PATTERNS) + 1, OUTFITS[away]!)];
}

/** The kit of a country, with a simple pattern and the country's colours. */
export const countryKit = (pattern: number, ...outfit: [shirt: number, second: number, shorts: number]): string =>
  code(pattern, outfit);
