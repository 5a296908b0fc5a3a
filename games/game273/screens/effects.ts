import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { cubic, elastic } from '../../../platform/ease.ts';
import type { Random } from '../../../platform/random.ts';

const UP = -90;
const COLOURS = 6;

/** Short effects for a kick, a landing and a new high score. */
export class Effects {
  constructor(
    private readonly screen: GameScreen,
    /** A layer below the ball. */
    private readonly layer: Layer,
    private readonly random: Random,
  ) {}

  /** A ring of strokes spreads from the place where the ball was hit. */
  smack(x: number, y: number): void {
    const { screen, layer } = this;
    const ring = layer.picture('smack', x, y, 200, 200, { angle: this.random() * 360 });
    layer.toBottom(ring);
    ring.zoom = 0.85;
    screen.time.to(ring, { zoom: 1.5 }, 0.25, { ease: cubic.out });
    fade(screen, ring, 0.25, { remove: true });
  }

  /** Blades of grass fly up, more of them after a harder hit. */
  grass(x: number, y: number, speed: number): void {
    const flying = { size: 17, sizeSpread: 10, acceleration: -250, gravity: 1500, life: 0.55, spin: 600 };
    const high = Math.min(520, 160 + speed * 0.2);
    const count = Math.min(16, Math.round(speed / 110));
    const where = { towards: UP, spray: 62, speed: high, speedSpread: high };
    this.layer.add(new Burst('blade', x, y, { count, ...flying, ...where }, this.random));
  }

  /** Two cannons beside the field shoot confetti towards its middle. */
  confetti(): void {
    const flying = { size: 28, sizeSpread: 10, acceleration: -800, gravity: 620, life: 1.9, spin: 420 };
    const where = { spray: 20, speed: 1150, speedSpread: 900 };
    for (const side of [-1, 1])
      for (let colour = 0; colour < COLOURS; colour++) {
        const towards = UP - side * 24;
        const options = { count: 5, towards, ...flying, ...where };
        const burst = this.layer.add(new Burst('confetti', 360 + side * 350, 780, options, this.random));
        burst.frame = colour;
      }
  }
}

/** Squashes an object, which then springs back. */
export function squash(screen: GameScreen, thing: Thing, high: number): void {
  thing.stretch = high;
  screen.time.to(thing, { stretch: 1 }, 0.45, { ease: elastic.out });
}
