import { tyreLoop } from '../engines/driving.ts';
import { ENGINES, type Engine, engineLoop } from '../engines/engine.ts';
import type { Loop } from './sounds.ts';

interface EngineStep {
  rpm: number;
  /** With the throttle open, and coasting. */
  loop: Loop;
  coast: Loop;
}
const steps = (kind: Engine): EngineStep[] =>
  ENGINES[kind].rpm.map((rpm, i) => ({
    rpm,
    loop: { name: `${kind}-${i}`, make: () => engineLoop(kind, rpm, i ? 1 : 0.5), loud: 'engine' },
    coast: { name: `${kind}-${i}-coast`, make: () => engineLoop(kind, rpm, 0.08), loud: -25 },
  }));

/** The loops of each engine from idle to top, and their speeds; `engines/mix.ts` tells how they play together. */
export const engine = Object.fromEntries(Object.keys(ENGINES).map((kind) => [kind, steps(kind as Engine)])) as Record<
  Engine,
  EngineStep[]
>;

export const tyreSqueal: Loop = { name: 'tyre-squeal', make: tyreLoop, loud: 'engine' };
