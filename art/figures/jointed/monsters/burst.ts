import type { Canvas } from '../../../base/canvas.ts';
import { frame } from '../../render/frame.ts';
import { Material } from '../../render/materials.ts';
import { Model } from '../../render/model.ts';
import { Part } from '../../render/part.ts';
import type { Monster } from './monster.ts';
import { monsterPart } from './pictures.ts';

// A defeated monster bursts into drops of its own skin.

/** Pictures of the drops, from large to small. */
export function dropPictures(monster: Monster, scale: number): Canvas[] {
  return [5.8, 4.4, 3.2, 2.2].map((r) => {
    const model = new Model();
    const drop = new Part(model, frame());
    drop.group(Material.skin, () => [9, 9, -1]);
    drop.oval([0, 0, 0], [r, r * 0.86, r]);
    drop.cone([-r * 0.2, 0, 0], [-r * 1.5, -r * 0.12, 0], r * 0.7, r * 0.16, r * 0.5);
    const wide = r * 1.9;
    return monsterPart(model, monster, [wide + r * 0.3, r * 1.3, wide - r * 0.3, r * 1.3], scale).canvas;
  });
}
