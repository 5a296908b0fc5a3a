import type { Behaviour, Thing } from '../scene/thing.ts';

export interface AnimationOptions {
  /** How many the animation has. */
  frames: number;
  /** Frames a second. */
  speed: number;
  /** Without it the last frame stays. */
  loop?: boolean;
  done?: () => void;
}

/** Runs through the frames of an object's animation. */
export class Animation implements Behaviour {
  private options: AnimationOptions | undefined;

  constructor(private readonly thing: Thing) {}

  play(animation: string, options: AnimationOptions): void {
    this.thing.animation = animation;
    this.thing.frame = 0;
    this.options = options;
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
