import { Container, Graphics, GraphicsContext } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Board } from '../rules/Board.ts';
import { previewThrow } from '../rules/preview.ts';
import type { Settings } from '../rules/settings.ts';
import { type Spot, throwForce } from '../rules/throw.ts';

/** Every so many sub-steps a dot, up to the ball's first steps back down: the last stretch is left to the player. */
const DOT_STEPS = 4;
const DOTS = 12;
const FADE = 0.7;
const WHITE = 0xffffff;
const GOLD = 0xffc21f;

interface Aim {
  press: Spot;
  finger: Spot;
  /** Nothing while the ball is on its way to its next start. */
  ball: Spot | undefined;
}

/** Shows what the finger does: the line that counts, and the first dots of the flight that it would start. */
export class AimGuide {
  private readonly layer = new Container();
  private readonly line = new Graphics();
  private readonly dots: Graphics[];
  private shown = '';
  private fading = false;

  constructor(
    parent: Container,
    index: number,
    private readonly board: Board,
    private readonly settings: Settings,
    private readonly tweens: Tweens,
  ) {
    const dot = new GraphicsContext()
      .circle(0, 0, 15)
      .fill({ color: 0x1a1d42, alpha: 0.85 })
      .circle(0, 0, 10)
      .fill(WHITE);
    // Drawn like the sprites: a way of drawing of their own would have to be set up during the first swipe.
    this.line.context.batchMode = dot.batchMode = 'batch';
    this.dots = Array.from({ length: DOTS }, () => new Graphics(dot));
    this.layer.addChild(this.line, ...this.dots);
    parent.addChildAt(this.layer, index);
    this.hide();
  }

  hide(): void {
    this.fading = false;
    this.tweens.stop(this.layer);
    this.layer.visible = false;
  }

  /** Stays for a moment after the throw, for the player to compare it with the ball's way. */
  fade(): void {
    if (this.fading || !this.layer.visible) return;
    this.fading = true;
    this.tweens.to(this.layer, { alpha: 0 }, FADE, { ease: quad.in, done: () => this.hide() });
  }

  /** With `marksHits` the guide turns gold while the throw would go in. */
  show({ press, finger, ball }: Aim, marksHits: boolean): void {
    if (this.fading) this.hide();
    this.layer.visible = true;
    this.layer.alpha = 1;
    const state = [press.x, press.y, finger.x, finger.y, ball?.x, marksHits].join();
    if (state === this.shown) return;
    this.shown = state;
    const force = throwForce(press, finger, this.settings);
    const preview = force && ball && previewThrow(force, ball, this.board, this.settings);
    const isHit = marksHits && preview?.scores === true;
    const colour = isHit ? GOLD : WHITE;

    this.line.clear().moveTo(press.x, press.y).lineTo(finger.x, finger.y);
    this.line.stroke({ width: 16, color: 0x1a1d42, alpha: 0.35, cap: 'round' });
    this.line
      .moveTo(press.x, press.y)
      .lineTo(finger.x, finger.y)
      .stroke({ width: 8, color: colour, alpha: 0.9, cap: 'round' });
    this.line.circle(press.x, press.y, 12).fill(colour);

    this.dots.forEach((dot, i) => {
      const at = preview?.path[(i + 1) * DOT_STEPS];
      dot.visible = at !== undefined;
      if (!at) return;
      dot.position.set(at.x, at.y);
      // Farther dots are smaller, not paler: pale ones are lost on the white board.
      dot.scale.set(at.scale * (1 - i / (1.6 * DOTS)));
      dot.tint = colour;
    });
  }
}
