import type { Behaviour, Thing } from '../scene/thing.ts';

interface AnimationOptions {
  /** Number of frames in the animation. */
  frames: number;
  /** Frames a second. */
  speed: number;
  /** Without `loop`, the last frame stays. */
  loop?: boolean;
  /** The first frame. If it is given, an animation that is already playing starts again. */
  from?: number;
  done?: () => void;
}

/** Runs through the frames of an object's animation. */
export class Animation implements Behaviour {
  private options: AnimationOptions | undefined;

  constructor(private readonly thing: Thing) {}

  /** Continues an animation that is already playing, unless `from` is given. */
  play(animation: string, options: AnimationOptions): void {
    const runs = this.isPlaying && this.thing.animation === animation;
    this.thing.animation = animation;
    if (!runs || options.from !== undefined) this.thing.frame = options.from ?? 0;
    this.options = options;
  }

  get isPlaying(): boolean {
    return this.options !== undefined;
  }

  /** Stops at the current frame. */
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
