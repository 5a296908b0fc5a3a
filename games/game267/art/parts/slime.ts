import type { Canvas } from '../../../../art/base/canvas.ts';
import { newCanvas } from '../../../../art/base/canvas.ts';
import { eyeball } from '../../../../art/figures/jointed/eyeball.ts';
import { MONSTERS, monsterMouth, monsterPart } from '../../../../art/figures/jointed/monsters/index.ts';
import type { Room } from '../../../../art/figures/jointed/piece.ts';
import { frame } from '../../../../art/figures/render/frame.ts';
import { Material } from '../../../../art/figures/render/materials.ts';
import { Model } from '../../../../art/figures/render/model.ts';
import { Part } from '../../../../art/figures/render/part.ts';

const DRIP = MONSTERS[0]!;
/** Half the width and half the height of the slime's picture, in units of a monster. */
export const SLIME: Room = [82, 30, 82, 30];

/** The slime that lives in the goal. It is swollen, so that it fills the whole goal. */
export function swollenSlime(scale: number): Canvas {
  const model = new Model();
  const body = new Part(model, frame());
  body.group(Material.skin, () => [9, 9, -1]);
  for (let x = -60; x <= 60; x += 20) body.oval([x, 3 + 2 * Math.cos(x / 9), 0], [20, 20, 15], 9);
  for (let x = -70; x <= 70; x += 14) body.ball([x, -17 - ((x / 14 + 5) % 3) * 2.4, 2], 7, 6);
  for (const [x, r] of [
    [-15, 6.4],
    [0, 8],
    [15, 6.4],
  ] as const)
    eyeball(body.at(x, 9, 12), { r, iris: 1, look: [x * -0.01, -0.3], lid: 0.2, slant: x ? Math.sign(x) * 14 : 0 });
  const { canvas } = monsterPart(model, DRIP, SLIME, scale);
  const mouth = monsterMouth(DRIP, false, scale * 1.3);
  const [whole, context] = newCanvas(canvas.width, canvas.height);
  context.drawImage(canvas, 0, 0);
  context.drawImage(mouth.canvas, whole.width / 2 - mouth.joint[0], whole.height / 2 - mouth.joint[1]);
  return whole;
}
