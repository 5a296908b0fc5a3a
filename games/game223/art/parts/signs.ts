import {
  circle,
  GOLD,
  grow,
  ICONS,
  type Icon,
  label,
  moved,
  newPath,
  type Paper,
  type Path,
  polygon,
  roundRect,
  solid,
  star,
  TONES,
  type Tone,
  union,
} from '../../../../art/ui/index.ts';

/** A drop of paint, in a square of 100 units. */
export const drop = (): Path =>
  newPath('M 0 -44 C 14 -18 32 0 32 18 C 32 34 18 44 0 44 C -18 44 -32 34 -32 18 C -32 0 -14 -18 0 -44 Z');

/** A flag on its pole. */
export const flag = (): Path =>
  union(
    roundRect(-32, -42, 10, 86, 4),
    newPath('M -22 -38 C -8 -48 4 -28 18 -36 C 26 -40 32 -40 36 -38 L 36 6 C 26 2 20 8 12 10 C 0 14 -10 0 -22 8 Z'),
  );

/** A gloved hand that points down at a button. Its fingertip is near the lower edge of the picture, 62 × 96 pixels. */
export function finger(paper: Paper): void {
  const hand = union(
    roundRect(20, 30, 17, 58, 8.5),
    roundRect(14, 16, 38, 42, 14),
    moved(roundRect(-7, -16, 14, 32, 7), 14, 42, 1, 0.5),
  );
  solid(paper, roundRect(17, 5, 32, 18, 6), { fill: [TONES.red.light, TONES.red.low], inkWidth: 3, edge: 4 });
  solid(paper, hand, { fill: ['#FFFFFF', '#F4F0FF', '#C9CCEB'], wall: '#8A90C4', depth: 3, inkWidth: 3, edge: 7 });
  const context = paper.at();
  context.strokeStyle = '#8A90C4';
  context.lineWidth = 2.4;
  context.lineCap = 'round';
  context.stroke(newPath('M 38.5 46 V 57 M 45.5 44 V 54'));
}

const PIN = { w: 78, h: 98 };
/** Colours of the pins, from easy to hard races. */
const GRADES: readonly Tone[] = [TONES.green, TONES.amber, TONES.red, { ...TONES.indigo, ...purple() }];

function purple(): Partial<Tone> {
  return { light: '#C58BFF', face: '#8F3FE8', low: '#6E26C4', wall: '#45157F' };
}

/** A pin on the map. Its point is at the lower edge of the picture. */
function pin(paper: Paper, { light, face, low, wall }: Tone): void {
  const head = union(
    circle(39, 37, 31),
    grow(
      polygon([
        [20, 56],
        [58, 56],
        [39, 86],
      ]),
      3,
    ),
  );
  solid(paper, head, { fill: [light, face, low], wall, depth: 3, edge: 9, inkWidth: 4, shadow: 0.5 });
  solid(paper, circle(39, 36, 23), { fill: ['#2A2F6B', '#1B1F52'], inkWidth: 1.5, edge: 3, shadow: 0 });
}

const STARS: readonly (readonly [number, number])[][] = [
  [[39, 35]],
  [
    [30, 36],
    [48, 36],
  ],
  [
    [39, 27],
    [29.5, 43],
    [48.5, 43],
  ],
  [
    [39, 23.5],
    [27.5, 36],
    [50.5, 36],
    [39, 48.5],
  ],
];

/** The pin of a race that the player can enter. More stars mean a harder race. */
export function openPin(paper: Paper, grade: number): void {
  pin(paper, GRADES[grade]!);
  const size = [0.34, 0.2, 0.18, 0.155][grade]!;
  for (const [x, y] of STARS[grade]!) star(paper, [x, y, size]);
}

const sign = (paper: Paper, icon: Icon, scale: number, fill: readonly string[], wall: string) =>
  solid(paper, moved(icon(), 0, 0), {
    at: [39, 36, scale],
    fill,
    wall,
    inkWidth: 3,
    depth: 4,
    edge: 7,
    shadow: 0,
  });

export function wonPin(paper: Paper, grade: number): void {
  const { light, face, low, wall } = GRADES[grade]!;
  const { w, h } = PIN;
  solid(paper, circle(w / 2, h / 2, 25), { fill: [light, face, low], wall, depth: 4, edge: 6, inkWidth: 3.4 });
  solid(paper, circle(w / 2, h / 2, 17.5), { fill: ['#FFFDF0', '#EBDDBB'], inkWidth: 1.5, edge: 3, shadow: 0 });
  solid(paper, moved(ICONS.check(), 0, 0), {
    at: [w / 2, h / 2, 0.4],
    fill: ['#6FDB4A', '#2FA03A'],
    inkWidth: 0,
    edge: 6,
    shadow: 0,
  });
}

export function lockedPin(paper: Paper): void {
  pin(paper, TONES.grey);
  sign(paper, ICONS.lock, 0.36, ['#E4E9F1', '#AEB8CA'], '#657089');
}

/** A badge with the number of steps that the player has bought for an upgrade. */
export function stepBadge(paper: Paper, step: number): void {
  const fill = step === 5 ? GOLD : [TONES.blue.light, TONES.blue.face, TONES.blue.low];
  solid(paper, circle(20, 19, 16), { fill, wall: TONES.indigo.wall, depth: 3, edge: 5, inkWidth: 2.6, shadow: 0.3 });
  label(paper, String(step), 20, 18.5, { size: 23 });
}
