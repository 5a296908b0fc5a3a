import { Color } from './enum1/color.ts';
import type { ListExt } from './list-ext.ts';
import { Bar, EndZone, Place, Stone } from './places.ts';

export const PLACES = 24;
export const STONES_PER_PLAYER = 15;

/** [place, player, number of stones] */
const START: readonly (readonly [number, 1 | 2, number])[] = [
  [0, 1, 2],
  [5, 2, 5],
  [7, 2, 3],
  [11, 1, 5],
  [12, 2, 5],
  [16, 1, 3],
  [18, 1, 5],
  [23, 2, 2],
];

/** The part of a stored pile of stones that the game reads. */
export interface StoredPile {
  stones: { h: { color: { name: string } }[] };
}

export interface StoredBoard {
  places: StoredPile[];
  bar: StoredPile;
  endZone1: StoredPile;
  endZone2: StoredPile;
}

/** The board: 24 places, the bar and two end zones. Each of the 30 stones is in exactly one of them. */
export class Board {
  readonly places: Place[] = Array.from({ length: PLACES }, (_, i) => new Place(i));
  readonly stones: Stone[] = [];
  readonly bar = new Bar();
  readonly endZone1: EndZone;
  readonly endZone2: EndZone;

  constructor(color1: Color, color2: Color) {
    this.endZone1 = new EndZone(color1);
    this.endZone2 = new EndZone(color2);
    for (const [place, player, count] of START) {
      for (let i = 0; i < count; i++) {
        const stone = new Stone(player === 1 ? color1 : color2, this.stones.length);
        this.stones.push(stone);
        this.places[place]!.stones.add(stone);
      }
    }
  }

  /** Loads a stored position. The first stone of a stored pile becomes the top stone here. */
  loadFrom(stored: StoredBoard): void {
    const piles: ListExt<Stone>[] = [...this.places, this.bar, this.endZone1, this.endZone2].map((p) => p.stones);
    const storedPiles = [...stored.places, stored.bar, stored.endZone1, stored.endZone2];
    for (const pile of piles) pile.clear();
    let next = 0;
    storedPiles.forEach((from, i) => {
      for (const { color } of from.stones.h) {
        const stone = this.stones[next++]!;
        stone.color = Color.named(color.name);
        piles[i]!.push(stone);
      }
    });
  }
}
