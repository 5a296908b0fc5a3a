import {
  arrow,
  bat,
  clock,
  coin,
  heart,
  hollow,
  ICONS,
  mallet,
  type Paper,
  type Place,
  poolBall,
  puck,
  roundRect,
  solid,
  star,
  target,
  thingPicture,
} from '../../../../art/ui/index.ts';
import { ball, baseball, basketball, football, golf, tennis, trophy, volleyball } from '../../../../art/world/index.ts';
import { centred, DENSITY, type Frames } from './frame.ts';

const SIZE = 78;
const D = DENSITY;
const drawn = (thing: (paper: Paper, at: Place) => void) => ({
  w: SIZE * D,
  h: SIZE * D,
  draw: thingPicture(thing, SIZE * D, SIZE * D),
});
const round = (skin: Parameters<typeof ball>[0], size = 62) => ({
  w: size * D,
  h: size * D,
  draw: () => ball(skin, size * D, { floor: '#8a5a38' }),
  tolerance: 8,
});
const key = (paper: Paper, at: Place) => {
  const gold = { at, fill: ['#FFF2A6', '#FFD23C', '#F0981E'], inkWidth: 5, edge: 6, depth: 3 };
  solid(paper, roundRect(-6, -8, 12, 56, 5), gold);
  solid(paper, roundRect(0, 20, 22, 10, 3), gold);
  solid(paper, roundRect(0, 36, 16, 10, 3), gold);
  solid(paper, ICONS.lock(), { ...gold, at: [at[0], at[1] - 26, 0.55] });
};

/** Objects that the player has to find. Frame n − 1 of the icons shows the object find<n>. */
const WANTED: Frames = {
  find1: drawn(star),
  find2: drawn(clock),
  find3: drawn((paper, [x, y, k = 1]) => puck(paper, [x, y, k])),
  find4: drawn((paper, [x, y, k = 1]) => poolBall(paper, [x, y, k])),
  find5: drawn(heart),
  find6: drawn(key),
};

/** Other objects in the cabinet. The player doesn't have to find them. */
const CLUTTER: Frames = {
  lost1: round(football()),
  lost2: round(basketball(), 70),
  lost3: round(tennis(), 44),
  lost4: round(baseball(), 50),
  lost5: round(volleyball(), 66),
  lost6: round(golf(), 34),
  lost7: { w: 66 * D, h: 84 * D, draw: () => trophy(66 * D, 84 * D, { noShadow: true }) },
  lost8: drawn((paper, [x, y, k = 1]) => mallet(paper, [x, y, k])),
  lost9: drawn(coin),
  lost10: drawn((paper, [x, y, k = 1]) => bat(paper, [x, y, k])),
  lost11: drawn((paper, [x, y, k = 1]) => target(paper, [x, y, k])),
  lost12: drawn((paper, [x, y, k = 1]) => arrow(paper, [x, y, k, -0.8])),
};

const [W, H] = [580, 480];
const SHELVES = 4;

export const SHELF: Frames = {
  ...WANTED,
  ...CLUTTER,
  cabinet: centred(W, H, (paper) => {
    solid(paper, roundRect(8, 8, W - 16, H - 18, 18), {
      fill: ['#D99A58', '#B87539', '#8A5124'],
      inkWidth: 5,
      edge: 12,
      depth: 6,
    });
    const each = (H - 44) / SHELVES;
    for (let i = 0; i < SHELVES; i++) {
      const top = 22 + i * each;
      hollow(paper, roundRect(24, top, W - 48, each - 14, 8), {
        fill: ['#4A2A1C', '#6E4228'],
        shade: '#1A0B0A',
        strength: 0.8,
        deep: 12,
        lip: '#F0B878',
      });
    }
  }),
  wanted: centred(92, 92, (paper, at) => {
    solid(paper, roundRect(-41, -41, 82, 82, 18), {
      at: at(),
      fill: ['#FFF8E6', '#FBE8C4'],
      inkWidth: 4,
      edge: 7,
      depth: 4,
      wall: '#B87539',
    });
  }),
  arrowDown: centred(56, 64, (paper, at) =>
    solid(paper, ICONS.back(), {
      at: at(0, 0, 0.5, -Math.PI / 2),
      fill: ['#B6F07A', '#4FC03A'],
      inkWidth: 8,
      edge: 12,
      depth: 6,
    }),
  ),
};
