import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { LETTERS } from '../letters.ts';
import { BALLS, ballPicture } from './parts/pixels/balls.ts';
import { pointer, puff, shadow, stars } from './parts/pixels/effects.ts';
import { LOOKS } from './parts/pixels/footballer.ts';
import { goal } from './parts/pixels/goal.ts';
import { line, shout } from './parts/pixels/letters.ts';
import { CHOICES, choice, title } from './parts/pixels/menu.ts';
import { COLOUR } from './parts/pixels/palette.ts';
import { Pixels } from './parts/pixels/pixels.ts';
import { againButton, cornerButton, marker, SMALL_BUTTONS, scoreBoard, smallButton } from './parts/pixels/signs.ts';
import { turnSign } from './parts/pixels/turn.ts';

const frames: Record<string, AtlasFrame> = {};
const add = (name: string, list: readonly Pixels[]) => {
  list.forEach((made, i) => {
    frames[`${name}/${String(i).padStart(2, '0')}`] = { w: made.w, h: made.h, draw: () => made.canvas() };
  });
};
const count = <T>(length: number, make: (i: number) => T) => Array.from({ length }, (_, i) => make(i));

const GOLD = [COLOUR.Z, COLOUR.Y, COLOUR.y, COLOUR.A];
const CALLS = [
  { words: 'GOAL!', size: 5, fill: GOLD, wall: COLOUR.q },
  { words: 'BLUE WINS!', size: 3, fill: [COLOUR.W, COLOUR.C, COLOUR.c, COLOUR.B], wall: COLOUR.e },
  { words: 'RED WINS!', size: 3, fill: [COLOUR.W, COLOUR.S, COLOUR.s, COLOUR.R], wall: COLOUR.r },
];

/** A bar that shows how hard a shot will be. It fills from green to red. */
function force(part: number): Pixels {
  const bar = new Pixels(16, 3, COLOUR.K);
  for (let x = 0; x < Math.round(part * 16); x++) bar.fill(x, 0, 1, 3, x < 6 ? COLOUR.H : x < 12 ? COLOUR.Y : COLOUR.S);
  bar.fill(0, 0, Math.round(part * 16), 1, COLOUR.W);
  return bar.outlined(COLOUR.k);
}

/** Buttons of players 1 to 4: colour, head and corner. */
const CORNERS = [
  { ramp: 'sky', look: 0, isTop: false, isRight: false },
  { ramp: 'coral', look: 1, isTop: false, isRight: true },
  { ramp: 'sky', look: 4, isTop: true, isRight: false },
  { ramp: 'coral', look: 2, isTop: true, isRight: true },
] as const;

add('title', [title()]);
add('board', [scoreBoard()]);
add(
  'digit',
  count(10, (i) => shout(String(i), 2, [COLOUR.W, COLOUR.W, COLOUR.w, COLOUR.T], COLOUR.t, 1)),
);
add(
  'letter',
  [...LETTERS].map((letter) => line(letter).outlined(COLOUR.k, true)),
);
add(
  'call',
  CALLS.map(({ words, size, fill, wall }) => shout(words, size, fill, wall)),
);
add(
  'ball',
  BALLS.map((_, i) => ballPicture(i)),
);
// The first ball while it rolls.
add(
  'rolling',
  count(8, (i) => ballPicture(0, [((i % 4) * 9) / 4, i < 4 ? 0 : 4.5])),
);
add('goal', [goal(61), goal(45), goal(80)]);
add('puff', count(4, puff));
add(
  'stars',
  count(6, (i) => stars((i * Math.PI) / 9)),
);
for (const [side, colour] of [
  ['blue', COLOUR.C],
  ['red', COLOUR.S],
] as const)
  add(
    `pointer_${side}`,
    count(32, (i) => pointer((i * Math.PI) / 16, colour)),
  );
add('shadow', [shadow(18, 9), shadow(12, 7)]);
add(
  'force',
  count(9, (i) => force(i / 8)),
);
add(
  'player_marker',
  ['P1', 'P2', 'P3', 'P4', 'CPU', 'CPU'].map((text, i) => marker(text, i % 2 ? 'coral' : 'sky')),
);
CORNERS.forEach(({ ramp, look, isTop, isRight }, i) => {
  const draw = (isDown: boolean) => cornerButton(ramp, LOOKS[look]!, i + 1, isDown, isTop, isRight);
  add(`corner${i + 1}`, [draw(false), draw(true)]);
});
for (const i of Object.keys(CHOICES).map(Number)) add(`choice${i}`, [choice(i), choice(i, true)]);
add('again', [againButton(), againButton(true)]);
// This sign is drawn four times as large as the other pictures, because an upright phone shows it small.
const turn = turnSign();
frames['turn/00'] = { w: turn.w * 4, h: turn.h * 4, draw: () => turn.canvas(4) };
for (const icon of SMALL_BUTTONS) add(icon, [smallButton(icon), smallButton(icon, true)]);

export default [atlas({ file: 'images/things.png', frames })] satisfies Recipe[];
