import { Container, Sprite } from 'pixi.js';
import { boardShadow } from '../../../kits/first-studio/board-games/board-shadow.ts';
import type { IdleBoard } from '../../../kits/first-studio/board-games/surroundings.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { quad } from '../../../platform/ease.ts';
import { pick, type Random } from '../../../platform/random.ts';
import { Board } from '../rules/backgammon/model/board.ts';
import { Color } from '../rules/backgammon/model/enum1/color.ts';
import { BOARD, CHIP, cellsCoords, chipOnPoint, isTopRow, maxNumNoCompress } from './geometry.ts';

const PAUSE = 1.1;
const FLIGHT = 0.7;
const GROWTH = 0.16;
const POINTS_OF_QUARTER = 6;

interface Checker {
  sprite: Sprite;
  isWhite: boolean;
}

interface Flight {
  sprite: Sprite;
  from: { x: number; y: number };
  to: { x: number; y: number };
  time: number;
}

/**
 * A board on the background of the menus. Now and then a checker moves to another point. The origin is the board's
 * centre.
 */
export class IdleBackgammon extends Container implements IdleBoard {
  private readonly desk = new Sprite();
  private readonly piles: Checker[][];
  private readonly ends = cellsCoords(false);
  private flight: Flight | null = null;
  private rest = PAUSE;

  constructor(
    private readonly batch: Batching,
    private readonly random: Random,
  ) {
    super();
    this.pivot.set(BOARD.w / 2, BOARD.h / 2);
    this.addChild(boardShadow(BOARD.w, BOARD.h));
    this.addChild(this.desk);
    this.piles = new Board(Color.Red, Color.White).places.map(({ index, stones }) =>
      stones.h.map(({ color }, n) => {
        const sprite = this.addChild(new Sprite({ anchor: 0.5, ...this.spot(index, n) }));
        return { sprite, isWhite: color === Color.Red };
      }),
    );
  }

  dress(theme: number, set: number): void {
    this.desk.texture = this.batch.getTexture(`desk_${theme}`);
    for (const { sprite, isWhite } of this.piles.flat()) {
      sprite.texture = this.batch.getTexture(`chip_${isWhite ? 'white' : 'black'}_${set}`);
    }
  }

  update(seconds: number): void {
    const { flight } = this;
    if (!flight) {
      this.rest -= seconds;
      if (this.rest <= 0) this.takeOff();
      return;
    }
    flight.time += seconds;
    const { sprite, from, to } = flight;
    const part = Math.min(1, flight.time / FLIGHT);
    const way = quad.inOut(part);
    sprite.position.set(from.x + (to.x - from.x) * way, from.y + (to.y - from.y) * way);
    sprite.scale.set(1 + GROWTH * Math.sin(Math.PI * part));
    if (part < 1) return;
    this.flight = null;
    this.rest = PAUSE * (1 + this.random());
  }

  /**
   * Moves a checker that isn't alone to another point in the same quarter of the board. This point is free, or has
   * checkers of the same colour.
   */
  private takeOff(): void {
    const { piles, random } = this;
    const from = pick(
      random,
      [...piles.keys()].filter((i) => piles[i]!.length > 1),
    );
    const [{ isWhite }] = piles[from] as [Checker];
    const quarter = from - (from % POINTS_OF_QUARTER);
    const free = Array.from({ length: POINTS_OF_QUARTER }, (_, i) => quarter + i).filter((i) => {
      const pile = piles[i]!;
      return i !== from && pile.length < maxNumNoCompress && (pile[0]?.isWhite ?? isWhite) === isWhite;
    });
    if (free.length === 0) return;
    const to = pick(random, free);
    const checker = piles[from]!.pop()!;
    const { sprite } = checker;
    this.addChild(sprite);
    this.flight = { sprite, from: { x: sprite.x, y: sprite.y }, to: this.spot(to, piles[to]!.length), time: 0 };
    piles[to]!.push(checker);
  }

  /** The centre of checker n on a point. */
  private spot(index: number, n: number): { x: number; y: number } {
    const { x, y } = chipOnPoint(this.ends[index]!, isTopRow(index, false), n, maxNumNoCompress);
    return { x: x + CHIP / 2, y: y + CHIP / 2 };
  }
}
