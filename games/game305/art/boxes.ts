import { picture, type Recipe } from '../../../art/recipe.ts';
import { drawing, panel } from '../../../art/ui/index.ts';
import { inkedBall } from './parts/logo.ts';

/** Room for the ball above the frame, and as much below: the picture's middle stays the box's. */
const CREST = 44;

/** A board with a ball on top: the game writes on it in orange. */
const box = (name: string, w: number, h: number) =>
  picture(
    `sprites/${name}.png`,
    w,
    h + 2 * CREST,
    drawing(w, h + 2 * CREST, (paper) => {
      panel(paper, [20, CREST + 14, w - 40, h - 48], {
        corner: 40,
        frameWidth: 16,
        depth: 11,
        board: 'ivory',
      });
      inkedBall(paper, w / 2, CREST + 19, 42, 5);
    }),
  );

export default [box('msg_box', 660, 470), box('msg_box_big', 680, 640)] satisfies Recipe[];
