import { Container, Sprite } from 'pixi.js';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { type Random, wholeBetween } from '../../../platform/random.ts';

/**
 * Positions of the dice. They correct the pictures, in which the dice are left of and above the centre because of the
 * shadow.
 */
const PLACES = [-43, 47];
const MIDDLE = 3;
const PAUSE = 2.6;
/** A throw shows this many faces, each for `FACE_TIME` seconds, in hops that become lower and lower. */
const FACES = 8;
const FACE_TIME = 0.09;
const HOP = 24;
const SLANT = 0.5;

/** Two dice on the home screen that roll by themselves now and then. The origin is between them. */
export class IdleDice extends Container {
  private readonly dice: Sprite[];
  private time = -PAUSE / 2;
  private shown = 0;

  constructor(
    private readonly batch: Batching,
    private readonly random: Random,
  ) {
    super();
    this.dice = PLACES.map((x) => this.addChild(new Sprite({ anchor: 0.5, x, y: MIDDLE })));
    this.turnUp(6, 5);
  }

  update(seconds: number): void {
    this.time += seconds;
    if (this.time < 0) return;
    const face = Math.floor(this.time / FACE_TIME);
    if (face >= FACES) {
      this.time = -PAUSE;
      this.shown = 0;
      for (const die of this.dice) Object.assign(die, { y: MIDDLE, rotation: 0 });
      return;
    }
    const strength = 1 - face / FACES;
    const part = this.time / FACE_TIME - face;
    this.dice.forEach((die, i) => {
      die.y = MIDDLE - HOP * strength * Math.sin(Math.PI * part);
      die.rotation = SLANT * strength * Math.sin(Math.PI * (this.time / FACE_TIME + i));
    });
    if (face === this.shown) return;
    this.shown = face;
    this.turnUp(wholeBetween(this.random, 1, 6), wholeBetween(this.random, 1, 6));
  }

  private turnUp(...faces: number[]): void {
    this.dice.forEach((die, i) => {
      die.texture = this.batch.getTexture(`die_${faces[i]}_1`);
    });
  }
}
