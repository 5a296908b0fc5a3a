import { Container, Sprite, type Texture } from 'pixi.js';
import { createCentred, drawTexture } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Board } from '../rules/Board.ts';
import { type Preview, previewThrow } from '../rules/preview.ts';
import type { Settings } from '../rules/settings.ts';
import { type Spot, throwForce } from '../rules/throw.ts';

/** Distance between two dots of the flight. The dots end where the ball comes down to the rim. */
const DOT_WAY = 68;
const DOTS = 14;
const SMALLEST_DOT = 0.45;
const FADE = 0.7;
const WHITE = 0xffffff;
const GOLD = 0xffc21f;
const INK = 'rgba(26, 29, 66, .85)';
const DOT = 32;
const LINE = 18;
const MARK = 116;
const RIM = { w: 188, h: 40 };

/** A white dot with a dark edge. Its sprites are tinted. */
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

/** A white oval line with dark edges. Its sprite is tinted. */
const drawOval = (w: number, h: number) =>
  drawTexture(w, h, (canvas) => {
    for (const [width, colour] of [
      [11, INK],
      [5, '#fff'],
    ] as const) {
      canvas.strokeStyle = colour;
      canvas.lineWidth = width;
      canvas.beginPath();
      canvas.ellipse(w / 2, h / 2, w / 2 - 7, h / 2 - 7, 0, 0, 2 * Math.PI);
      canvas.stroke();
    }
  });

/** Returns the points of a path that are `DOT_WAY` apart. */
function dotted(path: Preview['path']): Preview['path'] {
  let way = 0;
  return path.filter((at, i) => {
    const before = path[i - 1] ?? at;
    way += Math.hypot(at.x - before.x, at.y - before.y);
    if (way < DOT_WAY) return false;
    way -= DOT_WAY;
    return true;
  });
}

/** Textures, drawn once for all games of a visit. */
let drawn: Record<'dot' | 'line' | 'mark' | 'rim', Texture> | undefined;

interface Aim {
  press: Spot;
  finger: Spot;
  /** Undefined while the ball is on its way to its next starting point. */
  ball: Spot | undefined;
}

/**
 * Shows the aim of the player: the line of the swipe, the flight of the ball, and where the ball would come down to the
 * rim. If the board moves, an oval shows where the rim will be at that moment.
 */
export class AimGuide {
  private readonly layer = new Container();
  private readonly line: Sprite;
  private readonly ends: Sprite[];
  private readonly dots: Sprite[];
  private readonly mark: Sprite;
  private readonly rim: Sprite;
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
    drawn ??= { dot: drawDot(), line: drawLine(), mark: drawOval(MARK, MARK), rim: drawOval(RIM.w, RIM.h) };
    const { dot, line, mark, rim } = drawn;
    this.line = new Sprite({ texture: line, anchor: { x: 0, y: 0.5 } });
    this.ends = [createCentred(dot), createCentred(dot)];
    this.dots = Array.from({ length: DOTS }, () => createCentred(dot));
    this.mark = createCentred(mark);
    this.rim = createCentred(rim);
    this.layer.addChild(this.line, ...this.ends, ...this.dots, this.rim, this.mark);
    parent.addChildAt(this.layer, index);
    this.hide();
  }

  hide(): void {
    this.fading = false;
    this.tweens.stop(this.layer);
    this.isShown = false;
    this.layer.alpha = 0;
  }

  /** Fades slowly after the throw, so that the player can compare the guide with the real flight. */
  fade(): void {
    if (this.fading || !this.isShown) return;
    this.fading = true;
    this.tweens.to(this.layer, { alpha: 0 }, FADE, { ease: quad.in, done: () => this.hide() });
  }

  /** The throw that the ball would make if the player lifted the finger now. Undefined if it would make none. */
  preview({ press, finger, ball }: Aim): Preview | undefined {
    const force = throwForce(press, finger, this.settings);
    return force && ball && previewThrow(force, ball, this.board, this.settings);
  }

  /** `marksHits`: the guide is golden while the throw would score. */
  show({ press, finger, ball }: Aim, marksHits: boolean): void {
    if (this.fading) this.hide();
    this.isShown = true;
    this.layer.alpha = 1;
    const { board } = this;
    const state = [press.x, press.y, finger.x, finger.y, ball?.x, marksHits, board.getX(), board.getY()].join();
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

    const { path = [], rim } = preview ?? {};
    const places = dotted(path.slice(0, rim?.step));
    this.dots.forEach((dot, i) => {
      const at = places[i];
      // `visible = false` would make the renderer rebuild the whole scene.
      dot.alpha = at ? 1 : 0;
      if (!at) return;
      dot.position.set(at.x, at.y);
      // Farther dots are smaller, not paler, because pale dots are hard to see in front of the white board.
      dot.scale.set(Math.max(SMALLEST_DOT, at.scale * (1 - i / 12)));
      dot.tint = colour;
    });

    const landing = rim && path[rim.step];
    this.mark.alpha = landing ? 1 : 0;
    if (landing) this.mark.position.set(landing.x, landing.y);
    this.mark.tint = colour;
    this.rim.alpha = rim && board.isUpdate() ? 1 : 0;
    if (rim) this.rim.position.set(rim.at.x, rim.at.y);
    this.rim.tint = colour;
  }
}
