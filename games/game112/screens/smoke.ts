import { Effect } from '../../../kits/canvas-studio/effects.ts';
import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import type { Track } from '../rules/track-view.ts';

/** A puff of smoke. It stays at its spot of the track while the view moves on. */
export class Smoke extends Effect {
  constructor(
    oImgData: AssetData,
    private readonly track: Track,
    readonly trackX: number,
    readonly trackY: number,
    scale: number,
  ) {
    super(oImgData, 20, 10, 'explode');
    this.scaleX = this.scaleY = scale;
  }

  override render(ctx?: CanvasRenderingContext2D): void {
    Object.assign(this, this.track.project(this.trackX, this.trackY));
    super.render(ctx);
  }
}
