import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { type Random, wholeBetween } from '../../../platform/random.ts';

const SIZE = 86;
const PLACES = [332, 402, 472, 542].map((left) => left + SIZE / 2);
const MIDDLE = 289 + SIZE / 2;
const HOP = 26;
const SLANT = 0.6;
/** Faces that a die shows before the one it falls on. */
const TUMBLES = 15;
const FACE_TIME = 100;

export class Die extends DisplayObjectBatch {
  private face = 0;
  private dark = false;
  /** How it lies while it tumbles; 0 at rest. */
  private slant = 0;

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

  /** Shows the die in the air: `part` of the way to its next face, hopping lower and lower. */
  tumble(part: number, slant: number, height: number): void {
    this.rotation = this.slant + (slant - this.slant) * part;
    this.y = MIDDLE - HOP * height * Math.sin(Math.PI * part);
    if (part >= 1) this.slant = slant;
  }

  rest(): void {
    this.slant = this.rotation = 0;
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

  constructor(
    batch: Batching,
    board: DisplayObjectContainerBatch,
    private readonly random: Random,
  ) {
    this.dice = PLACES.map((x) => {
      const die = new Die(batch);
      die.parent = board;
      die.tx = die.ty = SIZE / 2;
      die.x = x;
      die.rest();
      die.visible = false;
      return die;
    });
  }

  get isRolling(): boolean {
    return this.frames.some((faces) => faces.length > 0);
  }

  /** Rolls die 1 and 2 until they show these faces. */
  animateDies(values: readonly [number, number]): void {
    const tumbles = () => Array.from({ length: TUMBLES }, () => wholeBetween(this.random, 1, 6));
    this.play(values.map((value) => [...tumbles(), value]));
    this.show(2);
  }

  /** Shows faces at once, and lets what follows a roll follow. */
  put(values: readonly [number, number]): void {
    this.play(values.map((value) => [value]));
  }

  /** True in the frame in which the dice come to rest. */
  update(milliseconds: number): boolean {
    if (!this.isRolling) return false;
    this.frames.forEach((faces, i) => {
      if (faces.length === 0) return;
      const die = this.dice[i]!;
      this.times[i]! += milliseconds;
      const height = faces.length / (TUMBLES + 1);
      const slant = (faces.length % 2 ? SLANT : -SLANT) * height;
      die.tumble(Math.min(1, this.times[i]! / FACE_TIME), faces.length > 1 ? slant : 0, faces.length > 1 ? height : 0);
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

  /** Shows the first so many dice, and hides the others. */
  show(count: number): void {
    this.dice.forEach((die, i) => {
      die.visible = i < count;
    });
  }

  /** Darkens die 1, 2, 3 or 4; any other number none. */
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
    this.times = [0, 0];
    frames.forEach((faces, i) => {
      this.dice[i]!.rest();
      if (faces.length > 0) this.dice[i]!.value = faces[0]!;
    });
  }
}
