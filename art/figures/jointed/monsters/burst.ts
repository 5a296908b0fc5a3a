import type { Canvas, Context } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { TAU } from '../../../base/maths.ts';
import { frame } from '../../render/frame.ts';
import { Material } from '../../render/materials.ts';
import { Model } from '../../render/model.ts';
import { Part } from '../../render/part.ts';
import type { Monster } from './monster.ts';
import { monsterPart } from './pictures.ts';

// A beaten monster bursts into drops of its own skin.

/** Drops of jelly, large to small. */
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

/** The drops so long after the burst: 0 just burst, 1 all gone. Another `seed`, another pattern. */
export function drawBurst(
  c: Context,
  drops: readonly Canvas[],
  x: number,
  y: number,
  reach: number,
  time: number,
  seed: string | number = 0,
): void {
  const r = chance(`burst ${seed}`);
  const count = 30;
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * TAU + r.range(-0.3, 0.3);
    const far = reach * (0.25 + time) * r.range(0.35, 1.5);
    const drop = drops[Math.floor(r() * r() * drops.length * 1.6) % drops.length]!;
    const size = r.range(0.8, 1.2) * (1.15 - 0.6 * time);
    c.save();
    c.globalAlpha = Math.min(1, (1 - time) * 2.4);
    c.translate(x + Math.cos(angle) * far, y + Math.sin(angle) * far * 0.86 + reach * time * time * 0.5);
    c.rotate(angle);
    c.scale(size, size);
    c.drawImage(drop, -drop.width / 2, -drop.height / 2);
    c.restore();
  }
}
