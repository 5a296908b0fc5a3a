import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { type Random, wholeBetween } from '../../../platform/random.ts';

const SIZE = 86;
const PLACES = [332, 402, 472, 542].map((left) => left + SIZE / 2);
const MIDDLE = 289 + SIZE / 2;
const HOP = 30;
const SLANT = 0.6;
/**
 * A throw begins at this distance from a die's place, to the right. The die turns by `turn` radians and rolls for
 * `time` milliseconds, the second die for `lag` milliseconds longer.
 */
const THROW = { x: 330, y: 190, turn: 5, time: 1150, lag: 250 };
/** Number of faces that a rolling die shows before its result. */
const TUMBLES = 15;
const FACE_TIME = 100;

class Die extends DisplayObjectBatch {
  private face = 0;
  private dark = false;
  /** Rotation in radians while the die rolls. 0 at rest. */
  private slant = 0;

  constructor(
    batch: Batching,
    private readonly home: number,
  ) {
    super(batch);
  }

  get value(): number {
    return this.face;
  }
  set value(value: number) {
    this.face = value;
    this.dress();
  }
  /** A used die is darkened. */
  get isUsed(): boolean {
    return this.dark;
  }
  set isUsed(isUsed: boolean) {
    this.dark = isUsed;
    this.dress();
  }

  /**
   * Shows the die in the air. `part` (0 to 1) is the progress to its next face, and `height` scales this hop. `away` is
   * the distance from its place (1 at first), towards the lower (`side` 1) or upper player (−1).
   */
  tumble(part: number, slant: number, height: number, away: number, side: 1 | -1): void {
    this.rotation = this.slant + (slant - this.slant) * part - THROW.turn * away;
    this.x = this.home + THROW.x * away;
    this.y = MIDDLE + side * THROW.y * away - HOP * height * Math.sin(Math.PI * part);
    if (part >= 1) this.slant = slant;
  }

  rest(): void {
    this.slant = this.rotation = 0;
    this.scaleX = this.scaleY = 1;
    this.x = this.home;
    this.y = MIDDLE;
  }

  private dress(): void {
    if (this.face) this.setBatchId(`die_${this.face}_1${this.dark ? '_dark' : ''}`);
  }
}

/** The dice on the board: two, and for a double two more. */
export class Dice {
  readonly dice: readonly Die[];
  /** Faces still to be shown, per die. */
  private frames: number[][] = [[], []];
  private times = [0, 0];
  /** Milliseconds since the throw. */
  private thrown = 0;
  private side: 1 | -1 = 1;

  constructor(
    batch: Batching,
    board: DisplayObjectContainerBatch,
    private readonly random: Random,
  ) {
    this.dice = PLACES.map((x) => {
      const die = new Die(batch, x);
      die.parent = board;
      die.tx = die.ty = SIZE / 2;
      die.rest();
      die.visible = false;
      return die;
    });
  }

  get isRolling(): boolean {
    return this.frames.some((faces) => faces.length > 0);
  }

  /** Rolls dice 1 and 2 until they show these values. The throw comes from the player above or below the board. */
  animateDies(values: readonly [number, number], isFromAbove: boolean): void {
    const tumbles = () => Array.from({ length: TUMBLES }, () => wholeBetween(this.random, 1, 6));
    this.play(values.map((value) => [...tumbles(), value]));
    this.thrown = 0;
    this.side = isFromAbove ? -1 : 1;
    for (const die of this.dice.slice(0, 2)) die.tumble(0, 0, 0, 1, this.side);
    this.show(2);
  }

  /** Shows these values without a throw. Play then continues as after a roll. */
  put(values: readonly [number, number]): void {
    this.play(values.map((value) => [value]));
  }

  /** Returns true in the frame in which the dice come to rest. */
  update(milliseconds: number): boolean {
    if (!this.isRolling) return false;
    this.thrown += milliseconds;
    this.frames.forEach((faces, i) => {
      if (faces.length === 0) return;
      const die = this.dice[i]!;
      this.times[i]! += milliseconds;
      const height = faces.length / (TUMBLES + 1);
      const slant = (faces.length % 2 ? SLANT : -SLANT) * height;
      const isLast = faces.length === 1;
      const away = Math.max(0, 1 - this.thrown / (THROW.time + i * THROW.lag)) ** 2;
      die.tumble(Math.min(1, this.times[i]! / FACE_TIME), isLast ? 0 : slant, isLast ? 0 : height, away, this.side);
      if (this.times[i]! < FACE_TIME) return;
      this.times[i] = 0;
      die.value = faces.shift()!;
      if (faces.length === 0) die.rest();
    });
    return !this.isRolling;
  }

  stop(): void {
    this.play([[], []]);
  }

  /** Shows this many dice, and hides the others. */
  show(count: number): void {
    this.dice.forEach((die, i) => {
      die.visible = i < count;
    });
  }

  /** Darkens die 1, 2, 3 or 4. Other numbers change nothing. */
  darkDie(number: number): void {
    const die = this.dice[number - 1];
    if (die) die.isUsed = true;
  }

  brighten(): void {
    for (const die of this.dice) die.isUsed = false;
  }

  render(): void {
    for (const die of this.dice) die.render();
  }

  private play(frames: number[][]): void {
    this.frames = frames;
    this.thrown = Number.POSITIVE_INFINITY;
    this.times = [0, 0];
    for (const die of this.dice) die.rest();
    frames.forEach((faces, i) => {
      if (faces.length > 0) this.dice[i]!.value = faces[0]!;
    });
  }
}
