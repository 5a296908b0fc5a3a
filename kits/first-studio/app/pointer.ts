/** Where the pointer is and whether it is down, for code that looks once a frame. */
export class PolledPointer {
  x = 0;
  y = 0;
  /** A tap shorter than a frame stays down until one frame has seen it. */
  isDown = false;
  private seen = false;
  private letGo = false;

  press(x: number, y: number): void {
    this.move(x, y);
    this.isDown = true;
    this.seen = false;
    this.letGo = false;
  }

  move(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  release(): void {
    if (this.seen) this.isDown = false;
    else this.letGo = true;
  }

  /** A frame has looked. */
  endFrame(): void {
    this.seen = true;
    if (this.letGo) this.isDown = false;
  }
}
