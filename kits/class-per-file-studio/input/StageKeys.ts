import type { Container } from 'pixi.js';
import type { KeyListener } from '../../../platform/keys.ts';

/** What each key does when it is pressed and released. Keys are named by their place on the keyboard, like "KeyA". */
type KeyPlan = Record<string, (isDown: boolean) => void>;

const plans = new Map<Container, KeyPlan>();
const held = new Set<string>();

/**
 * Listens to keys while an object exists. A held key is released when the object is destroyed, when the game is paused,
 * and when something covers the screen.
 */
export function hearKeys(object: Container, plan: KeyPlan): void {
  plans.set(object, plan);
  object.once('destroyed', () => {
    plans.delete(object);
    for (const code of held) plan[code]?.(false);
  });
}

/** Passes keys to all objects that listen to them. */
export class StageKeys implements KeyListener {
  press(code: string): boolean {
    held.add(code);
    const hearing = [...plans.values()].filter((plan) => plan[code]);
    for (const plan of hearing) plan[code]!(true);
    return hearing.length > 0;
  }

  release(code: string): void {
    held.delete(code);
    for (const plan of [...plans.values()]) plan[code]?.(false);
  }
}
