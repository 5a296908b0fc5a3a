import type { AssetData } from '../../../kits/canvas-studio/frames.ts';
import { AnimSprite } from '../../../kits/canvas-studio/sprites.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const MOST_AT_ONCE = 10;

/** Bursts while it sinks faster and faster. */
export class Firework extends AnimSprite {
  vy = 0;

  constructor(oImgData: AssetData, tweens: Tweens, x: number, y: number, scale: number) {
    super(oImgData, 30, 30, 'explode');
    Object.assign(this, { x, y, scaleX: scale, scaleY: scale });
    this.setAnimType('once', 'explode');
    this.animEndedFunc = () => {
      this.removeMe = true;
    };
    tweens.to(this, { scaleX: 2, scaleY: 2 }, 1, { ease: quad.out });
  }

  update(delta: number): void {
    this.vy += 150 * delta;
    this.y += this.vy * delta;
    this.updateAnimation(delta);
  }
}

/** Adds a firework unless the sky is full. */
export function addFirework(
  aEffects: Firework[],
  oImgData: AssetData,
  tweens: Tweens,
  x: number,
  y: number,
  scale = 1,
): boolean {
  if (aEffects.length > MOST_AT_ONCE) return false;
  aEffects.push(new Firework(oImgData, tweens, x, y, scale));
  return true;
}
