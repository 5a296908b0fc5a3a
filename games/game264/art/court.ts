import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { rgba } from '../../../art/base/colour.ts';
import { drawCreature } from '../../../art/figures/jointed/creatures/draw.ts';
import { CREATURES, LEAGUE } from '../../../art/figures/jointed/creatures/league.ts';
import { type Attitudes, pieces, type Seen } from '../../../art/figures/jointed/creatures/pieces.ts';
import { crowdStrip } from '../../../art/figures/spectators.ts';
import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { ball, basketball, rolled } from '../../../art/world/index.ts';
import { moonNight } from '../../../art/world/places/moon-night.ts';
import { type SideView, sideBasket, sideCourt, sideNet } from '../../../art/world/places/side-court.ts';

/** The area of the court that windows of all usual shapes can show, in court units. */
const ALL: SideView = { left: -220, top: -95, w: 1240, h: 640, fine: 1.4 };

/** The night sky. `horizon` is its y, and `moon` is the moon's x. */
const sky = (horizon: number, moon: number) => (): Canvas => {
  const { left, top, w, h, fine } = ALL;
  const [canvas, c] = newCanvas(w * fine, h * fine);
  c.fillStyle = '#141a52';
  c.fillRect(0, 0, canvas.width, canvas.height);
  c.translate(0, -top * fine);
  moonNight(c, w * fine, (h + top) * fine, horizon * fine, (moon - left) / w);
  // The picture fades into plain night at its top, because tall windows show plain night above it.
  const fade = c.createLinearGradient(0, top * fine, 0, 0);
  fade.addColorStop(0, '#141a52');
  fade.addColorStop(1, rgba('#141a52', 0));
  c.fillStyle = fade;
  c.fillRect(0, top * fine, w * fine, -top * fine);
  return canvas;
};

const FLOOR: SideView = { ...ALL, top: 305, h: 240 };

const FAN_SHIRTS = ['#f4f5f8', '#a9c3f2', '#6d97e6', '#3f74e0'];

/** A creature among the spectators. */
function fan(person: number, px: number): Canvas {
  const shirt = FAN_SHIRTS[person % FAN_SHIRTS.length]!;
  const seen: Seen = { px, yaw: [-24, 0, 20][person % 3]!, kit: { shirt: [shirt, '#ffffff'], shorts: [shirt, shirt] } };
  const up = person % 2 ? 172 : 150;
  const limbs: Attitudes = { farArm: { lift: up, bend: 10, out: 24 }, nearArm: { lift: up - 14, bend: 24, out: 26 } };
  const all = pieces(CREATURES[LEAGUE[person]!], seen, person % 3 === 1 ? {} : limbs);
  const [canvas, c] = newCanvas(px * 1.15, px * 1.1);
  drawCreature(c, all, canvas.width / 2, canvas.height + px * 0.34, seen);
  return canvas;
}

/** Rows of spectators from the back: distance between two spectators, and strength of the haze in front of them. */
const ROWS = [
  [44, 0.74],
  [47, 0.67],
  [50, 0.6],
] as const;
const CROWD = 1.2;

const row = (number: number): AtlasFrame => ({
  w: ALL.w * CROWD,
  h: 100 * CROWD,
  draw() {
    const fans = new Map<number, Canvas>();
    const [gap, thick] = ROWS[number]!;
    return crowdStrip(ALL.w * CROWD, 100 * CROWD, {
      gap: gap * CROWD,
      seed: `fans ${number}`,
      people: LEAGUE.length,
      bust(person) {
        const made = fans.get(person) ?? fan(person, Math.round(78 * CROWD));
        fans.set(person, made);
        return made;
      },
      jump: 7 * CROWD,
      haze: ['#4a50b4', thick],
      blur: 1.1 * CROWD,
    });
  },
});

/** Pixels per unit, and the areas of the left and the right basket. They mirror each other. */
const K = 2;
const BASKETS = ([-1, 1] as const).map((side) => ({
  side,
  view: { left: side < 0 ? -150 : 670, top: 76, w: 280, h: 340, fine: K } satisfies SideView,
}));

const basketFrames = (): Record<string, AtlasFrame> =>
  Object.assign(
    {},
    ...BASKETS.map(({ side, view }, i) => {
      const size = { w: view.w * K, h: view.h * K };
      return {
        [`koshobruch/0${i}`]: { ...size, draw: () => sideBasket(view, side, false).back },
        [`obruc/0${i}`]: { ...size, draw: () => sideBasket(view, side, false).front },
        [`koshnetvert1/0${i}`]: { ...size, draw: () => sideNet(view, side).back },
        [`koshnetvert2/0${i}`]: { ...size, draw: () => sideNet(view, side).front },
      };
    }),
  );

const TURNS = 16;
const BALL = 36 * K;
const ballFrames = (): Record<string, AtlasFrame> =>
  Object.fromEntries(
    Array.from({ length: TURNS }, (_, i) => [
      `basketball/${String(i).padStart(2, '0')}`,
      {
        w: BALL,
        h: BALL,
        draw: () => ball(basketball(), BALL, { rotation: rolled((2 * Math.PI * i) / TURNS, Math.PI / 2) }),
      },
    ]),
  );

/** A soft spot: the shadow of a creature or of the ball, or the light around the ball. */
const spot = (w: number, h: number, colour: string): AtlasFrame => ({
  w,
  h,
  draw() {
    const [canvas, c] = newCanvas(w, h);
    c.scale(w / 2, h / 2);
    const fill = c.createRadialGradient(1, 1, 0, 1, 1, 1);
    fill.addColorStop(0, rgba(colour, 0.75));
    fill.addColorStop(0.45, rgba(colour, 0.42));
    fill.addColorStop(1, rgba(colour, 0));
    c.fillStyle = fill;
    c.fillRect(0, 0, 2, 2);
    return canvas;
  },
});

export default [
  picture('images/ground.jpg', ALL.w * ALL.fine, ALL.h * ALL.fine, sky(330, 400), { quality: 80 }),
  picture('images/sky.jpg', ALL.w * ALL.fine, ALL.h * ALL.fine, sky(262, 214), { quality: 80 }),
  atlas({
    file: 'images/court.webp',
    quality: 84,
    apart: [/^audience/],
    frames: {
      floor: { w: FLOOR.w * FLOOR.fine, h: FLOOR.h * FLOOR.fine, draw: () => sideCourt(FLOOR) },
      'audience/00': row(0),
      'audience/01': row(1),
      'audience/02': row(2),
    },
  }),
  atlas({
    file: 'images/play.webp',
    quality: 88,
    frames: {
      ...basketFrames(),
      ...ballFrames(),
      monstershadow: spot(128, 32, '#0b0e33'),
      shine: spot(96, 96, '#ffe9a0'),
    },
  }),
] satisfies Recipe[];
