import { quad } from '../../platform/ease.ts';
import type { Tweens } from '../../platform/tweens.ts';
import type { AssetData } from './frames.ts';
import { AnimSprite } from './sprites.ts';
import { stage } from './stage.ts';

/** Plays an animation once, then it is gone: smoke, a puff, a burst. */
export class Effect extends AnimSprite {
  constructor(oImgData: AssetData, fps: number, radius: number, animId: string) {
    super(oImgData, fps, radius, animId);
    this.setAnimType('once', animId);
    this.animEndedFunc = () => {
      this.removeMe = true;
    };
  }

  update(delta?: number): void {
    this.updateAnimation(delta);
  }
}

/** Bursts while it sinks faster and faster. */
export class Firework extends Effect {
  vy = 0;

  constructor(oImgData: AssetData, tweens: Tweens, x: number, y: number, scale = 1) {
    super(oImgData, 30, 30, 'explode');
    Object.assign(this, { x, y, scaleX: scale, scaleY: scale });
    tweens.to(this, { scaleX: 2, scaleY: 2 }, 1, { ease: quad.out });
  }

  override update(delta = stage.delta): void {
    this.vy += 150 * delta;
    this.y += this.vy * delta;
    super.update(delta);
  }
}

/** Adds an effect, unless so many live already that one more wouldn't be seen. */
export function addEffect<One extends Effect>(aEffects: One[], make: () => One, most = 11): boolean {
  if (aEffects.length >= most) return false;
  aEffects.push(make());
  return true;
}

/** Moves and draws all effects of a list, and drops those that are over. */
export function playEffects(aEffects: Effect[], ctx: CanvasRenderingContext2D, delta: number): void {
  for (const effect of [...aEffects]) {
    effect.update(delta);
    effect.renderSimple(ctx);
    if (effect.removeMe) aEffects.splice(aEffects.indexOf(effect), 1);
  }
}
