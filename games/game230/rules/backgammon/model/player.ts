import type { Color } from './enum1/color.ts';

/** Gives reals in [0, 1). */
export type Chance = () => number;

// As with the piles of stones, saved games write these objects with their fields in this order.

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
  /** Always 0: whoever runs the match keeps its score. */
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
