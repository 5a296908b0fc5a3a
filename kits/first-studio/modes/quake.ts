import type { Desk } from '../levels/desk.ts';
import { shake } from '../menus/animation-helper.ts';

/** A blow: the element "quake" flashes up. */
export function flashQuake(desk: Desk): void {
  const quake = desk.getElementByName('quake');
  if (!quake) return;
  quake.visible = true;
  quake.alpha = 0.15;
  quake.scale.set(8);
  const hide = () => {
    quake.visible = false;
  };
  desk.tweens.to(quake, { scaleX: 15, scaleY: 15, alpha: 0.0001 }, 0.2, { done: hide });
}

export const shakeScreen = (desk: Desk): void => shake(desk.tweens, desk.main.random, desk);
