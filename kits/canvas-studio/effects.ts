import { quad } from '../../platform/ease.ts';
import type { Tweens } from '../../platform/tweens.ts';
import type { AssetData } from './frames.ts';
import { AnimSprite } from './sprites.ts';
import { stage } from './stage.ts';

/** An animation that plays once and is then removed, for example smoke. */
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

/** A firework that bursts while it falls. */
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

/** Adds an effect, unless the list already has `most` effects. Returns whether it was added. */
export function addEffect<One extends Effect>(aEffects: One[], make: () => One, most = 11): boolean {
  if (aEffects.length >= most) return false;
  aEffects.push(make());
  return true;
}

/** Moves and draws all effects of a list, and removes the ones that have ended. */
export function playEffects(aEffects: Effect[], ctx: CanvasRenderingContext2D, delta: number): void {
  for (const effect of [...aEffects]) {
    effect.update(delta);
    effect.renderSimple(ctx);
    if (effect.removeMe) aEffects.splice(aEffects.indexOf(effect), 1);
  }
}
