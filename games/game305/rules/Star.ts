const BOB_HEIGHT = 50;
const BOB_TIME = 1000;

/** The star bonus: it bobs in front of the backboard's first place until a falling ball collects it. */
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

  /** The middle of the star as it stands now, somewhere between its place and the top of its bob. */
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

  /** One tick of the bob. */
  update(elapsed: number): void {
    if (!this._bTaken) this.age += elapsed;
  }

  /** The box around the star is twice its size both ways: a near miss collects it too. */
  isTouchedBy(x: number, y: number): boolean {
    return Math.abs(x - this.x) < this.width && Math.abs(y - this.getY()) < this.height;
  }
}
