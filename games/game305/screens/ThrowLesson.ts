import { type Container, Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred, cutFrames, drawTexture } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings } from '../page-names.ts';
import type { Preview } from '../rules/preview.ts';
import type { Spot } from '../rules/throw.ts';
import type { AimGuide } from './AimGuide.ts';

/** Where the finger is at which second, from the ball: up a little askew, then straight, until the guide lights up. */
const WAY = [
  { at: 0.5, x: 0, y: 0 },
  { at: 1.3, x: 60, y: -330 },
  { at: 1.6, x: 60, y: -330 },
  { at: 2.3, x: 0, y: -380 },
] as const;
const DOWN = 0.4;
const LIFTED = 3;
const GONE = 3.3;
const AGAIN = 4.6;
/** Of the flight that the throw would start, a second. */
const STEPS = settings.FPS * settings.PHYSICS_ITERATIONS;
const GHOST = 0.6;

/** Before its way and after it, the finger stands. */
function fingerAt(time: number): Spot {
  const next = WAY.findIndex(({ at }) => time < at);
  const to = WAY[next] ?? WAY[WAY.length - 1]!;
  const from = WAY[next - 1];
  if (!from) return to;
  const part = (time - from.at) / (to.at - from.at);
  const eased = part * part * (3 - 2 * part);
  return { x: from.x + (to.x - from.x) * eased, y: from.y + (to.y - from.y) * eased };
}

/** Drawn once for all games of a visit. */
let drawn: Texture | undefined;

/** A hand shows the throw, again and again, and the ghost of a ball how it ends. Both are unseen until it begins. */
export class ThrowLesson {
  private readonly hand = createHand();
  private readonly ghost = createCentred(cutFrames([getSprite('ball')], settings.BALL_SIZE, settings.BALL_SIZE)[0]!);
  private ball: Spot | undefined;
  private flight: Preview['path'] = [];
  private time = 0;

  constructor(
    parent: Container,
    private readonly guide: AimGuide,
  ) {
    parent.addChild(this.ghost, this.hand);
    this.ghost.alpha = this.hand.alpha = 0;
  }

  get isOn(): boolean {
    return this.ball !== undefined;
  }

  begin(ball: Spot): void {
    const { x, y } = fingerAt(LIFTED);
    const finger = { x: ball.x + x, y: ball.y + y };
    this.flight = this.guide.preview({ press: ball, finger, ball })?.path ?? [];
    this.ball = ball;
    this.time = 0;
  }

  advance(seconds: number): void {
    const { hand, ball, guide } = this;
    if (!ball) return;
    this.time = (this.time + seconds) % AGAIN;
    const { time } = this;
    const way = fingerAt(time);
    const finger = { x: ball.x + way.x, y: ball.y + way.y };
    const isDown = time > DOWN && time < LIFTED;
    hand.position.set(finger.x, finger.y);
    hand.alpha = Math.min(1, time * 4, Math.max(0, (GONE - time) * 4));
    hand.scale.set(isDown ? 0.92 : 1.05);
    if (isDown) guide.show({ press: ball, finger, ball }, true);
    else guide.hide();
    this.showFlight(Math.floor((time - LIFTED) * STEPS));
  }

  private showFlight(step: number): void {
    const { ghost, flight } = this;
    const at = flight[step];
    ghost.alpha = at ? GHOST * Math.min(1, (flight.length - step) / 15) : 0;
    if (!at) return;
    ghost.position.set(at.x, at.y);
    ghost.scale.set(at.scale);
  }

  end(): void {
    if (!this.ball) return;
    this.ball = undefined;
    this.guide.hide();
    this.ghost.alpha = this.hand.alpha = 0;
  }
}

const HAND = { width: 140, height: 170, tipX: 55, tipY: 28 };

/** A white glove whose fingertip is the origin. */
function createHand(): Sprite {
  drawn ??= drawTexture(HAND.width, HAND.height, (canvas) => {
    canvas.lineCap = canvas.lineJoin = 'round';
    canvas.translate(HAND.tipX, HAND.tipY);
    const line = (colour: string, width: number, ...points: [number, number][]) => {
      canvas.strokeStyle = colour;
      canvas.lineWidth = width;
      canvas.beginPath();
      for (const [x, y] of points) canvas.lineTo(x, y);
      canvas.stroke();
    };
    line('#1a1d42', 26, [6, 122], [52, 122]);
    line('#f4513f', 14, [6, 123], [52, 123]);
    for (const [colour, more] of [
      ['#1a1d42', 12],
      ['#fffdf6', 0],
    ] as const) {
      line(colour, 30 + more, [0, 0], [0, 62]);
      line(colour, 30 + more, [-26, 76], [-10, 80]);
      line(colour, 52 + more, [10, 68], [46, 68], [46, 88], [10, 88], [10, 68]);
    }
    for (const x of [18, 37, 55]) line('#b9c2d0', 5, [x, 52], [x, 72]);
  });
  const hand = new Sprite(drawn);
  hand.pivot.set(HAND.tipX, HAND.tipY);
  hand.rotation = -0.12;
  return hand;
}
