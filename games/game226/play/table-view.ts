import { Container, type Sprite } from 'pixi.js';
import type { Random } from '../../../platform/random.ts';
import type { Pictures } from '../engine/pictures.ts';
import type { BallRecord } from '../rules/ball.ts';
import type { Spot } from '../rules/maths.ts';
import { PIXELS, RADIUS } from '../rules/table.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';
import { Ball } from './ball.ts';

/** A ball's radius in pixels. */
export const BALL = RADIUS * PIXELS;

/** The pictures of one ball. */
interface BallPictures {
  mc: Ball;
  shadow: Sprite;
  marker: Sprite;
  /** Where the ball was in the last step, and where it is now. It is drawn between these places. */
  from: Spot;
  to: Spot;
}

/** The table from above, in layers. Potted balls roll away between the layers of the pockets and the cloth. */
export class TableView extends Container {
  readonly balls: readonly BallPictures[];
  readonly tunnelCanvas = group();
  readonly shadowCanvas = group();
  readonly ballCanvas = group();
  readonly cueBaseCanvas = group();
  readonly guideCanvas = group();
  /** The ring with which the player moves the cue ball. */
  readonly mover: Sprite;

  constructor(
    private readonly pictures: Pictures,
    private readonly records: readonly BallRecord[],
    random: Random,
  ) {
    super();
    const tableCanvas = group(
      sprite(pictures, 'pockets'),
      this.tunnelCanvas,
      sprite(pictures, 'cloth'),
      this.shadowCanvas,
      sprite(pictures, 'tableTop'),
    );
    tableCanvas.y = 2;
    this.mover = sprite(pictures, 'mover');
    this.mover.visible = false;
    this.balls = records.map(({ id }) => this.newBall(id, random));
    this.addChild(tableCanvas, this.ballCanvas, this.cueBaseCanvas, this.guideCanvas);
  }

  /** Where a ball lies, in pixels. */
  placeOf(id: number): Spot {
    const { x, y } = this.records[id]!.position;
    return { x: x * PIXELS, y: y * PIXELS };
  }

  /** Runs after each step. It shows the balls that are on the table, at their new places, and rolls them. */
  renderScreen(): void {
    for (const ball of this.records) {
      const seen = this.balls[ball.id]!;
      const { mc, shadow } = seen;
      shadow.visible = ball.active;
      // A ball that drops stays visible until it has disappeared in the pocket.
      mc.visible = ball.active || !ball.pocketTweenComplete;
      if (!ball.active) continue;
      if (mc.parent !== this.ballCanvas) this.ballCanvas.addChildAt(mc, 1);
      const to = this.placeOf(ball.id);
      // A ball that was placed by hand doesn't slide to its new place.
      const moved = ball.moves || Math.hypot(to.x - seen.to.x, to.y - seen.to.y) < 4 * BALL;
      seen.from = moved ? seen.to : to;
      seen.to = to;
      const { velocity, grip, ySpin } = ball;
      const rolled = PIXELS * Math.min(1, grip);
      mc.updateRotation(velocity.x * rolled, velocity.y * rolled, ySpin);
    }
  }

  /** Draws each ball on the table between its previous place (0) and its new one (1). */
  draw(between: number): void {
    for (const { id, active } of this.records) {
      if (!active) continue;
      const { mc, shadow, marker, from, to } = this.balls[id]!;
      const x = from.x + (to.x - from.x) * between;
      const y = from.y + (to.y - from.y) * between;
      mc.position.set(x, y);
      // The lamp hangs over the table's middle, so the shadows lie farther out than the balls.
      shadow.position.set(x + (0.7 * BALL * x) / 720, y + (0.7 * BALL * y) / 360);
      marker.position.set(x, y);
      if (id === 0) this.mover.position.set(x, y);
    }
  }

  /** Turns the table on the screen. The light on the balls stays in place. */
  turnTo(radians: number): void {
    this.rotation = radians;
    for (const { mc } of this.balls) {
      mc.tableTurn = radians;
      mc.renderBall();
    }
  }

  private newBall(id: number, random: Random): BallPictures {
    const { pictures } = this;
    const mc = new Ball(pictures, id, BALL, random);
    const shadow = sprite(pictures, 'shadow');
    shadow.alpha = 0.7;
    const marker = sprite(pictures, 'marker');
    marker.visible = false;
    this.shadowCanvas.addChild(shadow);
    this.ballCanvas.addChild(marker, mc);
    if (id === 0) this.ballCanvas.addChild(this.mover);
    const at = this.placeOf(id);
    return { mc, shadow, marker, from: at, to: at };
  }
}
