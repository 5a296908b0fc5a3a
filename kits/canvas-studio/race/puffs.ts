import { Effect } from '../effects.ts';
import type { AssetData } from '../frames.ts';
import { stage } from '../stage.ts';

interface Puff {
  fps: number;
  /** Each second, the puff drifts back by this fraction of the distance that the vehicle has driven. */
  drift: number;
  /** Upward acceleration, in pixels per second squared. */
  lift: number;
}
export const EXHAUST: Puff = { fps: 25, drift: 1 / 100, lift: 0 };
export const SMOKE: Puff = { fps: 15, drift: 1 / 50, lift: 100 };

/** A puff from an exhaust. It stays behind the vehicle. Smoke also rises. */
export class PuffEffect extends Effect {
  incY = 0;

  constructor(
    oImgData: AssetData,
    private readonly puff: Puff,
    private readonly ground: { readonly scrollX: number },
    place: { x: number; y: number; scale: number },
  ) {
    super(oImgData, puff.fps, 45, 'exploding');
    const { x, y, scale } = place;
    Object.assign(this, { x, y, scaleX: scale, scaleY: scale });
  }

  override update(delta = stage.delta): void {
    super.update(delta);
    this.incY += this.puff.lift * delta;
    this.x -= this.ground.scrollX * this.puff.drift * delta;
    this.y -= this.incY * delta;
  }
}
