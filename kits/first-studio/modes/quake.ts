import type { Random } from '../../../platform/random.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';
import { shake } from '../menus/animation-helper.ts';

interface Level {
  x: number;
  y: number;
  readonly tweens: Tweens;
  readonly main: { readonly random: Random };
  getElementByName(name: string): MovieClipExt | null;
}

/** Shows a hit: the element "quake" flashes. */
export function flashQuake(level: Level): void {
  const quake = level.getElementByName('quake');
  if (!quake) return;
  quake.visible = true;
  quake.alpha = 0.15;
  quake.scale.set(8);
  const hide = () => {
    quake.visible = false;
  };
  level.tweens.to(quake, { scaleX: 15, scaleY: 15, alpha: 0.0001 }, 0.2, { done: hide });
}

/** Shakes the screen. Each shake begins at the level's own place, because the last shake can still be running. */
export function shakeScreen(level: Level): void {
  level.x = level.y = 0;
  shake(level.tweens, level.main.random, level);
}
