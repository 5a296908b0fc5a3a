import type { Canvas } from '../../../../art/base/canvas.ts';
import { PEOPLE, portrait } from '../../../../art/figures/index.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { badge } from '../../../../art/ui/badge.ts';
import {
  button,
  clock,
  drawing,
  eightBall,
  ellipse,
  fitted,
  label,
  moved,
  newPath,
  type Path,
  polygon,
  roundRect,
  stroke,
  TONES,
  union,
} from '../../../../art/ui/index.ts';

/** Size of the two large buttons, and the size in which they are drawn before they are scaled up. */
export const MODE = { w: 880, h: 175 };
const DRAWN = { w: 674, h: 134 };

const faces: { [name in 'rusty' | 'kiko']?: Canvas } = {};
const face = (name: 'rusty' | 'kiko') => {
  faces[name] ??= portrait({
    who: { ...PEOPLE[name], shirt: [name === 'rusty' ? '#2e9df2' : '#f4513f', '#ffffff'] },
    px: 230,
  });
  return faces[name];
};

/**
 * The button for a kind of game: one player against the clock, or two players on one phone. Frame 0 is the pressed
 * button.
 */
export const modeButton = (mode: 'clock' | 'two', pressed = false): Draw =>
  drawing(
    MODE.w,
    MODE.h,
    (paper) => {
      const { w, h } = DRAWN;
      const y = h / 2 - 3;
      button(
        paper,
        w / 2,
        y,
        { w: w - 14, h: h - 20 },
        { tone: mode === 'clock' ? TONES.green : TONES.blue, state: pressed ? 'down' : 'up' },
      );
      const sunk = pressed ? 7 : 0;
      badge(paper, [78, y + sunk, 0.98], TONES.amber, face('rusty'));
      if (mode === 'clock') clock(paper, [w - 78, y + sunk - 2, 0.92]);
      else badge(paper, [w - 78, y + sunk, 0.98], TONES.red, face('kiko'));
      label(paper, mode === 'clock' ? 'BEAT THE CLOCK' : 'TWO PLAYERS', w / 2, y + sunk - 2, { size: 52 });
    },
    MODE.w / DRAWN.w,
  );

/** The sign for full screen: four corners that point outwards. */
export const wholeScreen = (): Path => {
  const corner = newPath('M-36 -12 L-36 -30 Q-36 -36 -30 -36 L-12 -36');
  const all = [0, 1, 2, 3].map((i) => moved(stroke(corner, 15), 0, 0, 1, (i * Math.PI) / 2));
  return union(...(all as [Path, ...Path[]]));
};

/** The sign for music: two notes. */
export const notes = (): Path =>
  union(
    ellipse(-20, 26, 15, 12, -0.35),
    ellipse(24, 18, 15, 12, -0.35),
    polygon([
      [-14, -26],
      [39, -36],
      [39, -18],
      [-14, -8],
    ]),
    roundRect(-14, -24, 9, 50, 3),
    roundRect(30, -33, 9, 50, 3),
  );

/** The game's name. */
export const logo: Draw = fitted(1024, 437, eightBall, [-20, -20, 420, 240]);
