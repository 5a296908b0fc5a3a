import { Container, Graphics } from 'pixi.js';

const DOTS = 8;
const RING = 26;
const DOT = 5.5;
const INK = 0x1a1d42;
/** Rounds a second. */
const SPEED = 0.9;
/** What comes at once needs no sign. */
const PATIENCE = 0.15;

/** Dots in a ring that light up in turn: something is about to come. */
export class WaitingSign extends Container {
  private time = 0;

  constructor(width: number, height: number) {
    super();
    this.position.set(width / 2, height / 2);
    this.visible = false;
    for (let i = 0; i < DOTS; i++) {
      const angle = (2 * Math.PI * i) / DOTS;
      const dot = this.addChild(
        new Graphics()
          .circle(0, 0, DOT + 2)
          .fill(INK)
          .circle(0, 0, DOT)
          .fill(0xffffff),
      );
      dot.position.set(RING * Math.cos(angle), RING * Math.sin(angle));
    }
    this.update(0);
  }

  update(seconds: number): void {
    this.time += seconds;
    this.visible = this.time > PATIENCE;
    this.children.forEach((dot, i) => {
      const behind = (this.time * SPEED - i / DOTS) % 1;
      dot.alpha = 1 - 0.75 * (behind < 0 ? behind + 1 : behind);
    });
  }
}
