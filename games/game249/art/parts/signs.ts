import type { Canvas } from '../../../../art/base/canvas.ts';
import {
  bulge,
  circle,
  cut,
  glyphs,
  ICONS,
  INK,
  letters,
  moved,
  newPath,
  type Paper,
  type Path,
  panel,
  polygon,
  roundRect,
  SIGN,
  solid,
  stroke,
  TONES,
  union,
} from '../../../../art/ui/index.ts';
import { ball, football, trophy } from '../../../../art/world/index.ts';
import type { Margins } from '../../view/fine-pictures.ts';

// Words, keys and boards. Each is painted from the upper left corner of its frame.

const BUILD = { keyWidth: 2.6, inkWidth: 4, edge: 4.6 };

/** The game's name, 429 × 192. */
export function logo(paper: Paper): void {
  const cup: Canvas = trophy(Math.round(150 * paper.k), Math.round(178 * paper.k), {
    turn: -0.3,
    noShadow: true,
    badge: false,
  });
  const behind = paper.at();
  behind.save();
  // Cut off the foot of the cup, which would stick out below the letters.
  behind.beginPath();
  behind.rect(0, 0, 429, 104);
  behind.clip();
  paper.at([354, 86, 0.96, 0.16]).drawImage(cup, -66, -84, 132, 157);
  behind.restore();
  const small = glyphs('FOOTBALL', { size: 58, track: 3, warp: bulge(0.06) });
  const start = 180 - small.width / 2;
  const round = small.shapes[1]!;
  const face = ['#ffffff', '#f4fbe8', '#cfe8b8'];
  const body = ['#1C7A3C', '#0F5534'] as const;
  letters(
    paper,
    small.shapes.filter((shape) => shape !== round),
    start,
    80,
    { ...BUILD, depth: [0, 6], face, body },
  );
  const [left, top, right, bottom] = round.getBounds();
  const r = (bottom - top) / 2 - 2;
  const at = [start + (left + right) / 2, 72 + (top + bottom) / 2 + 1] as const;
  const c = paper.at([...at]);
  c.fillStyle = INK;
  c.fill(circle(0, 6, r + 4));
  c.fill(circle(0, 0, r + 4));
  const picture: Canvas = ball(football(), Math.round(2 * r * paper.k));
  c.drawImage(picture, -r, -r, 2 * r, 2 * r);
  const line = glyphs('LEAGUE', { size: 98, track: 2, warp: bulge(0.12) });
  letters(paper, line.shapes, 200 - line.width / 2, 152, {
    ...BUILD,
    depth: [0, 9],
    face: ['#F4FFC9', '#9BE83F', '#2FA03A'],
    body: ['#15683A', '#0A3F2A'],
  });
}

/** A golden word, as large as its frame of 420 × 45 and the margins allow. It stays below `from`. */
export function banner(paper: Paper, text: string, { top, bottom }: Margins, from = -top): void {
  const height = 45 + bottom - from;
  const size = Math.min((height - 12) / 1.04, (400 / text.length) * 1.75);
  const middle = (45 + bottom + from) / 2 - size * 0.03;
  const line = glyphs(text, { size, track: 2, warp: bulge(0.14) });
  const u = size / 90;
  letters(paper, line.shapes, 210 - line.width / 2, middle + size * 0.355 - 3 * u, {
    face: ['#FFFBD6', '#FFCE3A', '#F78F1E'],
    body: ['#C2410C', '#7A1F10'],
    depth: [0, 7 * u],
    keyWidth: 2.6 * u,
    inkWidth: 4.4 * u,
    edge: 5 * u,
    shadow: 0.4,
  });
}

const LETTER_SIZE = 42;
/** Characters that exist as letters of the title. */
const SIGNS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ!'];
export const titleWidths = (): number[] =>
  SIGNS.map((sign) => Math.round(10 * glyphs(sign, { size: LETTER_SIZE }).width) / 10);

/** One of these characters in the style of the title, on the left of a cell of 40 × 48. */
export function titleLetter(paper: Paper, i: number): void {
  letters(paper, glyphs(SIGNS[i]!, { size: LETTER_SIZE }).shapes, 3, 38, {
    face: ['#ffffff', '#e9f4ff', '#b9dcff'],
    body: ['#1f5cc8', '#152a70'],
    depth: [0, 3.4],
    keyWidth: 1.2,
    inkWidth: 2.2,
    edge: 2.4,
    shadow: 0,
  });
}

