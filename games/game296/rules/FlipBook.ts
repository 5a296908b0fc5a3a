/** Plays one of several movements frame by frame. */
export class FlipBook {
  /** Number of the movement that is playing. */
  movement = 0;
  frame = 0;
  private time = 0;

  constructor(
    /** Number of frames in each movement. */
    private readonly counts: readonly number[],
    /** A frame changes when more than `BUFFER_ANIM_PLAYER` milliseconds have passed. The page can change this value. */
    private readonly settings: { BUFFER_ANIM_PLAYER: number },
  ) {}

  run(movement: number): void {
    this.movement = movement;
    this.frame = 0;
    this.time = 0;
  }

  /** Returns whether the movement continues. After the last frame it returns false and goes back to the first frame. */
  step(milliseconds: number): boolean {
    this.time += milliseconds;
    if (this.time <= this.settings.BUFFER_ANIM_PLAYER) return true;
    this.time = 0;
    if (this.frame < this.last) {
      this.frame++;
      return true;
    }
    this.frame = 0;
    return false;
  }

  showLast(): void {
    this.frame = this.last;
  }

  private get last(): number {
    return this.counts[this.movement]! - 1;
  }
}
