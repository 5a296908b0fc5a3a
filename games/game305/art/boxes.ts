import { picture, type Recipe } from '../../../art/recipe.ts';
import { drawing, panel, TONES } from '../../../art/ui/index.ts';

const { amber } = TONES;

/** A dark board in an amber frame: the game writes on it in orange and in white. */
const box = (name: string, w: number, h: number) =>
  picture(
    `sprites/${name}.png`,
    w,
    h,
    drawing(w, h, (paper) => {
      panel(paper, [20, 14, w - 40, h - 48], {
        corner: 40,
        frameWidth: 16,
        depth: 11,
        frame: [amber.light, amber.face, amber.low],
        wall: amber.wall,
        board: ['#20265E', '#171B48'],
      });
    }),
  );

export default [box('msg_box', 620, 470), box('msg_box_big', 680, 590)] satisfies Recipe[];
