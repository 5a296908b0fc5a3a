import { Container, Graphics } from 'pixi.js';
import { Main } from '../app/main.ts';

/** A finger that moves less than this many units presses a button. Otherwise it scrolls. */
const PRESS = 8;
/** Share of the speed that is left after a second. `PULL` is how fast the list returns from beyond its ends. */
const GLIDE = 0.04;
const PULL = 12;

/**
 * One direction of a list. The list follows the finger, glides on after the release, and returns from beyond its ends.
 */
class Axis {
  private last = 0;
  private speed = 0;

  constructor(
    private readonly key: 'x' | 'y',
    private readonly size: 'width' | 'height',
  ) {}

  pull(content: Container, from: number, way: number, seconds: number): void {
    content[this.key] = from + way;
    if (seconds > 0) this.speed = (content[this.key] - this.last) / seconds;
    this.last = content[this.key];
  }

  glide(content: Container, room: number, seconds: number): void {
    const { key } = this;
    content[key] += this.speed * seconds;
    this.speed *= GLIDE ** seconds;
    const end = Math.min(0, room - content[this.size]);
    const beyond = content[key] - Math.min(0, Math.max(end, content[key]));
    if (beyond) {
      content[key] -= beyond * Math.min(1, PULL * seconds);
      this.speed = 0;
    }
    this.last = content[key];
  }
}

/** A list that is longer than its window and scrolls by dragging. */
export class ScrollContainer extends Container {
  readonly contSprite = new Container();
  /** Whether the finger has scrolled. If so, its release doesn't press a button. */
  scrolled = false;
  private readonly main = Main.current;
  private readonly axes: ('x' | 'y')[];
  private readonly ways = { x: new Axis('x', 'width'), y: new Axis('y', 'height') };
  private from: Record<'finger' | 'content', { x: number; y: number }> | null = null;
  private wasDown = false;

  constructor(
    readonly scrollWidth: number,
    readonly scrollHeight: number,
    vertical: boolean,
    horizontal: boolean,
  ) {
    super();
    this.axes = [...(horizontal ? (['x'] as const) : []), ...(vertical ? (['y'] as const) : [])];
    const window = new Graphics().rect(0, 0, scrollWidth, scrollHeight).fill(0xffffff);
    this.addChild(this.contSprite, window);
    this.mask = window;
  }

  /** Whether a point of the screen is in the list's window. */
  covers(x: number, y: number): boolean {
    const at = this.toLocal({ x, y }, this.main);
    return at.x >= 0 && at.x < this.scrollWidth && at.y >= 0 && at.y < this.scrollHeight;
  }

  holds(object: Container): boolean {
    for (let at: Container | null = object; at; at = at.parent) if (at === this) return true;
    return false;
  }

  update(milliseconds: number): void {
    const { main, contSprite, axes, ways } = this;
    const { isMouseDown, mouseX, mouseY } = main;
    const finger = this.toLocal({ x: mouseX, y: mouseY }, main);
    const seconds = milliseconds / 1000;
    if (isMouseDown && !this.wasDown) {
      this.scrolled = false;
      const { x, y } = contSprite;
      this.from = this.covers(mouseX, mouseY) ? { finger: { x: finger.x, y: finger.y }, content: { x, y } } : null;
    }
    this.wasDown = isMouseDown;
    if (!isMouseDown) this.from = null;
    const { from } = this;
    const wayOf = (key: 'x' | 'y') => (from ? finger[key] - from.finger[key] : 0);
    this.scrolled ||= axes.some((key) => Math.abs(wayOf(key)) > PRESS);
    for (const key of axes)
      if (from) ways[key].pull(contSprite, from.content[key], this.scrolled ? wayOf(key) : 0, seconds);
      else ways[key].glide(contSprite, key === 'x' ? this.scrollWidth : this.scrollHeight, seconds);
  }
}
