import { Container } from 'pixi.js';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';

/** So far in front of its line the sparks of a goal begin. */
const AHEAD = 30;

/** Golden sparks that fly from a goal line into the pitch. */
export class GoalSparks {
  private readonly side = new Container();
  private readonly sparks: Sparks;

  constructor(layer: Layer, line: number) {
    this.side.y = line;
    // They fly upwards: at the upper line that is out of the pitch.
    if (line === 0) this.side.scale.y = -1;
    layer.addChild(this.side);
    this.sparks = new Sparks(this.side, layer.tweens, { hasLight: false });
  }

  fly(x: number): void {
    this.sparks.fly({ x, y: -AHEAD }, true);
  }
}
