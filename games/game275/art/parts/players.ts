import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { castShadow } from '../../../../art/figures/cast-shadow.ts';
import { helmet } from '../../../../art/figures/hats.ts';
import {
  type Figure,
  HAIR,
  HATS,
  type Mood,
  PATTERNS,
  PEOPLE,
  type Pose,
  shadow,
  type Who,
} from '../../../../art/figures/index.ts';
import { drawBatTrail } from '../../../../art/figures/movements/bat-trail.ts';
import { batSwing, batWait } from '../../../../art/figures/movements/batting.ts';
import { crouch, pitch } from '../../../../art/figures/movements/pitching.ts';
import { type Post, placedFigure } from '../../../../art/figures/placed.ts';

// The players in the view of the batter. `frame` is the part of the canvas that a player's pictures cover.

const trousers = { legs: 66, sock: 22 };
const FIELDER: Who = {
  ...PEOPLE.theo,
  style: HAIR.closeCut,
  hat: HATS.cap,
  accessory: '#1f4fc9',
  band: '#163a9c',
  shirt: ['#2a62e0', '#ffffff'],
  shorts: ['#f4f5f8', '#2a62e0'],
  socks: ['#2a62e0', '#ffffff'],
  boots: ['#1c2230', '#ffffff'],
  cut: trousers,
  number: 17,
  ball: ['#ffffff', '#e0342a'],
};
export const BATTER: Who = {
  ...PEOPLE.amir,
  beard: 0,
  style: HAIR.closeCut,
  hat: helmet,
  accessory: '#dc2430',
  shirt: ['#ffffff', '#d8262f'],
  pattern: PATTERNS.pins,
  shorts: ['#f7f5f0', '#d8262f'],
  socks: ['#d8262f', '#ffffff'],
  boots: ['#1c2230', '#ffffff'],
  cut: trousers,
  wood: '#e0a05a',
  number: 24,
};

export const PITCHER: Post = {
  spot: [383, 213],
  px: 150,
  yaw: 0,
  above: 9,
  frame: { x: 290, y: 47, w: 260, h: 190 },
};
const BATTER_POST = { spot: [261, 699], px: 300, yaw: 62, above: 20 } as const;
export const WAITING: Post = { ...BATTER_POST, frame: { x: 170, y: 410, w: 400, h: 330 } };
export const SWINGING: Post = { ...BATTER_POST, frame: { x: -10, y: 365, w: 640, h: 375 } };
export const CATCHER: Post = {
  spot: [524, 1084],
  px: 440,
  yaw: 190,
  above: 26,
  frame: { x: 350, y: 790, w: 400, h: 340 },
};

function onGround(person: Figure, px: number, density: number, before?: (c: Canvas) => void): Canvas {
  const [canvas, c] = newCanvas(person.width, person.height);
  castShadow(c, person, person.foot, ...person.foot, { blur: (px / 90) * density });
  shadow(c, person.joints, ...person.foot, px * density, 0.2);
  before?.(canvas);
  c.drawImage(person, 0, 0);
  return canvas;
}

/** Frames 0 to 25. The ball leaves the hand at frame 16. */
export function pitcherFrame(index: number, density = 1.5): Canvas {
  const thrown = index >= 16;
  const mood: Mood = thrown ? { teeth: index < 20, brow: 0.7, smile: 0.1 } : { smile: 0.5, smirk: 1, brow: 0.6 };
  return onGround(placedFigure(PITCHER, FIELDER, pitch.at(index), mood, density), PITCHER.px, density);
}

/** Frames 0 to 25, which repeat. */
export const waitFrame = (index: number, density = 1.5): Canvas =>
  onGround(
    placedFigure(WAITING, BATTER, batWait.at(index), { smile: 0.3, brow: 0.5, lookX: 0.12 }, density),
    WAITING.px,
    density,
  );

/** Frames 0 to 17; the bat meets the ball at frame 4. */
export function swingFrame(index: number, density = 1.5): Canvas {
  const mood: Mood = index < 8 ? { teeth: true, brow: 0.7, lookX: 0.1, lookY: -0.1 } : { smile: 0.9, mouth: 0.5 };
  const person = placedFigure(SWINGING, BATTER, batSwing.at(index), mood, density);
  const { px, yaw, above } = SWINGING;
  return onGround(person, px, density, (canvas) => {
    if (index < 3 || index > 8) return;
    const sight = { foot: person.foot, scale: (px / 178) * density, above, yaw };
    drawBatTrail(canvas.getContext('2d'), batSwing, index, sight, index > 6 ? 1.1 : 1.9);
  });
}

/** Waiting, reaching for the ball, and holding it. The ball arrives in the middle of the canvas's lower edge. */
const CATCHING: readonly Pose[] = [
  crouch,
  {
    ...crouch,
    spine: { bend: 14, side: -10 },
    head: { nod: 6, tilt: -4 },
    holdL: { at: [38, 20, 40], fingers: [0.5, 1, 0.2], palm: [0, 0, 1], elbow: [1, -0.4, 0] },
  },
  {
    ...crouch,
    spine: { bend: 16, side: -12 },
    head: { nod: 8, tilt: -6 },
    holdL: { at: [40, 12, 36], fingers: [0.6, 0.8, 0.3], palm: [-0.2, 0, 1], elbow: [1, -0.4, 0] },
  },
];
export const catcherFrame = (index: number, density = 1.5): Canvas =>
  onGround(
    placedFigure(CATCHER, { ...FIELDER, style: HAIR.closeCut, hat: helmet, number: 8 }, CATCHING[index]!, {}, density),
    CATCHER.px,
    density,
  );
