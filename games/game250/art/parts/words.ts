import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  digitFrames,
  fan,
  fitted,
  glyphs,
  INK,
  type LetterLook,
  letters,
  MESSAGE,
  type Paper,
  type Path,
  print,
  roundRect,
  slant,
  solid,
  union,
  type WordLook,
  wordPicture,
} from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';
import { type Language, WORD_DENSITY, WORD_PLACES, WORD_SHEET, type WordName } from '../../rules/word-places.ts';

const WORDS: Record<Language, Record<WordName, string>> = {
  en: {
    GO: 'GO!',
    tooor: 'GOAL!',
    daneben: 'NO GOAL',
    aufstieg: 'LEVEL UP!',
    neuer_highscore: 'NEW RECORD!',
    level: 'LEVEL',
    punkte: 'SCORE',
    highscore: 'RECORD',
    sekunden: 'SECONDS',
    abr_tore: 'GOALS',
    abr_quote: 'ACCURACY',
    abr_quota: 'ACCURACY',
    abr_prozent: '%',
    abr_zeit: 'TIME',
    abr_daneben: 'MISSED',
  },
  fr: {
    GO: 'TIREZ !',
    tooor: 'BUT !',
    daneben: 'RATÉ',
    aufstieg: 'ÉTAPE +1 !',
    neuer_highscore: 'NOUVEAU RECORD !',
    level: 'ÉTAPE',
    punkte: 'SCORE',
    highscore: 'RECORD',
    sekunden: 'SECONDES',
    abr_tore: 'BUTS',
    abr_quote: 'PRÉCISION',
    abr_quota: 'PRÉCISION',
    abr_prozent: '%',
    abr_zeit: 'TEMPS',
    abr_daneben: 'RATÉS',
  },
};

/** Messages that spring up over the pitch. All other words are captions on dark plates. */
const MESSAGES: Partial<Record<WordName, WordLook>> = {
  GO: MESSAGE.gold,
  tooor: MESSAGE.gold,
  daneben: { ...MESSAGE.loss, size: 80 },
  aufstieg: MESSAGE.ice,
  neuer_highscore: { ...MESSAGE.win, warp: fan(900) },
};

const caption = (text: string, w: number, h: number): Draw =>
  fitted(w, h, (paper) => print(paper, text, 0, 0, 60, '#c6cdff'), [-200, -70, 200, 30]);

/** How much of its place a short word fills. Otherwise it would be larger than the other captions. */
const SHORT: Partial<Record<string, number>> = { BUTS: 0.83 };

/** The sheet with all words in one language. Each word is where the game expects it. */
export function wordSheet(language: Language): Canvas {
  const k = WORD_DENSITY;
  const [canvas, g] = newCanvas(WORD_SHEET.w * k, WORD_SHEET.h * k);
  for (const [name, { x, y, w, h }] of Object.entries(WORD_PLACES) as [WordName, (typeof WORD_PLACES)[WordName]][]) {
    const text = WORDS[language][name];
    const look = MESSAGES[name];
    const draw = look ? wordPicture(text, w * k, h * k, look) : caption(text, w * k * (SHORT[text] ?? 1), h * k);
    g.drawImage(draw() as Canvas, x * k, y * k);
  }
  return canvas;
}

const NUMBER = {
  face: ['#ffffff', '#fff4d8'],
  body: ['#1d1f55', '#12143c'],
  depth: [0, 3.4],
  inkWidth: 0,
  edge: 2,
} satisfies LetterLook;

const SMALL_WIDTHS = [39, 39, 40, 41, 39, 40, 40, 41, 44, 38];
const LARGE_WIDTHS = [56, 54, 56, 57, 55, 55, 56, 59, 63, 54];

type Frames = Record<string, { w: number; h: number; draw: Draw }>;
const sign = (text: string, w: number, h: number, size: number, look: LetterLook) => ({
  w,
  h,
  draw: digitFrames(w, h, { signs: text, size, ...look })[0]!,
});

export const digits: Frames = Object.fromEntries([
  ...SMALL_WIDTHS.map((w, i) => [`zahl${i}`, sign(String(i), w, 59, 66, NUMBER)]),
  ...LARGE_WIDTHS.map((w, i) => [`zahl${i}_gross`, sign(String(i), w, 85, 84, {})]),
  ['doppelpunkt', sign(':', 18, 59, 66, NUMBER)],
  ['einzelpunkt', sign('.', 18, 59, 66, NUMBER)],
  ['doppelpunkt_gross', sign(':', 25, 85, 84, {})],
  ['einzelpunkt_gross', sign('.', 24, 85, 84, {})],
]);

