import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { painted } from '../../../art/cups/interface.ts';
import { PATTERNS } from '../../../art/figures/index.ts';
import { drawCreature, type Joints } from '../../../art/figures/jointed/creatures/draw.ts';
import { CREATURES, type CreatureName, LEAGUE } from '../../../art/figures/jointed/creatures/league.ts';
import { piece, pieces, type Seen } from '../../../art/figures/jointed/creatures/pieces.ts';
import type { Kit } from '../../../art/figures/who.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { badge } from '../../../art/ui/badge.ts';
import { drawn, type Paper, TONES } from '../../../art/ui/index.ts';
import { ball, basketball } from '../../../art/world/index.ts';
import { hoopsTitle, logo } from './parts/title.ts';

/** Pixels per unit. */
const K = 1.8;

interface Actor {
  who: CreatureName;
  px: number;
  yaw: number;
  joints: Joints;
  kit: Kit;
}
const shirt = (one: string, two: string, pattern: Kit['pattern']): Kit => ({
  shirt: [one, two, two],
  shorts: [one, two],
  pattern,
});

/** The creatures of the menu, in the order of their frames. */
const CAST: readonly Actor[] = [
  {
    who: 'unicorn',
    px: 204,
    yaw: 20,
    joints: { farArm: -50, nearArm: 26 },
    kit: shirt('#7a3fe0', '#ffe14a', PATTERNS.sash),
  },
  {
    who: 'demonLord',
    px: 236,
    yaw: 26,
    joints: { farArm: -34, nearArm: 18 },
    kit: shirt('#e5303a', '#ffc21f', PATTERNS.yoke),
  },
  {
    who: 'cyclop',
    px: 236,
    yaw: -26,
    joints: { farArm: 40, nearArm: -20 },
    kit: shirt('#2358dc', '#ffffff', PATTERNS.stripes),
  },
  {
    who: 'witch',
    px: 172,
    yaw: 14,
    joints: { farArm: -20, nearArm: 20 },
    kit: shirt('#ff7a1a', '#ffffff', PATTERNS.chevron),
  },
  {
    who: 'tripod',
    px: 232,
    yaw: 0,
    joints: { farArm: -58, nearArm: 58 },
    kit: shirt('#ff5d8f', '#ffffff', PATTERNS.centre),
  },
  {
    who: 'swampDragon',
    px: 204,
    yaw: -20,
    joints: { farArm: 52, nearArm: -24 },
    kit: shirt('#ffc21f', '#1d2233', PATTERNS.hoops),
  },
  {
    who: 'croc',
    px: 176,
    yaw: -16,
    joints: { farArm: 24, nearArm: -30 },
    kit: shirt('#f4f5f8', '#e5303a', PATTERNS.sides),
  },
];

/** Size of each creature's picture, and the y of the soles in it. */
const ACTOR = { w: 300, h: 330, foot: 310 };

const actor = ({ who, px, yaw, joints, kit }: Actor): AtlasFrame => ({
  w: ACTOR.w * K,
  h: ACTOR.h * K,
  draw() {
    const [canvas, c] = newCanvas(ACTOR.w * K, ACTOR.h * K);
    const seen: Seen = { px: px * K, yaw, kit };
    const limbs = yaw
      ? { farArm: { lift: 50, out: 16 }, nearArm: { lift: 14, out: 30 } }
      : { farArm: { lift: 0, out: 30 }, nearArm: { lift: 0, out: 30 } };
    drawCreature(c, pieces(CREATURES[who], seen, limbs), canvas.width / 2, ACTOR.foot * K, seen, joints);
    return canvas;
  },
});

const TONE_OF = [TONES.red, TONES.blue, TONES.amber, TONES.green, TONES.indigo];
const head = (team: number, px: number): Canvas => piece(CREATURES[LEAGUE[team]!], 'head', { px, yaw: 28 }).canvas;

/** A team's logo: the creature looks out of a badge. */
const emblem = (team: number, size: number): AtlasFrame =>
  drawn(
    size,
    size,
    (paper: Paper) => badge(paper, [50, 54, 0.86], TONE_OF[(team * 7) % TONE_OF.length]!, head(team, 170)),
    size / 100,
  );
const emblems = (name: string, size: number): Record<string, AtlasFrame> =>
  Object.fromEntries(LEAGUE.map((_, team) => [`${name}/${String(team).padStart(2, '0')}`, emblem(team, size)]));

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 80,
    apart: [/^creature/],
    frames: {
      game_name: painted(420, 160, (paper) => hoopsTitle(paper, 210, 2)),
      gamelogo: painted(162, 168, logo),
      ...Object.fromEntries(CAST.map((one, i) => [`creature/0${i}`, actor(one)])),
    },
  }),
  atlas({
    file: 'images/logos.webp',
    quality: 86,
    frames: { ...emblems('teamlogo', 136), ...emblems('teamlogo_small', 44) },
  }),
  gameIcon(['#7C6BFF', '#251C78'], (paper) => {
    const croc = piece(CREATURES.croc, 'head', { px: Math.round(72 * paper.k), yaw: 24 }).canvas;
    putThing(paper, croc, 44, 44, 96);
    putThing(paper, ball(basketball(), Math.round(46 * paper.k)), 73, 73, 44);
  }),
] satisfies Recipe[];
