import { grid, type Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { type NetPlace, net } from './parts/net.ts';
import { halfRing, type Ring } from './parts/ring.ts';
import { SWINGS } from './parts/swings.ts';

// The ball bounces off the ring and the net where they are drawn: their places are measures of the game.
const RING: Ring = { x: 128, y: 16, rx: 112, ry: 9.5, iron: 11 };
const NET: NetPlace = { x: 128, top: 17, bottom: 207, topRadius: 111, bottomRadius: 92, flat: 0.075 };

// A net of thin threads is lighter as a PNG.
export default [
  grid({
    file: 'sprites/hoop.png',
    w: 256,
    h: 284,
    columns: 4,
    quality: 60,
    frames: SWINGS.map((swing) =>
      drawing(256, 284, (paper) => {
        net(paper, NET, swing);
        halfRing(paper, RING, 'front');
      }),
    ),
  }),
] satisfies Recipe[];
