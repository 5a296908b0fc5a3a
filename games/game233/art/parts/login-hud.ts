import {
  button,
  circle,
  cut,
  glyphs,
  hollow,
  ICONS,
  type Icon,
  INK,
  letters,
  type Paper,
  type Path,
  panel,
  roundRect,
  solid,
  TONES,
  type Tone,
  union,
} from '../../../../art/ui/index.ts';
import type { Key } from '../../keyboard.ts';

// Parts of the login screen, each drawn around its middle in the size that the screen uses.

/** Place of an O in the title. A piece with the radius `r` replaces it. */
interface Hole {
  x: number;
  y: number;
  r: number;
}

/** Draws the title, 1000 × 106. Returns the places of the letters that pieces replace. */
export function title(paper: Paper, x: number, y: number): Hole[] {
  const line = glyphs('BUTTON FOOTBALL', { size: 112, track: 4 });
  const start = x - line.width / 2;
  const base = y + 38;
  const gone = [4, 9];
  const holes = gone.map((i) => {
    const [l, t, r, b] = line.shapes[i]!.getBounds();
    return { x: start + (l + r) / 2, y: base + (t + b) / 2, r: (b - t) / 2 + 3 };
  });
  const build = { keyWidth: 3, inkWidth: 5, edge: 5.5, depth: [0, 8] } as const;
  const of = (from: number, to: number) => line.shapes.slice(from, to).filter((_, i) => !gone.includes(i + from));
  letters(paper, of(0, 6), start, base, {
    ...build,
    depth: [0, 8],
    face: ['#FFFFFF', '#FFF3D2', '#F6D39A'],
    to: '#C98B4A',
    body: ['#1B9A62', '#0B4A3C'],
  });
  letters(paper, of(7, 15), start, base, {
    ...build,
    depth: [0, 8],
    face: ['#FFF9D0', '#FFCE3A', '#F78F1E'],
    to: '#DE6A12',
    body: ['#1B9A62', '#0B4A3C'],
  });
  return holes;
}

const person = (): Path => union(circle(0, -18, 19), roundRect(-32, 6, 64, 34, [26, 26, 8, 8]));
const door = (): Path => cut(roundRect(-29, -40, 58, 80, [26, 26, 6, 6]), circle(13, 6, 7));

/** A text field, 307 × 70, with its sign on the left and room for the text on the right. */
export function field(paper: Paper, x: number, y: number, kind: 'name' | 'room', active = false): void {
  const { indigo, amber } = TONES;
  const frame = active ? amber : indigo;
  solid(paper, roundRect(-148, -31, 296, 56, 20), {
    at: [x, y],
    fill: [frame.light, frame.face, frame.low],
    wall: frame.wall,
    depth: 5,
    inkWidth: 4,
    edge: 5,
    high: 0.8,
  });
  hollow(paper, roundRect(x - 61, y - 23, 200, 40, 13), {
    fill: ['#1d2150', '#2c3170'],
    shade: '#05061C',
    strength: 0.8,
    deep: 4,
    lip: '#9AA0F4',
  });
  solid(paper, kind === 'name' ? person() : door(), {
    at: [x - 103, y - 3, 0.46],
    fill: ['#FFFFFF', '#FFF0CF'],
    inkWidth: 0,
    depth: 5,
    wall: frame.wall,
    edge: 7,
    shadow: 0,
  });
}

/** One of the two large buttons, 300 × 93. */
export const matchButton = (paper: Paper, x: number, y: number, kind: 'online' | 'local') =>
  button(
    paper,
    x,
    y - 4,
    { w: 290, h: 80 },
    {
      tone: kind === 'online' ? TONES.green : TONES.amber,
      label: kind === 'online' ? 'PLAY ONLINE' : 'ONE DEVICE',
      labelSize: 0.4,
    },
  );

/** The panel under the keys, 992 × 336. */
export const keyboardPanel = (paper: Paper, x: number, y: number) =>
  panel(paper, [x - 486, y - 162, 972, 316], { corner: 28, board: ['#3C3DA6', '#262473'] });

const toneOf = (label: string): Tone =>
  label === 'ENTER' ? TONES.green : label === 'RESET' ? TONES.red : label === 'SUPR' ? TONES.amber : TONES.grey;

/** A key. Keys for letters are ivory, and the other keys have the colour of their function. */
export function key(paper: Paper, { label, x, y, w, h }: Omit<Key, 'keyValue'>): void {
  const tone = toneOf(label);
  const own = tone !== TONES.grey;
  const { light, face, low, wall } = tone;
  solid(paper, roundRect(-w / 2 + 2, -h / 2 + 2, w - 4, h - 8, 10), {
    at: [x + w / 2, y + h / 2],
    fill: own ? [light, face, low] : ['#FFFDF4', '#FFF3D6', '#F3DDB2'],
    wall: own ? wall : '#B98F57',
    depth: 4,
    inkWidth: 2.6,
    edge: 4,
    high: 0.7,
    shadow: 0.2,
  });
  const signs: Record<string, Icon> = { ENTER: ICONS.check, RESET: ICONS.restart, SUPR: ICONS.back };
  const sign = signs[label];
  const at = [x + w / 2, y + h / 2 - 3] as const;
  if (sign) {
    solid(paper, sign(), {
      at: [...at, label === 'ENTER' ? 0.62 : 0.34],
      fill: ['#FFFFFF', '#FFF0CF'],
      ink: wall,
      inkWidth: 0,
      depth: 6,
      wall,
      edge: 7,
      shadow: 0,
    });
    return;
  }
  if (!label) return;
  const line = glyphs(label, { size: 31 });
  const g = paper.at([at[0] - line.width / 2, at[1] + 11]);
  g.fillStyle = INK;
  for (const shape of line.shapes) g.fill(shape);
}
