import type { Behaviour, Thing } from '../scene/thing.ts';

type Field = 'x' | 'y' | 'angle' | 'opacity' | 'size';

export interface SineOptions {
  /** Seconds of a whole wave. */
  period: number;
  /** How far to either side. */
  magnitude: number;
  /** Where on the wave it begins, as a share of the period. */
  phase?: number;
}

/** Swings a value around wherever the rules have it. For a size, the magnitude counts in pixels of width. */
export class Sine implements Behaviour {
  active = true;
  private time: number;
  private offset = 0;

  constructor(
    private readonly thing: Thing,
    private readonly field: Field,
    private readonly options: SineOptions,
  ) {
    this.time = (options.phase ?? 0) * options.period;
  }

  /** Back to the middle, and still. */
  rest(): void {
    this.active = false;
    this.time = 0;
    this.swing(0);
  }

  step(seconds: number): void {
    if (!this.active) return;
    this.time += seconds;
    this.swing(Math.sin((this.time / this.options.period) * 2 * Math.PI) * this.options.magnitude);
  }

  private swing(offset: number): void {
    const { thing, field } = this;
    const by = offset - this.offset;
    this.offset = offset;
    if (field !== 'size') thing[field] += by;
    else if (by !== 0) {
      const shape = thing.height / thing.width;
      thing.width += by;
      thing.height = thing.width * shape;
    }
  }
}
