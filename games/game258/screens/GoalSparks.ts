import { Container } from 'pixi.js';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';

/** Distance from the goal line to the place where the sparks start. */
const AHEAD = 30;

/** Golden sparks that fly from a goal line into the pitch. */
export class GoalSparks {
  private readonly side = new Container();
  private readonly sparks: Sparks;

  constructor(layer: Layer, line: number) {
    this.side.y = line;
    // Sparks fly upwards. At the upper line they would leave the pitch, so turn them around.
    if (line === 0) this.side.scale.y = -1;
    layer.addChild(this.side);
    this.sparks = new Sparks(this.side, layer.tweens, { hasLight: false });
  }

  fly(x: number): void {
    this.sparks.fly({ x, y: -AHEAD }, true);
  }
}
