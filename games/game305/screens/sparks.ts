import { Container, Graphics, GraphicsContext } from 'pixi.js';
import { cubic, quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Spot } from '../rules/throw.ts';

const RIM = new GraphicsContext().ellipse(0, 0, 82, 10).stroke({ width: 9, color: 0xffe27a });
RIM.batchMode = 'batch';
const GOLD = new GraphicsContext().star(0, 0, 4, 24, 8).fill(0xffc21f).stroke({ width: 2, color: 0x8e3d0e });
const WHITE = new GraphicsContext().circle(0, 0, 8).fill(0xffffff).stroke({ width: 2, color: 0x3a4fa8 });

const LONGEST = 0.9;

/** Light runs off the rim and sparks fly up from it; a shot that touched nothing makes many golden ones. */
export function showSparks(parent: Container, tweens: Tweens, rim: Spot, isPerfect: boolean): void {
  // All come and go at once: each change of what is shown costs a frame some time.
  const burst = parent.addChild(new Container());
  burst.position.copyFrom(rim);

  const light = burst.addChild(new Graphics(RIM));
  tweens.to(light.scale, { x: 1.5, y: 2.4 }, 0.45, { ease: cubic.out });
  tweens.to(light, { alpha: 0 }, 0.45, { ease: quad.in });

  const count = isPerfect ? 18 : 8;
  for (let i = 0; i < count; i++) {
    const spark = burst.addChild(new Graphics(isPerfect ? GOLD : WHITE));
    // A fan from one side of the rim over its top to the other.
    const turn = Math.PI * (1.08 + (0.84 * (i + Math.random())) / count);
    const way = 90 + 170 * Math.random();
    const seconds = LONGEST * (0.6 + 0.4 * Math.random());
    const to = { x: 1.25 * way * Math.cos(turn), y: way * Math.sin(turn), rotation: 2 };
    tweens.to(spark, to, seconds, { ease: cubic.out });
    tweens.to(spark, { alpha: 0 }, seconds, { ease: cubic.in });
    spark.scale.set(0.6 + 0.6 * Math.random());
    tweens.to(spark.scale, { x: 0.2, y: 0.2 }, seconds, { ease: quad.in });
  }
  // Last, so that it also ends last.
  tweens.after(LONGEST, () => burst.destroy({ children: true }));
}
