import type { Color } from './enum1/color.ts';

/** Returns a random number from 0 to 1, without 1 itself. */
export type Chance = () => number;

// Saved games contain dice and players as JSON, with the fields in this order.

export class Die {
  isUsed: boolean;
  value: number;
  color: Color;

  constructor(color: Color) {
    this.isUsed = false;
    this.value = 6;
    this.color = color;
  }

  roll(chance: Chance): void {
    this.value = 1 + Math.floor(6 * chance());
  }
}

export class Player {
  readonly name: string;
  /** Always 0. The score of the match is stored elsewhere. */
  readonly points: number;
  color: Color;
  readonly index: 1 | 2;
  readonly die1: Die;
  readonly die2: Die;

  constructor(name: string, color: Color, index: 1 | 2) {
    this.name = name;
    this.points = 0;
    this.color = color;
    this.index = index;
    this.die1 = new Die(color);
    this.die2 = new Die(color);
  }
}
