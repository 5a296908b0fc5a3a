import { beaten, cheering } from '../figures/feelings.ts';
import { hero } from '../figures/hero.ts';
import { MOODS, type Who } from '../figures/index.ts';
import { type AtlasFrame, atlas, type Recipe } from '../recipe.ts';
import {
  type ButtonLook,
  circle,
  drawn,
  ICONS,
  INK,
  moulded,
  newPath,
  type Paper,
  panel,
  pausedPlate,
  roundRect,
  solid,
  TONES,
} from '../ui/index.ts';
import { trophy } from '../world/index.ts';
import { crown, cupTree } from './bracket.ts';
import { flagFrames } from './flags.ts';
import { strip } from './group-table.ts';
import { shirtFrames } from './shirt-frames.ts';

/** Pixels per unit, for the sharp screens of phones. */
const K = 2;

export const painted = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  drawn(w * K, h * K, paint, K);
export const key = (w: number, h: number, look: ButtonLook): AtlasFrame => moulded({ w: w * K, h: h * K }, look);

const row = (w: number, h: number, own: boolean) =>
  painted(w + 8, h + 10, (paper) => strip(paper, w / 2 + 4, h / 2 + 4, w, h, own));
const window = (w: number, h: number, board: 'ivory' | 'dark' = 'dark') =>
  painted(w, h, (paper) =>
    panel(paper, [12, 8, w - 24, h - 28], { corner: 26, frameWidth: 9, depth: 6, board, shadow: 0.3 }),
  );

/** An arrow button that scrolls to more teams. */
const scroll = (paper: Paper) =>
  solid(paper, ICONS.forward(), { at: [19, 32, 0.5], fill: ['#ffffff', '#dfe6ff'], inkWidth: 9, edge: 6, shadow: 0.3 });

/** A golden plate for the player's team. It covers the normal plate in the bracket. */
const ownPlace = (isUpper: boolean) => (paper: Paper) => {
  const c = paper.at();
  const { light, face, low } = TONES.amber;
  const fill = c.createLinearGradient(0, 0, 0, 19.4);
  for (const [i, colour] of [light, face, low].entries()) fill.addColorStop(i / 2, colour);
  c.fillStyle = fill;
  c.fill(roundRect(0, 0, 126, 19.4, isUpper ? [6.5, 6.5, 1, 1] : [1, 1, 6.5, 6.5]));
};

/** Asks the player to turn the phone sideways. */
const rotate = (paper: Paper) => {
  const phone = (turn: number, alpha: number) => {
    const layer = paper.layer([0, 0, 300 * paper.k, 300 * paper.k]);
    solid(layer, roundRect(-48, -86, 96, 172, 17), {
      at: [150, 150, 1, turn],
      fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
      wall: '#262473',
      depth: 5,
      inkWidth: 4,
      edge: 6,
      shadow: 0,
    });
    solid(layer, roundRect(-38, -70, 76, 138, 8), {
      at: [150, 150, 1, turn],
      fill: ['#8fd3ff', '#bfe9ff', '#6ab845'],
      inkWidth: 2,
      edge: 2,
      shadow: 0,
    });
    paper.put(layer, alpha);
  };
  phone(0, 0.35);
  phone(Math.PI / 2, 1);
  solid(paper, ICONS.restart(), {
    at: [236, 62, 0.62],
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    inkWidth: 6,
    edge: 4,
    shadow: 0,
  });
};

/** A white star for fireworks. Games colour it. */
const spark = (paper: Paper) => {
  const c = paper.at([12, 12]);
  c.fillStyle = '#ffffff';
  c.fill(newPath('M0 -11 L2.6 -2.6 L11 0 L2.6 2.6 L0 11 L-2.6 2.6 L-11 0 L-2.6 -2.6 Z'));
};

/** A dot for one page of the instructions, or for one loaded file. */
const dot = (isOn: boolean) => (paper: Paper) => {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(circle(8, 8, 7.4));
  c.fillStyle = isOn ? '#ffd23c' : '#8d95d8';
  c.fill(circle(8, 8, 5));
};

const cup: AtlasFrame = { w: 360, h: 400, draw: () => trophy(360, 400, { metal: 'gold' }), tolerance: 3 };

