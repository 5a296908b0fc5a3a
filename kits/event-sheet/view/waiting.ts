import { Container, Graphics } from 'pixi.js';

const RADIUS = 22;
const WIDTH = 5;
/** Turns a second. */
const SPEED = 1.1;
/** A shorter wait shows nothing: the sign would only flash. */
const PATIENCE = 0.25;

/** A ring that turns over a screen while the next one still needs files; it looks like the one on the empty page. */
export class WaitingRing extends Container {
  private seconds = 0;

  constructor() {
    super();
    this.addChild(
      new Graphics().circle(0, 0, RADIUS).stroke({ width: WIDTH, color: 0xffffff, alpha: 0.18 }),
      new Graphics().arc(0, 0, RADIUS, -2.4, -0.8).stroke({ width: WIDTH, color: 0xffb422 }),
    );
    this.visible = false;
  }

  /** `size` is how many of the stage's units a pixel of the page takes. */
  turn(seconds: number, middle: { x: number; y: number }, size: number): void {
    this.seconds += seconds;
    this.visible = this.seconds > PATIENCE;
    this.position.copyFrom(middle);
    this.scale.set(size);
    this.rotation = this.seconds * SPEED * 2 * Math.PI;
  }

  stop(): void {
    this.seconds = 0;
    this.visible = false;
  }
}
