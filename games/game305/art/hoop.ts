import { grid, type Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { type NetPlace, net } from './parts/net.ts';
import { halfRing, type Ring } from './parts/ring.ts';
import { SWINGS } from './parts/swings.ts';

// The rules of the game use the same places, so that the ball bounces off the ring and the net as they are drawn.
const RING: Ring = { x: 128, y: 16, rx: 112, ry: 9.5, iron: 11 };
const NET: NetPlace = { x: 128, top: 17, bottom: 207, topRadius: 111, bottomRadius: 92, flat: 0.075 };

// The picture is a PNG, because thin threads make a smaller file in this format.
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