const BUILD = { keyWidth: 3, inkWidth: 4.6, edge: 5 } satisfies LetterLook;
const GOLD = { face: ['#FFF7DC', '#FFD23F', '#FF9A1F'], body: ['#1f5cc8', '#152a70'] } satisfies LetterLook;
const WHITE = { face: ['#ffffff', '#eef6ff', '#bcdcff'], body: ['#1f5cc8', '#152a70'] } satisfies LetterLook;

/** A line of text in which the letter number `round` is a football. */
function lineWithBall(
  paper: Paper,
  text: string,
  round: number,
  [x, y]: readonly [number, number],
  size: number,
  look: LetterLook,
  picture: Canvas,
): void {
  const line = glyphs(text, { size, track: size * 0.02, warp: slant(0.1) });
  const start = x - line.width / 2;
  const hole = line.shapes[round]!;
  letters(
    paper,
    line.shapes.filter((shape) => shape !== hole),
    start,
    y,
    { ...BUILD, depth: [0, size * 0.095], ...look },
  );
  const [left, top, right, bottom] = hole.getBounds();
  const r = Math.max(right - left, bottom - top) / 2 - 1;
  const g = paper.at([start + (left + right) / 2, y + (top + bottom) / 2]);
  g.fillStyle = INK;
  g.fill(circle(0, size * 0.07, r + 5));
  g.fill(circle(0, 0, r + 5));
  g.drawImage(picture, -r, -r, 2 * r, 2 * r);
}

/** The upper right corner of a goal. Its inner corner is at `x`, `y`. */
function goalCorner(paper: Paper, x: number, y: number, across: number, down: number): void {
  const thick = 21;
  const g = paper.at([x, y]);
  g.strokeStyle = 'rgba(255,255,255,.5)';
  g.lineWidth = 2.4;
  g.beginPath();
  for (let i = 1; i * 23 < across; i++) {
    g.moveTo(-i * 23, 0);
    g.lineTo(-i * 23 - 10, down * (1 - i * 0.05) - 12);
  }
  for (let i = 1; i * 23 < down; i++) {
    g.moveTo(0, i * 23);
    g.lineTo(-across * (1 - (i * 23) / down) - 8, i * 23 + 6);
  }
  g.stroke();
  const post: Path = union(roundRect(-across, -thick, across + thick, thick, 9), roundRect(0, -thick, thick, down, 9));
  solid(paper, post, {
    at: [x, y],
    fill: ['#ffffff', '#e4ebf8'],
    inkWidth: 4.6,
    edge: 8,
    depth: 4,
    wall: '#9fb0d2',
  });
}

const titleBall = () => ball(football(), 300, { fine: 2 });

/** "TOP CORNER" in two lines, with a ball that flies into the top corner of a goal. */
export const title = (w: number, h: number): Draw =>
  fitted(
    w,
    h,
    (paper) => {
      const picture = titleBall();
      goalCorner(paper, 196, -128, 330, 214);
      const top = glyphs('TOP', { size: 108, track: 3, warp: slant(0.1) });
      letters(paper, top.shapes, -196, -22, { ...BUILD, depth: [0, 10], ...WHITE });
      const corner = glyphs('CORNER', { size: 122, track: 3, warp: slant(0.1) });
      letters(paper, corner.shapes, -corner.width / 2, 92, { ...BUILD, depth: [0, 11], ...GOLD });
      const g = paper.at([146, -78]);
      g.fillStyle = INK;
      g.fill(circle(0, 5, 47));
      g.fill(circle(0, 0, 47));
      g.drawImage(picture, -42, -42, 84, 84);
    },
    [-330, -240, 330, 200],
  );

/** "TOP CORNER" in one line, with a ball in place of the first O. */
export const titleLine = (w: number, h: number, look: 'gold' | 'white'): Draw =>
  fitted(
    w,
    h,
    (paper) => lineWithBall(paper, 'TOP CORNER', 1, [0, 0], 100, look === 'gold' ? GOLD : WHITE, titleBall()),
    [-400, -150, 400, 80],
  );
