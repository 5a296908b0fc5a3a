/** A sprite: a frame of the sheet, and how it is drawn. It is scaled and turned around its pivot. */
export class TO_Object {
  /** Position of the pivot. */
  readonly position: { x: number; y: number };
  /** The frame of an animation. It is added to `baseFrame`. */
  animFrame = 0;
  /** Radians, clockwise. */
  myAngle = 0;
  /** An inactive sprite stays in the list, but is neither updated nor drawn. */
  ACTIVE = true;
  /** Position relative to the parent that the sprite follows. */
  readonly specPosition = { x: 0, y: 0 };

  constructor(
    x: number,
    y: number,
    /** The pivot, in pixels from the frame's upper left corner. */
    public offX: number,
    public offY: number,
    public baseFrame: number,
    public myType = 0,
    /** Sprites with a greater depth are drawn later. */
    public depth = 0,
    public myScaleX = 1,
    public myScaleY = 1,
    readonly myDad: TO_Object | null = null,
  ) {
    this.position = { x, y };
    if (myDad) Object.assign(this.specPosition, { x, y });
  }

  /** Called each time before the sprite is drawn. */
  update(): void {
    const { myDad: dad, specPosition } = this;
    if (!dad) return;
    this.position.x = dad.position.x + specPosition.x;
    this.position.y = dad.position.y + specPosition.y;
    this.myScaleX = dad.myScaleX;
    this.myScaleY = dad.myScaleY;
    this.depth = dad.depth - 10;
  }

  scale(x: number, y = Math.abs(x)): void {
    this.myScaleX = x;
    this.myScaleY = y;
  }

  testProx(x: number, y: number, radius: number): boolean {
    return Math.hypot(x - this.position.x, y - this.position.y) < radius;
  }
}
