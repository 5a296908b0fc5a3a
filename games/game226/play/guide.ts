import { Container, Graphics } from 'pixi.js';
import type { BallRecord } from '../rules/ball.ts';
import { guideFor } from '../rules/guide.ts';
import type { Spot, Vector2D } from '../rules/maths.ts';
import { PIXELS } from '../rules/table.ts';
import { BALL } from './table-view.ts';

const pixels = ({ x, y }: Spot): Spot => ({ x: x * PIXELS, y: y * PIXELS });

/** The aiming guide: a ghost ball where the cue ball will first hit something, and the ways of both balls. */
export class GuideView extends Container {
  private readonly lines = new Graphics();
  /** Describes the guide that is drawn now. It is only redrawn when this changes. */
  private drawn = '';

  constructor() {
    super();
    this.addChild(this.lines);
  }

  /** Without `ways`, it shows only the ghost ball. */
  show(balls: readonly BallRecord[], aim: Vector2D, ways: boolean): void {
    this.visible = true;
    const places = balls.map(({ active, position: { x, y } }) => (active ? `${x},${y}` : ''));
    const wanted = `${places} ${aim.x} ${aim.y} ${ways}`;
    if (wanted === this.drawn) return;
    this.drawn = wanted;
    this.lines.clear();
    const guide = guideFor(balls, aim);
    if (!guide) return;
    // The first line ends at the edge of the ghost ball. The others begin at the edge of their ball and keep their full
    // length.
    if (ways)
      for (const [i, [from, to]] of guide.lines.entries()) this.line(pixels(from), pixels(to), i ? -BALL : BALL);
    const ghost = pixels(guide.ghost);
    this.lines
      .circle(ghost.x, ghost.y, BALL - 1)
      .fill({ color: 0xffffff, alpha: 0.16 })
      .stroke({ width: 2.6, color: 0xffffff, alpha: 0.95 });
  }

  /** Draws a line that begins at a ball's edge. A thin shadow makes it visible on the cloth and on balls. */
  private line(from: Spot, to: Spot, short: number): void {
    const long = Math.hypot(to.x - from.x, to.y - from.y);
    if (long <= BALL + short) return;
    const at = (far: number) => [from.x + ((to.x - from.x) * far) / long, from.y + ((to.y - from.y) * far) / long];
    const [x1, y1, x2, y2] = [...at(BALL), ...at(long - short)] as [number, number, number, number];
    this.lines
      .moveTo(x1 + 1.5, y1 + 1.5)
      .lineTo(x2 + 1.5, y2 + 1.5)
      .stroke({ width: 5, color: 0x061428, alpha: 0.35, cap: 'round' })
      .moveTo(x1, y1)
      .lineTo(x2, y2)
      .stroke({ width: 2.6, color: 0xffffff, alpha: 0.92, cap: 'round' });
  }
}
