import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Random } from '../../../platform/random.ts';

const COLOURS = 6;
const FLYING = { size: 20, sizeSpread: 8, acceleration: -300, gravity: 260, life: 2, spin: 420 };

/** Fires confetti upwards: `count` pieces of each colour, tilted by `aside` degrees to the right. */
export function confetti(layer: Layer, random: Random, x: number, y: number, count: number, aside = 0): void {
  const way = { towards: aside - 90, spray: aside ? 20 : 60, speed: 540, speedSpread: 400 };
  for (let colour = 0; colour < COLOURS; colour++)
    layer.add(new Burst('confetti', x, y, { count, ...way, ...FLYING }, random)).frame = colour;
}
