import type { Container } from 'pixi.js';
import type { KeyListener } from '../../../platform/keys.ts';

/** What each key does, by its place on the keyboard ("KeyA", "ArrowLeft", "Space"): once down, once up again. */
type KeyPlan = Record<string, (isDown: boolean) => void>;

const plans = new Map<Container, KeyPlan>();
const held = new Set<string>();

/**
 * Keys for as long as an object is there. A key that is held comes up by itself when the object goes, and when the game
 * is stopped or something is laid over it.
 */
export function hearKeys(object: Container, plan: KeyPlan): void {
  plans.set(object, plan);
  object.once('destroyed', () => {
    plans.delete(object);
    for (const code of held) plan[code]?.(false);
  });
}

/** Hands keys to all that hear them. */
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
