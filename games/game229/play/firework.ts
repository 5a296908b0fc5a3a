/*
 * Places an animation at a given point and scale, and moves it down the canvas while it plays if
 * its creator asked for that.
 */
import { Effect } from '../../../kits/canvas-studio/effects.ts';
import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { stage } from '../../../kits/canvas-studio/stage.ts';

/** An effect that plays once: a firework, or a bursting balloon. */
export class Firework extends Effect {
  constructor(
    oImgData: AssetData,
    animId: string,
    x: number,
    y: number,
    scale: number,
    private readonly shouldFall: boolean,
  ) {
    super(oImgData, 25, 45, animId);
    Object.assign(this, { x, y, scaleX: scale, scaleY: scale });
  }

  /**
   * The fall has a constant speed and doesn't depend on the scale: a delta of 0.5 adds 50 to y.
   */
  override update(delta = stage.delta): void {
    super.update(delta);
    if (this.shouldFall) this.y += 100 * delta;
  }
}
