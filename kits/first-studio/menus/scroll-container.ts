import { Container, Graphics } from 'pixi.js';
import { Main } from '../app/main.ts';

/** A finger that moves less than this has pressed. */
const PRESS = 8;
/** What is left of the speed after a second, and how quickly the ends pull back. */
const GLIDE = 0.04;
const PULL = 12;

/** A window on a longer list that the finger pulls up and down. */
export class ScrollContainer extends Container {
  readonly contSprite = new Container();
  /** The finger has pulled: its release presses nothing. */
  scrolled = false;
  private readonly main = Main.current;
  private from: { finger: number; content: number } | null = null;
  private wasDown = false;
  private lastY = 0;
  private speedY = 0;

  constructor(
    readonly scrollWidth: number,
    readonly scrollHeight: number,
  ) {
    super();
    const window = new Graphics().rect(0, 0, scrollWidth, scrollHeight).fill(0xffffff);
    this.addChild(this.contSprite, window);
    this.mask = window;
  }

  /** Whether a point of the screen lies in the window. */
  covers(x: number, y: number): boolean {
    const at = this.toLocal({ x, y }, this.main);
    return at.x >= 0 && at.x < this.scrollWidth && at.y >= 0 && at.y < this.scrollHeight;
  }

  holds(object: Container): boolean {
    for (let at: Container | null = object; at; at = at.parent) if (at === this) return true;
    return false;
  }

  update(milliseconds: number): void {
    const { main, contSprite } = this;
    const { isMouseDown, mouseX, mouseY } = main;
    const finger = this.toLocal({ x: mouseX, y: mouseY }, main).y;
    const seconds = milliseconds / 1000;
    if (isMouseDown && !this.wasDown) {
      this.scrolled = false;
      this.from = this.covers(mouseX, mouseY) ? { finger, content: contSprite.y } : null;
    }
    this.wasDown = isMouseDown;
    if (!isMouseDown) this.from = null;
    if (this.from) {
      const way = finger - this.from.finger;
      this.scrolled ||= Math.abs(way) > PRESS;
      if (this.scrolled) contSprite.y = this.from.content + way;
      if (seconds > 0) this.speedY = (contSprite.y - this.lastY) / seconds;
    } else {
      contSprite.y += this.speedY * seconds;
      this.speedY *= GLIDE ** seconds;
      const end = Math.min(0, this.scrollHeight - contSprite.height);
      const beyond = contSprite.y - Math.min(0, Math.max(end, contSprite.y));
      if (beyond) {
        contSprite.y -= beyond * Math.min(1, PULL * seconds);
        this.speedY = 0;
      }
    }
    this.lastY = contSprite.y;
  }
}
