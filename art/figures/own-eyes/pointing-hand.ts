import type { Canvas } from '../../base/canvas.ts';
import { closeHand } from '../body/close-hand.ts';
import { handFrame } from '../body/reach.ts';
import { render } from '../render/march.ts';
import { Material } from '../render/materials.ts';
import { Model } from '../render/model.ts';
import { paint } from '../render/paint.ts';
import { Part } from '../render/part.ts';
import type { Who } from '../who.ts';

/** A gloved hand that points down with one finger. It shows the player where to press. */
export function pointingHand(w: number, h: number, who: Who, fine = 4): Canvas {
  const model = new Model();
  const part = new Part(model, handFrame([1.4, 7.4, 0], [-0.1, -1, 0.06], [0.5, -0.05, -0.86], 1), 1, -1);
  const closed = [72, 96, 60] as const;
  closeHand(part, {
    bends: [[4, 8, 6], closed, closed, closed],
    spread: 2,
    thick: 1.3,
    long: 1.12,
    thumb: { out: 34, in: 40, bend: 16, tip: 20 },
    material: Material.glove,
    spot: () => [0, 0, 0],
  });
  model.group(Material.cuff, () => [0, 0, 0]);
  part.drum([0, 0.4, 0], [0, 4.6, 0], 4.1, 4.6, 0.9);
  const surface = render(
    model,
    w * fine,
    h * fine,
    { at: [0, -0.6, 0], scale: (h * fine) / 27.5 },
    { reach: 6, coarse: fine },
  );
  return paint(surface, who, { fine, line: 2.4, innerLine: 1.5, step: 1.4 });
}
