import { beaten, cheering } from '../../../art/figures/feelings.ts';
import { hero } from '../../../art/figures/hero.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { drawn, numberSlot, type Paper, panel } from '../../../art/ui/index.ts';
import { striker } from './parts/people.ts';

const BOARD = { w: 940, h: 560 };
/** Pixels per canvas unit in the pictures of the striker. */
const FINE = 1.5;
const FIGURE = { w: 340 * FINE, h: 560 * FINE, px: 440 * FINE, yaw: 12, who: striker };

/** The panel for the result. The left half, where the striker stands, is lit, and the score has its own slot. */
function board(paper: Paper): void {
  panel(paper, [18, 14, BOARD.w - 36, BOARD.h - 48], { corner: 40, frameWidth: 16, depth: 11, board: 'dark' });
  const g = paper.at();
  const light = g.createRadialGradient(222, 270, 20, 222, 270, 210);
  light.addColorStop(0, 'rgba(122,160,255,.5)');
  light.addColorStop(1, 'rgba(122,160,255,0)');
  g.fillStyle = light;
  g.fillRect(36, 32, 400, 460);
  numberSlot(paper, [400, 118, 470, 156]);
}

export default [
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      msg_box: drawn(BOARD.w, BOARD.h, board),
      hero_glad: hero({ ...FIGURE, pose: cheering, mood: MOODS.happy }),
      hero_sad: hero({ ...FIGURE, pose: beaten, mood: MOODS.sad }),
    },
  }),
] satisfies Recipe[];
