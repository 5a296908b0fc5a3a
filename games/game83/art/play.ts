import { mix, rgba } from '../../../art/base/colour.ts';
import { atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  circle,
  drawing,
  drawn,
  ICONS,
  INK,
  label,
  MESSAGE,
  moulded,
  polygon,
  roundRect,
  solid,
  TONES,
  worded,
} from '../../../art/ui/index.ts';
import { BOTTOM, CORNERS, PUCK, TOP } from './parts/colours.ts';
import { gleam, paddle, puck, trail } from './parts/pieces.ts';

/** A ring of light. The game makes it spread from the puck or a paddle. */
const ring: Draw = drawing(236, 236, (paper) => {
  const context = paper.at();
  for (const [width, alpha, blur] of [
    [12, 0.5, 5],
    [5, 1, 0.5],
  ] as const) {
    context.filter = `blur(${blur * paper.k}px)`;
    context.strokeStyle = rgba('#f4ffd0', alpha);
    context.lineWidth = width;
    context.stroke(circle(118, 118, 106));
  }
});

/** A spark that flies to the right, with its tail behind it. */
const spark = (colour: string): Draw =>
  drawing(48, 18, (paper) => {
    const context = paper.at();
    const drop = (length: number, r: number) =>
      polygon([
        [40 - length, 9],
        [36, 9 - r],
        [40 + r, 9 - r * 0.6],
        [40 + r, 9 + r * 0.6],
        [36, 9 + r],
      ]);
    const tail = (tint: string, alpha: number) => {
      const fade = context.createLinearGradient(2, 0, 44, 0);
      fade.addColorStop(0, rgba(tint, 0));
      fade.addColorStop(0.7, rgba(tint, alpha));
      fade.addColorStop(1, rgba(tint, alpha));
      return fade;
    };
    for (const [length, r, blur, tint, alpha] of [
      [38, 6, 2.2, colour, 0.75],
      [34, 4.4, 0.6, mix(colour, '#ffffff', 0.2), 1],
      [18, 2.2, 0.5, '#ffffff', 0.95],
    ] as const) {
      context.filter = `blur(${blur * paper.k}px)`;
      context.fillStyle = tail(tint, alpha);
      context.fill(drop(length, r));
    }
    context.filter = 'none';
  });

/** Colours of the sparks: one for each quarter, then one for each paddle. */
const SPARKS = {
  paqua: CORNERS[0],
  pblue: CORNERS[1],
  pgreen: CORNERS[2],
  pmagenta: CORNERS[3],
  pplayer: BOTTOM,
  pcpu: TOP,
};

/** Light and rotating rays behind the winner's banner. The game tints them in the winner's colour. */
const rays: Draw = drawing(320, 320, (paper) => {
  const context = paper.at();
  const fading = (strength: number) => {
    const light = context.createRadialGradient(160, 160, 10, 160, 160, 158);
    for (const [at, alpha] of [
      [0, 0.95],
      [0.4, 0.6],
      [1, 0],
    ] as const)
      light.addColorStop(at, rgba('#ffffff', alpha * strength));
    return light;
  };
  context.fillStyle = fading(0.6);
  context.fill(circle(160, 160, 158));
  context.filter = `blur(${1.5 * paper.k}px)`;
  context.fillStyle = fading(1);
  const count = 14;
  for (let i = 0; i < count; i++) {
    const [from, to] = [i, i + 0.5].map((part) => (part / count) * 2 * Math.PI) as [number, number];
    context.fill(
      polygon([
        [160, 160],
        [160 + 160 * Math.cos(from), 160 + 160 * Math.sin(from)],
        [160 + 160 * Math.cos(to), 160 + 160 * Math.sin(to)],
      ]),
    );
  }
  context.filter = 'none';
});

/** A goal line. There are two pictures of it, and the game alternates them when the line blinks. */
const wicket = (core: string, coat: string): Draw =>
  drawing(268, 8, (paper) => {
    const context = paper.at();
    context.fillStyle = coat;
    context.fill(roundRect(0, 0, 268, 8, 4));
    context.fillStyle = core;
    context.fill(roundRect(3, 2.2, 262, 3.6, 1.8));
  });

/** The sign that shows the number of players on this device. */
const mode = (players: 1 | 2): Draw =>
  drawing(64, 64, (paper) => {
    solid(paper, roundRect(5, 9, 54, 44, 15), {
      fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
      wall: '#262473',
      depth: 4,
      inkWidth: 3,
      shadow: 0,
    });
    label(paper, `${players}P`, 32, 31, { size: 30 });
  });

export default [
  atlas({
    file: 'images/play.webp',
    quality: 80,
    frames: {
      ball: { w: 102, h: 102, draw: puck(102, 35, PUCK) },
      trail: { w: 40, h: 40, draw: trail(40, PUCK) },
      gleam: { w: 102, h: 102, draw: gleam(102, 35) },
      player: { w: 226, h: 225, draw: paddle(226, 225, 66, BOTTOM) },
      cpu: { w: 226, h: 226, draw: paddle(226, 226, 68, TOP) },
      ...Object.fromEntries(
        Object.entries(SPARKS).map(([name, colour]) => [name, { w: 48, h: 18, draw: spark(colour) }]),
      ),
      rays: { w: 320, h: 320, draw: rays },
      ballring: { w: 236, h: 236, draw: ring },
      'wicket/00': { w: 268, h: 8, draw: wicket('#ffffff', '#9fd4ff') },
      'wicket/01': { w: 268, h: 8, draw: wicket('#fff3a0', '#ff3b30') },
      'gamemode/00': { w: 64, h: 64, draw: mode(1) },
      'gamemode/01': { w: 64, h: 64, draw: mode(2) },
      btnpause: moulded({ w: 82, h: 82 }, { icon: ICONS.pause, tone: TONES.amber }),
      'goal/00': worded('GOAL!', 485, 179),
      'goal/01': worded('GOAL!', 485, 179, { ...MESSAGE.gold, ...MESSAGE.loss, warp: MESSAGE.gold.warp }),
      'gameover/00': worded('YOU WIN!', 478, 94, { ...MESSAGE.win, warp: undefined }),
      'gameover/01': worded('YOU LOSE', 478, 94, { ...MESSAGE.loss, warp: undefined }),
      tap: drawn(370, 66, (paper) => {
        label(paper, 'TAP TO PLAY AGAIN', 185, 31, { size: 39, ink: INK });
      }),
    },
  }),
] satisfies Recipe[];