/** Pictures for the menus of all cup games. The games write the captions of the buttons as text. */
const menuFrames: Record<string, AtlasFrame> = {
  // The buttons in this order: back, next, start, choice, league, more.
  'menubutton/00': key(164, 58, { tone: TONES.blue }),
  'menubutton/01': key(168, 64, { tone: TONES.green }),
  'menubutton/02': key(240, 72, { tone: TONES.green }),
  'menubutton/03': key(240, 64, { tone: TONES.blue }),
  'menubutton/04': key(214, 62, { tone: TONES.indigo }),
  'menubutton/05': key(168, 58, { tone: TONES.amber }),
  play: key(98, 98, { tone: TONES.green, icon: ICONS.play }),
  settings: key(56, 56, { tone: TONES.blue, icon: ICONS.settings }),
  trophies: key(92, 92, { tone: TONES.amber, icon: ICONS.trophy }),
  'soundbutton/00': key(56, 56, { tone: TONES.blue, icon: ICONS.sound }),
  'soundbutton/01': key(56, 56, { tone: TONES.grey, icon: ICONS.mute }),
  close: key(52, 52, { tone: TONES.red, icon: ICONS.close }),
  'panel/00': window(454, 278),
  'panel/01': window(640, 400),
  'panel/02': window(340, 444),
  'dot/00': painted(16, 16, dot(false)),
  'dot/01': painted(16, 16, dot(true)),
  rotate: painted(300, 300, rotate),
  ...flagFrames(K),
};

/** Pictures that all cup games need after the first menu. */
const teamFrames: Record<string, AtlasFrame> = {
  home: key(56, 56, { tone: TONES.blue, icon: ICONS.home }),
  next: key(70, 70, { tone: TONES.green, icon: ICONS.next }),
  'switch/00': key(56, 56, { tone: TONES.grey, icon: ICONS.close }),
  'switch/01': key(56, 56, { tone: TONES.green, icon: ICONS.check }),
  scroll: painted(38, 64, scroll),
  'tablerow/00': row(400, 47, false),
  'tablerow/01': row(400, 47, true),
  'pairrow/00': row(344, 35, false),
  'pairrow/01': row(344, 35, true),
  'teambutton/00': row(196, 46, false),
  'teambutton/01': row(196, 46, true),
  paused: painted(280, 86, (paper) => pausedPlate(paper, 140, 40)),
  spark: painted(24, 24, spark),
  trophy: cup,
  cup_tree: painted(800, 450, (paper) => {
    cupTree(paper);
    crown(paper);
  }),
  'ownplace/00': painted(126, 20, ownPlace(true)),
  'ownplace/01': painted(126, 20, ownPlace(false)),
};

/** All pictures, for games that pack some of them into their own sheets. */
export const cupFrames = { ...menuFrames, ...teamFrames };

const sheet = (name: string, frames: Record<string, AtlasFrame>): Recipe =>
  atlas({ file: `images/${name}.webp`, quality: 88, frames });

interface TallTree {
  picture: string;
  width: number;
  height: number;
  /** Places of the bracket on the screen of 800 × 450 units. */
  places: readonly (readonly [x: number, y: number])[];
}

/** The bracket for an upright window. */
export const tallTree = ({ picture, width, height, places }: TallTree): Recipe =>
  sheet('talltree', {
    [picture]: painted(width, height, (paper) => {
      const slots = places.map(([x, y]) => [x - 400 + width / 2, y - 225 + height / 2] as const);
      cupTree(paper, [], slots);
      crown(paper, slots);
    }),
  });

/** One sheet for the first screens, and one for all other screens around a match. */
export const menuSheet = (more: Record<string, AtlasFrame> = {}): Recipe => sheet('menus', { ...menuFrames, ...more });
export const cupSheet = (more: Record<string, AtlasFrame>): Recipe => sheet('cup', { ...teamFrames, ...more });

/**
 * The hero of a game in their own clothes: sad after a lost cup, cheering after a won one. Both are 150 × 210 units.
 */
export const ownHeroes = (who: Who): Record<string, AtlasFrame> => {
  const size = { w: 150 * K, h: 210 * K, px: 176 * K, yaw: 14, who };
  return {
    beaten: hero({ ...size, pose: beaten, mood: MOODS.sad }),
    glad: hero({ ...size, pose: cheering, mood: MOODS.happy }),
  };
};

/** Both sheets for football games, with team shirts in three sizes: for lists, for the bracket, and large. */
export const cupInterface = (
  heroes: Record<string, AtlasFrame> = {},
  more: Record<string, AtlasFrame> = {},
): Recipe[] => [
  menuSheet(more),
  cupSheet({ ...heroes, ...shirtFrames(76), ...shirtFrames(40, '_small'), ...shirtFrames(280, '_large') }),
];
