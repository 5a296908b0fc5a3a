import type { Behaviour, Thing } from '../../../kits/event-sheet/scene/thing.ts';

const SHOWN = 0.5;
const FADED = 0.2;
const FAINT = 25;

/** Makes objects blink for `left` seconds. Pieces can be grabbed while they blink. */
export class Blink implements Behaviour {
  left = 0;

  constructor(private readonly things: readonly Thing[]) {}

  /** Stops the blinking. The objects are fully visible again from the next step on. */
  stop(): void {
    this.left = Math.min(this.left, Number.EPSILON);
  }

  step(seconds: number): void {
    if (this.left <= 0) return;
    this.left -= seconds;
    const isFaint = this.left > 0 && this.left % (SHOWN + FADED) < FADED;
    for (const thing of this.things) thing.opacity = isFaint ? FAINT : 100;
  }
}
