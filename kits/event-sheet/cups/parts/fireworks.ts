import type { Random } from '../../../../platform/random.ts';
import { Burst } from '../../scene/burst.ts';
import type { Layer } from '../../scene/layer.ts';

const COLOURS = [0xffd23c, 0xff7a5c, 0x7be0ff, 0x9cf07a, 0xff9ae8];
const LIFE = 1.3;

/** One firework after another in a part of the screen, for as long as it shows. */
export function fireworks(layer: Layer, random: Random, [x, y, w, h]: readonly [number, number, number, number]): void {
  const burst = () => {
    const sparks = layer.add(
      new Burst(
        'spark',
        x + random() * w,
        y + random() * h,
        {
          count: 26,
          speed: 210,
          speedSpread: 120,
          size: 22,
          sizeSpread: 12,
          acceleration: -130,
          gravity: 90,
          life: LIFE,
        },
        random,
      ),
    );
    sparks.tint = COLOURS[Math.floor(random() * COLOURS.length)]!;
    layer.wait(LIFE, () => sparks.remove());
  };
  burst();
  layer.time.every(0.55, burst);
}
