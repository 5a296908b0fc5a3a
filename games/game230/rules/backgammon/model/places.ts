import type { Color } from './enum1/color.ts';
import { ListExt } from './list-ext.ts';

// Stones, and the places where they lie. Saved games contain these objects as JSON. So the names of their fields, and
// the order in which the constructors set them, are part of the file format.

export class Stone {
  constructor(
    public color: Color,
    readonly index: number,
  ) {}
}

export class Place {
  readonly stones: ListExt<Stone>;
  readonly index: number;
  constructor(index: number) {
    this.stones = new ListExt();
    this.index = index;
  }
}

/** Holds the hit stones of both sides. */
export class Bar {
  readonly stones = new ListExt<Stone>();
}

/** Holds the stones that one side has borne off. */
export class EndZone {
  readonly stones: ListExt<Stone>;
  readonly color: Color;
  constructor(color: Color) {
    this.stones = new ListExt();
    this.color = color;
  }
}
