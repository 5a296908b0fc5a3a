import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createSprite, cutFrames } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { cubic } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { cover } from './cover.ts';

const { CANVAS_WIDTH: W, CANVAS_HEIGHT: H, FPS } = settings;
const FRAME = { w: 1654, h: 300 };

/** The message after a goal. New presses are blocked until it disappears, but buttons that are held stay held. */
export function showGoalMessage(parent: Layer): void {
  const layer = cover(parent);
  const word = createSprite(
    {
      frames: cutFrames([getSprite('goal_text')], FRAME.w, FRAME.h),
      regX: FRAME.w / 2,
      regY: FRAME.h / 2,
      framerate: FPS,
      animations: { twinkle: { frames: [0, 1], speed: 0.3 } },
    },
    'twinkle',
  );
  word.position.set(W / 2, H / 2);
  word.alpha = 0;
  word.scale.set(0.3);
  layer.addChild(word);
  const { tweens } = layer;
  const show = (size: number, alpha: number, seconds: number, ease: typeof cubic.in, done?: () => void) => {
    tweens.to(word.scale, { x: size, y: size }, seconds, { ease });
    tweens.to(word, { alpha }, seconds, { ease, done });
  };
  show(0.8, 1, 0.9, cubic.out);
  tweens.after(2.2, () => show(0, 0, 0.3, cubic.in, () => layer.remove()));
}
