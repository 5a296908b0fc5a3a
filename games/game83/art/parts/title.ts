import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { airHockey, drawing } from '../../../../art/ui/index.ts';

/** The game's name, in the middle of a picture that has room for its glow. */
export const title: Draw = drawing(859, 738, (paper) => {
  const context = paper.at();
  const light = context.createRadialGradient(430, 356, 60, 430, 356, 380);
  light.addColorStop(0, rgba('#ff4fd8', 0.5));
  light.addColorStop(0.5, rgba('#7a4dff', 0.24));
  light.addColorStop(1, rgba('#3b2bd8', 0));
  context.fillStyle = light;
  context.save();
  context.translate(0, 356);
  context.scale(1, 0.62);
  context.translate(0, -356);
  context.fillRect(0, -300, 859, 1300);
  context.restore();
  paper.inset(airHockey, { w: 392, h: 200 }, 430, 350, 1.68);
});
