import { Container, Sprite, type Texture } from 'pixi.js';
import { createCentred, drawTexture } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Board } from '../rules/Board.ts';
import { type Preview, previewThrow } from '../rules/preview.ts';
import type { Settings } from '../rules/settings.ts';
import { type Spot, throwForce } from '../rules/throw.ts';

/** Every so many sub-steps a dot, as long as the ball rises: on its way back they would lie on each other. */
const DOT_STEPS = 4;
const DOTS = 9;
const FADE = 0.7;
const WHITE = 0xffffff;
const GOLD = 0xffc21f;
const INK = 'rgba(26, 29, 66, .85)';
const DOT = 32;
const LINE = 18;

/** White with an ink edge, to be tinted. */
const drawDot = () =>
  drawTexture(DOT, DOT, (canvas) => {
    for (const [radius, colour] of [
      [14, INK],
      [10, '#fff'],
    ] as const) {
      canvas.fillStyle = colour;
      canvas.beginPath();
      canvas.arc(DOT / 2, DOT / 2, radius, 0, 2 * Math.PI);
      canvas.fill();
    }
  });

const drawLine = () =>
  drawTexture(4, LINE, (canvas) => {
    for (const [edge, colour] of [
      [3, INK],
      [5, '#fff'],
    ] as const) {
      canvas.fillStyle = colour;
      canvas.fillRect(0, edge, 4, LINE - 2 * edge);
    }
  });

/** Drawn once for all games of a visit. */
let drawn: { dot: Texture; line: Texture } | undefined;

interface Aim {
  press: Spot;
  finger: Spot;
  /** Nothing while the ball is on its way to its next start. */
  ball: Spot | undefined;
}

/** Shows what the finger does: the line that counts, and the first dots of the flight that it would start. */
export class AimGuide {
  private readonly layer = new Container();
  private readonly line: Sprite;
  private readonly ends: Sprite[];
  private readonly dots: Sprite[];
  private shown = '';
  private isShown = false;
  private fading = false;

  constructor(
    parent: Container,
    index: number,
    private readonly board: Board,
    private readonly settings: Settings,
    private readonly tweens: Tweens,
  ) {
    drawn ??= { dot: drawDot(), line: drawLine() };
    const { dot, line } = drawn;
    this.line = new Sprite({ texture: line, anchor: { x: 0, y: 0.5 } });
    this.ends = [createCentred(dot), createCentred(dot)];
    this.dots = Array.from({ length: DOTS }, () => createCentred(dot));
    this.layer.addChild(this.line, ...this.ends, ...this.dots);
    parent.addChildAt(this.layer, index);
    this.hide();
  }

  hide(): void {
    this.fading = false;
    this.tweens.stop(this.layer);
    this.isShown = false;
    this.layer.alpha = 0;
  }

  /** Stays for a moment after the throw, for the player to compare it with the ball's way. */
  fade(): void {
    if (this.fading || !this.isShown) return;
    this.fading = true;
    this.tweens.to(this.layer, { alpha: 0 }, FADE, { ease: quad.in, done: () => this.hide() });
  }

  /** The throw that letting go now would make, if any. */
  preview({ press, finger, ball }: Aim): Preview | undefined {
    const force = throwForce(press, finger, this.settings);
    return force && ball && previewThrow(force, ball, this.board, this.settings);
  }

  /** With `marksHits` the guide turns gold while the throw would go in. */
  show({ press, finger, ball }: Aim, marksHits: boolean): void {
    if (this.fading) this.hide();
    this.isShown = true;
    this.layer.alpha = 1;
    const state = [press.x, press.y, finger.x, finger.y, ball?.x, marksHits].join();
    if (state === this.shown) return;
    this.shown = state;
    const preview = this.preview({ press, finger, ball });
    const isHit = marksHits && preview?.scores === true;
    const colour = isHit ? GOLD : WHITE;

    this.line.position.set(press.x, press.y);
    this.line.width = Math.hypot(finger.x - press.x, finger.y - press.y);
    this.line.rotation = Math.atan2(finger.y - press.y, finger.x - press.x);
    this.line.tint = colour;
    [press, finger].forEach((end, i) => {
      this.ends[i]!.position.set(end.x, end.y);
      this.ends[i]!.tint = colour;
    });

    this.dots.forEach((dot, i) => {
      const at = preview?.path[(i + 1) * DOT_STEPS];
      // Hiding it would have the whole scene put together anew.
      dot.alpha = at ? 1 : 0;
      if (!at) return;
      dot.position.set(at.x, at.y);
      // Farther dots are smaller, not paler: pale ones are lost on the white board.
      dot.scale.set(at.scale * (1 - i / (1.6 * DOTS)));
      dot.tint = colour;
    });
  }
}
