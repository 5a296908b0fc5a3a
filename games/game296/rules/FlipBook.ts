/** Several movements in frames, of which one plays: the frame changes whenever one has been seen for long enough. */
export class FlipBook {
  /** Which movement plays. */
  movement = 0;
  frame = 0;
  private time = 0;

  constructor(
    /** Frames of each movement. */
    private readonly counts: readonly number[],
    /** Milliseconds that a frame outlasts, asked at each step. */
    private readonly settings: { BUFFER_ANIM_PLAYER: number },
  ) {}

  run(movement: number): void {
    this.movement = movement;
    this.frame = 0;
    this.time = 0;
  }

  /** Tells whether the movement goes on; after its last frame it is back at the first. */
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
