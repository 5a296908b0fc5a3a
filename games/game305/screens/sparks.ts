import { type Container, Graphics, GraphicsContext } from 'pixi.js';
import { cubic, quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Spot } from '../rules/throw.ts';

const RIM = new GraphicsContext().ellipse(0, 0, 82, 10).stroke({ width: 9, color: 0xffe27a });
const GOLD = new GraphicsContext().star(0, 0, 4, 24, 8).fill(0xffc21f).stroke({ width: 2, color: 0x8e3d0e });
const WHITE = new GraphicsContext().circle(0, 0, 8).fill(0xffffff).stroke({ width: 2, color: 0x3a4fa8 });

/** Light runs off the rim and sparks fly up from it; a shot that touched nothing makes many golden ones. */
export function showSparks(parent: Container, tweens: Tweens, rim: Spot, isPerfect: boolean): void {
  const add = (context: GraphicsContext) => {
    const part = parent.addChild(new Graphics(context));
    part.position.copyFrom(rim);
    return part;
  };
  const light = add(RIM);
  tweens.to(light.scale, { x: 1.5, y: 2.4 }, 0.45, { ease: cubic.out });
  tweens.to(light, { alpha: 0 }, 0.45, { ease: quad.in, done: () => light.destroy() });

  const count = isPerfect ? 18 : 8;
  for (let i = 0; i < count; i++) {
    const spark = add(isPerfect ? GOLD : WHITE);
    // A fan from one side of the rim over its top to the other.
    const turn = Math.PI * (1.08 + (0.84 * (i + Math.random())) / count);
    const way = 90 + 170 * Math.random();
    const seconds = 0.55 + 0.35 * Math.random();
    spark.scale.set(0.6 + 0.6 * Math.random());
    const to = { x: rim.x + 1.25 * way * Math.cos(turn), y: rim.y + way * Math.sin(turn), rotation: 2 };
    tweens.to(spark, to, seconds, { ease: cubic.out });
    tweens.to(spark.scale, { x: 0.3, y: 0.3 }, seconds, { ease: quad.in });
    tweens.to(spark, { alpha: 0 }, seconds, { ease: cubic.in, done: () => spark.destroy() });
  }
}
