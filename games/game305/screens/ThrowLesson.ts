import { Container, Graphics, Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred, cutFrames, drawTexture } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings } from '../globals.ts';
import type { Preview } from '../rules/preview.ts';
import type { Spot } from '../rules/throw.ts';
import type { AimGuide } from './AimGuide.ts';

interface Flick {
  /** The finger's path from the ball. `at` is the time in seconds. Before and after the path the finger rests. */
  way: readonly { at: number; x: number; y: number }[];
  down: number;
  lifted: number;
  colour: string;
  sign: string;
}

/**
 * A good flick and a poor one. The good flick first leads up at an angle, then straight, until the guide is golden. The
 * poor one is too quick to aim.
 */
const FLICKS: readonly [Flick, Flick] = [
  {
    way: [
      { at: 0.5, x: 0, y: 0 },
      { at: 1.2, x: 60, y: -330 },
      { at: 1.4, x: 60, y: -330 },
      { at: 2, x: 0, y: -380 },
    ],
    down: 0.4,
    lifted: 2.5,
    colour: '#ffd23c',
    sign: 'sign_good',
  },
  {
    way: [
      { at: 4.3, x: 0, y: 0 },
      { at: 4.5, x: 130, y: -290 },
    ],
    down: 4.2,
    lifted: 4.55,
    colour: '#f4513f',
    sign: 'sign_poor',
  },
];
/** Seconds for which the hand is visible before it goes down, and after it is lifted. */
const APPEARS = 0.2;
const GONE = 0.3;
const AGAIN = 6.6;
/** Steps per second of the simulated flight. */
const STEPS = settings.FPS * settings.PHYSICS_ITERATIONS;
const GHOST = 0.6;

function fingerAt(way: Flick['way'], time: number): Spot {
  const next = way.findIndex(({ at }) => time < at);
  const to = way[next] ?? way[way.length - 1]!;
  const from = way[next - 1];
  if (!from) return to;
  const part = (time - from.at) / (to.at - from.at);
  const eased = part * part * (3 - 2 * part);
  return { x: from.x + (to.x - from.x) * eased, y: from.y + (to.y - from.y) * eased };
}

/** The texture of the hand, drawn once for all games of a visit. */
let drawn: Texture | undefined;

/**
 * A lesson that repeats until the player swipes. A hand shows a good flick and a poor one, and a pale ball shows where
 * each throw ends. The lines of both flicks stay visible, so that the player can compare them. All sprites are
 * invisible until `begin`.
 */
export class ThrowLesson {
  private readonly hand = createHand();
  private readonly ghost = createCentred(cutFrames([getSprite('ball')], settings.BALL_SIZE, settings.BALL_SIZE)[0]!);
  private readonly lines = FLICKS.map(createLine);
  private ball: Spot | undefined;
  private flights: Preview['path'][] = [];
  private time = 0;

  constructor(
    parent: Container,
    private readonly guide: AimGuide,
  ) {
    parent.addChild(...this.lines, this.ghost, this.hand);
    this.hide();
  }

  get isOn(): boolean {
    return this.ball !== undefined;
  }

  begin(ball: Spot): void {
    this.flights = FLICKS.map(({ way, lifted }) => {
      const { x, y } = fingerAt(way, lifted);
      const finger = { x: ball.x + x, y: ball.y + y };
      return this.guide.preview({ press: ball, finger, ball })?.path ?? [];
    });
    for (const line of this.lines) line.position.copyFrom(ball);
    this.ball = ball;
    this.time = 0;
  }

  advance(seconds: number): void {
    const { hand, ball, guide } = this;
    if (!ball) return;
    this.time = (this.time + seconds) % AGAIN;
    const { time } = this;
    const current = time < FLICKS[1].down - APPEARS ? 0 : 1;
    const { way, down, lifted } = FLICKS[current]!;
    const place = fingerAt(way, time);
    const finger = { x: ball.x + place.x, y: ball.y + place.y };
    const isDown = time > down && time < lifted;
    hand.position.set(finger.x, finger.y);
    hand.alpha = Math.max(0, Math.min(1, (time - down + APPEARS) * 5, (lifted + GONE - time) * 4));
    hand.scale.set(isDown ? 0.92 : 1.05);
    if (isDown) guide.show({ press: ball, finger, ball }, true);
    else guide.hide();
    this.lines.forEach((line, i) => {
      line.alpha = Math.max(0, Math.min(1, (time - FLICKS[i]!.lifted) * 5, (AGAIN - time) * 4));
    });
    this.showFlight(this.flights[current] ?? [], Math.floor((time - lifted) * STEPS));
  }

  end(): void {
    if (!this.ball) return;
    this.ball = undefined;
    this.guide.hide();
    this.hide();
  }

  private hide(): void {
    for (const part of [this.hand, this.ghost, ...this.lines]) part.alpha = 0;
  }

  private showFlight(flight: Preview['path'], step: number): void {
    const { ghost } = this;
    const at = flight[step];
    ghost.alpha = at ? GHOST * Math.min(1, (flight.length - step) / 15) : 0;
    if (!at) return;
    ghost.position.set(at.x, at.y);
    ghost.scale.set(at.scale);
  }
}

/**
 * The line of a flick, from the ball to the place where the finger is lifted. The sign at its end shows whether the
 * throw scores.
 */
function createLine({ way, lifted, colour, sign }: Flick): Container {
  const { x, y } = fingerAt(way, lifted);
  const start = settings.BALL_SIZE / 2 / Math.hypot(x, y);
  const line = new Container();
  const drawn = new Graphics();
  for (const [color, width] of [
    ['#1a1d42', 18],
    [colour, 9],
  ] as const)
    drawn
      .moveTo(x * start, y * start)
      .lineTo(x, y)
      .stroke({ color, width, cap: 'round' });
  line.addChild(drawn, createCentred(getSprite(sign), x, y));
  return line;
}

const HAND = { width: 140, height: 170, tipX: 55, tipY: 28 };

/** A white glove. The tip of its finger is the origin. */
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
