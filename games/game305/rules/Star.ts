const BOB_HEIGHT = 50;
const BOB_TIME = 1000;

/** The star bonus. It moves up and down at the backboard's first position until a falling ball collects it. */
export class Star {
  private _bTaken = false;
  private age = 0;

  constructor(
    private readonly x: number,
    private readonly y: number,
    private readonly width: number,
    private readonly height: number,
  ) {}

  getX(): number {
    return this.x;
  }

  /** The middle of the star. It moves between `y` and `BOB_HEIGHT` above `y`. */
  getY(): number {
    const phase = (this.age / BOB_TIME) % 2;
    const down = phase < 1 ? 1 - phase : phase - 1;
    return this.y - BOB_HEIGHT * (1 - down * down);
  }

  getWidth(): number {
    return this.width;
  }

  getHeight(): number {
    return this.height;
  }

  isBonusTaken(): boolean {
    return this._bTaken;
  }

  onBonusTaken(): void {
    this._bTaken = true;
  }

  update(elapsed: number): void {
    if (!this._bTaken) this.age += elapsed;
  }

  /** The ball collects the star within a box of twice its width and height, so a near miss counts, too. */
  isTouchedBy(x: number, y: number): boolean {
    return Math.abs(x - this.x) < this.width && Math.abs(y - this.getY()) < this.height;
  }
}
