import { tyreLoop } from '../engines/driving.ts';
import { ENGINES, type Engine, engineLoop } from '../engines/engine.ts';
import type { Loop } from './sounds.ts';

const LOADS = [0.25, 0.6, 0.8, 1];

/** The loops of an engine from idle to top, and the speed of each; `engines/mix.ts` tells how they play together. */
export const engine = (kind: Engine): { rpm: number; loop: Loop }[] =>
  ENGINES[kind].rpm.map((rpm, i) => ({
    rpm,
    loop: { name: `${kind}-${i}`, make: () => engineLoop(kind, rpm, LOADS[i]), loud: 'engine' },
  }));

export const tyreSqueal: Loop = { name: 'tyre-squeal', make: tyreLoop, loud: 'engine' };