/** A letter of the font in its cell of 16 × 16: greatest width and stretch, middle, baseline and size. */
const LETTER = { width: 7.3, widest: 1.16, middle: 4, foot: 11.8, size: 12.4 };

/** A character of the font. It is narrow, because the game places a character every eight units. */
export function letter(paper: Paper, code: number): void {
  const sign = String.fromCharCode(code);
  const { size } = LETTER;
  // Digits have another typeface, so that a zero doesn't look like an O.
  const font = /\d/.test(sign) ? 'Saira Condensed' : 'Lilita One';
  const [shape] = glyphs(sign, { size: size * 1.04, font }).shapes;
  if (!shape || code === 32 || code > 126) return;
  const [left, , right] = shape.getBounds();
  const narrow = Math.min(LETTER.widest, LETTER.width / (right - left));
  const place = moved(shape, LETTER.middle - (narrow * (left + right)) / 2, LETTER.foot, narrow, 0, 1);
  const c = paper.at();
  c.fillStyle = c.strokeStyle = INK;
  c.lineWidth = 2;
  c.stroke(place);
  c.fill(place);
  const below = moved(place, 0, 0.7);
  c.stroke(below);
  const face = c.createLinearGradient(0, 3, 0, 12);
  face.addColorStop(0, '#ffffff');
  face.addColorStop(1, '#e4ecff');
  c.fillStyle = face;
  c.fill(place);
}

type KeySign = string | Path;
const [LEFT, RIGHT, UP] = [ICONS.back(), ICONS.forward(), ICONS.up()];

/** A row of keys that starts at `x`. Each key is `size` units wide. */
function keys(paper: Paper, x: number, y: number, size: number, signs: readonly KeySign[]): void {
  signs.forEach((sign, i) => {
    const at: [number, number] = [x + i * (size + 4) + size / 2, y + size / 2];
    const cap = roundRect(-size / 2 + 2, -size / 2 + 2, size - 4, size - 7, size * 0.2);
    solid(paper, cap, {
      at,
      fill: ['#ffffff', '#e6ecfa'],
      wall: '#8d99c8',
      depth: 3,
      inkWidth: 2,
      edge: 3,
      shadow: 0.3,
    });
    const c = paper.at(at);
    c.fillStyle = '#2b2f6e';
    if (typeof sign === 'string') {
      const [shape] = glyphs(sign, { size: size * 0.62 }).shapes;
      const [left, top, right, bottom] = shape!.getBounds();
      c.fill(moved(shape!, -(left + right) / 2, -(top + bottom) / 2 - 1.5));
    } else c.fill(moved(sign, 0, -1.5, size / 160));
  });
}

/** A boot from the side, in a box of 100 × 100. */
export const bootSign = (): Path =>
  union(
    newPath(
      'M-34 -34 C-26 -38 -14 -38 -6 -34 C-4 -22 2 -14 14 -8 C30 0 42 4 42 16 C42 22 40 24 34 24 L-30 24 C-36 24 -38 20 -38 14 Z',
    ),
    roundRect(-32, 20, 13, 14, 4),
    roundRect(-8, 20, 13, 14, 4),
    roundRect(17, 20, 13, 14, 4),
  );

/** The keys of one player, 250 × 50. */
export function guideOne(paper: Paper): void {
  keys(paper, 12, 8, 34, [LEFT, RIGHT]);
  keys(paper, 108, 8, 34, [UP]);
  keys(paper, 166, 8, 34, ['M']);
  solid(paper, moved(bootSign(), 0, 0, -1, 0, 1), {
    at: [222, 24, 0.34],
    fill: SIGN,
    inkWidth: 10,
    edge: 8,
    shadow: 0,
  });
}

/**
 * The keys for two players, with those of the left player on the left. They fill a frame of 196 × 38 and its margins.
 */
export function guideTwo(paper: Paper, { left, right, bottom }: Margins): void {
  const size = Math.min(34, (196 + left + right - 60) / 8 - 4);
  const y = (38 + bottom - size) / 2;
  const width = 4 * (size + 4) - 4;
  keys(paper, -left + 4, y, size, ['A', 'D', 'W', 'G']);
  keys(paper, 196 + right - 4 - width, y, size, [LEFT, RIGHT, UP, 'M']);
}

