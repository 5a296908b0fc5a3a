import { overlap } from '../geometry/overlap.ts';
import type { Thing } from '../scene/thing.ts';

/**
 * Returns a function that reports when two objects begin to overlap: once for each pair, and again after they have been
 * apart. Each rule needs its own function: `const dropped = firstTouch()` before the rule, and then `if (dropped(ball,
 * pocket)) …` in the rule.
 */
export function firstTouch(): (a: Thing, b: Thing) => boolean {
  const touching = new WeakMap<Thing, WeakSet<Thing>>();
  return (a, b) => {
    const known = touching.get(a) ?? new WeakSet();
    touching.set(a, known);
    const before = known.has(b);
    const now = !a.removed && !b.removed && overlap(a, b);
    if (now) known.add(b);
    else known.delete(b);
    return now && !before;
  };
}
