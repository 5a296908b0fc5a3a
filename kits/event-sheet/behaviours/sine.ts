import type { Behaviour, Thing } from '../scene/thing.ts';

/** The property that swings. 'value' changes no property: rules read the `value` of the behaviour instead. */
type Field = 'x' | 'y' | 'angle' | 'opacity' | 'size' | 'value';

interface SineOptions {
  /** Seconds that a whole wave takes. */
  period: number;
  /** Largest distance from the middle, in the unit of the property. */
  magnitude: number;
  /** Position in the wave at the start, as a share of the period. */
  phase?: number;
  /** A triangle wave instead of a sine. */
  triangle?: boolean;
}

/** Swings a property around the value that the rules give it. For 'size', the magnitude is in pixels of width. */
export class Sine implements Behaviour {
  active = true;
  period: number;
  magnitude: number;
  /** Current distance from the middle. */
  value = 0;
  /** Current position in the wave, as a share of the period. */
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

  /** Starts again at this position in the wave, as a share of the period. */
  start(from = 0): void {
    this.rest();
    this.active = true;
    this.phase = from;
    this.step(0);
  }

  /** Returns to the middle and stops. */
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

/** A triangle wave that goes through the same points as a sine: 0, 1, 0, −1. */
const zigzag = (phase: number) => 1 - 4 * Math.abs(((phase + 0.25) % 1) - 0.5);
