import type { Behaviour, Thing } from '../scene/thing.ts';

interface AnimationOptions {
  /** How many the animation has. */
  frames: number;
  /** Frames a second. */
  speed: number;
  /** Without it the last frame stays. */
  loop?: boolean;
  /** The frame with which it begins; given, it also begins anew where it runs already. */
  from?: number;
  done?: () => void;
}

/** Runs through the frames of an object's animation. */
export class Animation implements Behaviour {
  private options: AnimationOptions | undefined;

  constructor(private readonly thing: Thing) {}

  /** One that runs already goes on. */
  play(animation: string, options: AnimationOptions): void {
    const runs = this.isPlaying && this.thing.animation === animation;
    this.thing.animation = animation;
    if (!runs || options.from !== undefined) this.thing.frame = options.from ?? 0;
    this.options = options;
  }

  get isPlaying(): boolean {
    return this.options !== undefined;
  }

  /** Holds the frame that shows. */
  stop(): void {
    this.options = undefined;
  }

  step(seconds: number): void {
    const { thing, options } = this;
    if (!options) return;
    const { frames, speed, loop, done } = options;
    thing.frame += speed * seconds;
    if (thing.frame < frames) return;
    if (loop) thing.frame %= frames;
    else {
      thing.frame = frames - 1;
      this.stop();
      done?.();
    }
  }
}
