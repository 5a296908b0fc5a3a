import type { Behaviour, Thing } from '../scene/thing.ts';

/** 'value' moves nothing: rules read it. */
type Field = 'x' | 'y' | 'angle' | 'opacity' | 'size' | 'value';

interface SineOptions {
  /** Seconds of a whole wave. */
  period: number;
  /** How far to either side. */
  magnitude: number;
  /** Where on the wave it begins, as a share of the period. */
  phase?: number;
  /** Straight up and down instead of round. */
  triangle?: boolean;
}

/** Swings a value around wherever the rules have it. For a size, the magnitude counts in pixels of width. */
export class Sine implements Behaviour {
  active = true;
  period: number;
  magnitude: number;
  /** How far it is off the middle now. */
  value = 0;
  /** Share of a whole wave. */
  private phase: number;

  constructor(
    private readonly thing: Thing,
    private readonly field: Field,
    private readonly options: SineOptions,
  ) {
    this.period = options.period;
    this.magnitude = options.magnitude;
    this.phase = options.phase ?? 0;
  }

  /** Begins with a new wave, at so large a share of it. */
  start(from = 0): void {
    this.rest();
    this.active = true;
    this.phase = from;
    this.step(0);
  }

  /** Back to the middle, and still. */
  rest(): void {
    this.active = false;
    this.phase = 0;
    this.swing(0);
  }

  step(seconds: number): void {
    if (!this.active) return;
    this.phase += seconds / this.period;
    const wave = this.options.triangle ? zigzag(this.phase) : Math.sin(this.phase * 2 * Math.PI);
    this.swing(wave * this.magnitude);
  }

  private swing(value: number): void {
    const { thing, field } = this;
    const by = value - this.value;
    this.value = value;
    if (field === 'value') return;
    if (field !== 'size') thing[field] += by;
    else if (by !== 0) {
      const shape = thing.height / thing.width;
      thing.width += by;
      thing.height = thing.width * shape;
    }
  }
}

/** Through the same points as a sine: 0, 1, 0, −1. */
const zigzag = (phase: number) => 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5);