/** The board of the league table, 189 × 267, with a row every 13 units. */
export function table(paper: Paper, { left }: Margins): void {
  // Without margins there is no room for a border, so the board fills the picture.
  if (left) panel(paper, [-9, -12, 207, 289], { board: 'dark', corner: 16, frameWidth: 8, depth: 4, shadow: 0.3 });
  const c = paper.at();
  c.save();
  if (left) c.clip(roundRect(0, 0, 189, 267, 9));
  c.fillStyle = '#23285a';
  c.fillRect(0, 0, 189, 267);
  c.fillStyle = '#343a7e';
  for (let i = 0; i < 20; i += 2) c.fillRect(0, 6 + 13 * i, 189, 13);
  c.restore();
}

/** The highlight behind the player's club in the table, 189 × 13. */
export function tableGlow(paper: Paper): void {
  const c = paper.at();
  const gold = c.createLinearGradient(0, 0, 0, 13);
  gold.addColorStop(0, '#ffc93a');
  gold.addColorStop(1, '#f28a12');
  c.fillStyle = gold;
  c.fillRect(0, 0, 189, 13);
}

/** The board behind the result of a match, 200 × 115. The game shows it twice as large. */
export function resultBoard(paper: Paper): void {
  panel(paper, [4, 4, 192, 102], { board: 'dark', corner: 14, frameWidth: 5, depth: 3, shadow: 0 });
}

// Symbols of the power-ups, each in the middle of a box of 60 × 60.

/** A goal with arrows to both sides and up: it grows. */
function growing(paper: Paper): void {
  const at: [number, number] = [30, 32];
  const frame = cut(roundRect(-11, -7, 22, 18, 2.5), roundRect(-6.4, -2.4, 12.8, 16, 1));
  solid(paper, frame, { at, fill: ['#ffffff', '#dfe7f8'], inkWidth: 2, edge: 2, shadow: 0 });
  const arrow = polygon([
    [0, -7],
    [6.4, 0.6],
    [-6.4, 0.6],
  ]);
  for (const [x, y, turn] of [
    [0, -11.5, 0],
    [15.4, 3, 1],
    [-15.4, 3, -1],
  ] as const)
    solid(paper, moved(arrow, x, y, 0.95, (turn * Math.PI) / 2), {
      at,
      fill: [TONES.green.light, TONES.green.low],
      inkWidth: 1.8,
      edge: 2,
      shadow: 0,
    });
}

const flakeArm = () => newPath('M0 0 L0 -17 M0 -11 L-5 -16 M0 -11 L5 -16');

function snowflake(paper: Paper): void {
  const arms = [0, 1, 2, 3, 4, 5].map((i) => stroke(moved(flakeArm(), 0, 0, 1, (i * Math.PI) / 3), 3.6));
  solid(paper, union(arms[0]!, ...arms.slice(1)), {
    at: [30, 30],
    fill: ['#dff8ff', '#4cc7f4', '#1c86dc'],
    inkWidth: 2.2,
    edge: 2,
    shadow: 0,
  });
}

function flame(paper: Paper): void {
  const outer = newPath(
    'M-1 -18 C4 -10 14 -4 13 6 C12 14 6 18 0 18 C-8 18 -13 12 -12 4 C-11.6 0 -9 -3 -7 -5 C-6 -1 -4 0 -3 -1 C0 -6 -3 -12 -1 -18 Z',
  );
  solid(paper, outer, { at: [30, 30], fill: ['#ffb422', '#f4513f'], inkWidth: 2.4, edge: 4, shadow: 0 });
  solid(paper, newPath('M1 1 C4 4 6 8 5 11 C4 14 2 15 0 15 C-3 15 -5 13 -5 10 C-5 7 0 6 1 1 Z'), {
    at: [30, 30],
    fill: '#fff2a6',
    inkWidth: 0,
    edge: 2,
    shadow: 0,
  });
}

const putBall = (paper: Paper, skin: Parameters<typeof ball>[0]) => {
  const picture: Canvas = ball(skin, Math.round(32 * paper.k));
  const c = paper.at([30, 30]);
  c.fillStyle = INK;
  c.fill(circle(0, 0, 17.6));
  c.drawImage(picture, -16, -16, 32, 32);
};

export { flame, growing, putBall, snowflake };

/** The bubble of a power-up, 60 × 60. */
export function bubble(paper: Paper, { light, face, low, wall }: TONES.Tone): void {
  const at: [number, number] = [30, 30];
  solid(paper, circle(0, 0, 27), {
    at,
    fill: [light, face, low],
    wall,
    inkWidth: 2.6,
    edge: 6,
    high: 0.9,
    shadow: 0.3,
  });
  solid(paper, circle(0, 0, 21), { at, fill: ['#fffdf2', '#ffeec2'], inkWidth: 1.8, edge: 3, shadow: 0 });
}
