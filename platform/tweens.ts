import { type Ease, linear } from './ease.ts';

export interface TweenOptions {
  /** Seconds before it begins. The start values are read at its first step. */
  delay?: number;
  ease?: Ease;
  /** Further runs after the first; `Infinity` for ever. */
  repeat?: number;
  /** Every second run goes backwards. */
  reflect?: boolean;
  /** Called each time the target's values have changed. */
  update?: () => void;
  done?: () => void;
}

/** A running change of numbers, or a timer. */
export interface Tween {
  readonly over: boolean;
  /** Ends it; with `complete` it first jumps to its end and calls `done`. */
  stop(complete?: boolean): void;
  pause(): void;
  resume(): void;
}

type Fields = Record<string, number>;

/** A tween or timer that `Tweens` advances on each frame. */
interface Running extends Tween {
  halted: boolean;
  over: boolean;
  /** Reads the start values, unless the tween has a delay. */
  setOut?(): void;
  advance(seconds: number): void;
}

class Run implements Running {
  over = false;
  halted = false;
  private paused = false;
  private time = 0;
  private from: Fields | null = null;

  constructor(
    readonly target: Fields,
    readonly to: Fields,
    private readonly length: number,
    private readonly options: TweenOptions,
    private readonly begun: (run: Run) => void,
  ) {}

  /** Another tween takes over this field. No effect on a tween that hasn't begun: it will take over later itself. */
  release(field: string): void {
    if (this.from?.[field] === undefined) return;
    delete this.from[field];
    if (Object.keys(this.from).length === 0) this.over = true;
  }

  setOut(): void {
    if (!this.options.delay && !this.stands) this.begin();
  }

  advance(seconds: number): void {
    if (this.stands) return;
    this.time += seconds;
    const { delay = 0, repeat = 0, reflect = false } = this.options;
    const played = this.time - delay;
    // The tolerance keeps a rounding error from costing a frame.
    if (played < -1e-9) return;
    this.begin();
    const runs = this.length > 0 ? Math.max(0, played) / this.length : repeat === Infinity ? 0 : repeat + 1;
    if (runs >= repeat + 1 - 1e-9) {
      this.finish();
      return;
    }
    const run = Math.floor(runs);
    const part = runs - run;
    this.put(reflect && run % 2 === 1 ? 1 - part : part);
    this.options.update?.();
  }

  stop(complete = false): void {
    if (this.over) return;
    if (complete) {
      this.begin();
      this.finish();
    } else this.over = true;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  private get stands(): boolean {
    return this.over || this.paused || this.halted;
  }

  private begin(): void {
    if (this.from) return;
    this.from = {};
    for (const field of Object.keys(this.to)) this.from[field] = Number(this.target[field]);
    this.begun(this);
  }

  private finish(): void {
    const { repeat = 0, reflect = false, update, done } = this.options;
    this.over = true;
    this.put(reflect && repeat % 2 === 1 ? 0 : 1);
    update?.();
    done?.();
  }

  private put(part: number): void {
    const { ease = linear } = this.options;
    const share = part >= 1 ? 1 : part <= 0 ? 0 : ease(part);
    for (const field in this.from) {
      const from = this.from[field]!;
      const to = this.to[field]!;
      this.target[field] = share === 1 ? to : from + (to - from) * share;
    }
  }
}

// Seconds. A shorter interval would block the frame.
const SHORTEST_BEAT = 0.001;

class Beat implements Running {
  over = false;
  halted = false;
  private paused = false;
  private time = 0;

  constructor(
    private readonly length: number,
    private readonly tick: () => void,
  ) {}

  advance(seconds: number): void {
    if (this.paused || this.halted) return;
    this.time += seconds;
    while (!this.over && this.time >= this.length - 1e-9) {
      this.time -= this.length;
      this.tick();
    }
  }

  stop(): void {
    this.over = true;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }
}

/**
 * Tweens and timers that end together, such as those of a screen or a match. They advance only by the time that
 * `advance` gets, so stopping that clock stops them too.
 */
export class Tweens {
  private runs: Running[] = [];

  /**
   * Changes numeric fields of `target` to `values`; a field whose value is undefined stays as it is. If two tweens
   * change one field, the later one takes over.
   */
  to<Field extends string>(
    target: Partial<Record<NoInfer<Field>, number>>,
    values: Partial<Record<Field, number>>,
    seconds: number,
    options: TweenOptions = {},
  ): Tween {
    const given = Object.entries<number | undefined>(values as Fields).filter(([, value]) => value !== undefined);
    const run = new Run(target as Fields, Object.fromEntries(given) as Fields, seconds, options, this.takeOver);
    this.runs.push(run);
    // Without length and delay it ends at once.
    if (seconds <= 0 && !options.delay) run.advance(0);
    return run;
  }

  /** Calls `use` with a number that changes from `from` to `to`. */
  value(from: number, to: number, seconds: number, use: (value: number) => void, options: TweenOptions = {}): Tween {
    const holder = { value: from };
    return this.to(holder, { value: to }, seconds, {
      ...options,
      update: () => {
        use(holder.value);
        options.update?.();
      },
    });
  }

  after(seconds: number, done: () => void): Tween {
    return this.to({}, {}, 0, { delay: seconds, done });
  }

  /** Calls `tick` each time this many seconds have passed, several times a frame if need be, until stopped. */
  every(seconds: number, tick: () => void): Tween {
    const beat = new Beat(Math.max(seconds, SHORTEST_BEAT), tick);
    this.runs.push(beat);
    return beat;
  }

  /** Ends all tweens of a target. */
  stop(target: object, complete = false): void {
    for (const run of [...this.runs]) if (run instanceof Run && run.target === target) run.stop(complete);
  }

  /** Ends everything without calling `done`. */
  clear(): void {
    for (const run of this.runs) run.stop();
    this.runs = [];
  }

  /** Pauses everything that runs now, but not tweens that are added later. Returns a function that resumes it. */
  halt(): () => void {
    const held = this.runs.filter((run) => !run.halted);
    for (const run of held) run.halted = true;
    return () => {
      for (const run of held) run.halted = false;
    };
  }

  advance(seconds: number): void {
    // Tweens that a callback adds begin with the next frame; those that it stops don't move any more.
    const runs = [...this.runs];
    // Read the start values before anything moves: a new tween begins where the previous one has left the field.
    for (const run of runs) run.setOut?.();
    for (const run of runs) run.advance(seconds);
    this.runs = this.runs.filter((run) => !run.over);
  }

  private readonly takeOver = (newer: Run): void => {
    for (const run of this.runs)
      if (run instanceof Run && run !== newer && run.target === newer.target)
        for (const field of Object.keys(newer.to)) run.release(field);
  };
}
