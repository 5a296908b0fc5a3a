import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { ListExt } from '../rules/backgammon/model/list-ext.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import type { Bar, Stone } from '../rules/backgammon/model/places.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';
import { maxNumNoCompress } from './geometry.ts';

interface Flight {
  chip: Chip;
  /** The die (1 to 4) that darkens when the checker takes off, or −1. */
  dieIndex: number;
  /** Null for a checker that was hit. */
  modelMove: Move | null;
}

const SETTLE = 0.3;
/** A checker that is hit flies higher than one that is moved. */
const HIT_LIFT = 2;

/** Makes checkers fly to their new places, one after the other. */
export class ChipFlights {
  /** The checker in flight, followed by those that wait. */
  private queue: Flight[] = [];

  constructor(
    private readonly view: BoardView,
    private readonly tweens: Tweens,
    private readonly events: { takeOff(isHit: boolean): void; allLanded(): void },
  ) {}

  get isChipAnimation(): boolean {
    return this.queue.length > 0;
  }

  addStoneMoveAnim(stone: Stone, dieIndex = -1, modelMove: Move | null = null): void {
    const chip = this.view.getChipByStone(stone);
    if (!chip) return;
    this.queue.push({ chip, dieIndex, modelMove });
    this.noteAloft();
    if (this.queue.length === 1) this.animateChipPos();
  }

  /** Stops all flights at once. */
  clear(): void {
    this.queue = [];
    for (const chip of this.view.chips) this.tweens.stop(chip);
    this.noteAloft();
  }

  /** Spaces out the checkers on a crowded point again, after one has left or joined it. */
  updateLine(stones: ListExt<Stone>, isSource: boolean): void {
    if (stones.length + (isSource ? 1 : 0) > maxNumNoCompress) this.respace(stones);
  }

  /** Closes the gap on the bar after a checker has entered the board. */
  private updateEnzonesStones({ stones }: Bar): void {
    this.respace(stones);
  }

  private respace(stones: ListExt<Stone>): void {
    for (const stone of stones.h) {
      const chip = this.view.getChipByStone(stone);
      if (!chip || this.view.aloft.includes(chip)) continue;
      this.tweens.to(chip, { ...this.view.getPosition(stone) }, SETTLE, { ease: quad.out });
    }
  }

  private animateChipPos(): void {
    const { chip, dieIndex, modelMove } = this.queue[0]!;
    const { x, y } = this.view.flightTarget(chip.stone);
    const isHit = modelMove === null;
    this.events.takeOff(isHit);
    this.view.dice.darkDie(dieIndex);
    const distance = Math.hypot(x - chip.x, y - chip.y);
    const seconds = 0.2 + (0.4 * distance) / 300;
    this.tweens.to(chip, { lift: isHit ? HIT_LIFT : 1 }, seconds / 2, { ease: quad.out, repeat: 1, reflect: true });
    this.tweens.to(chip, { x, y }, seconds, { ease: quad.out, done: () => this.chipAnimEnd() });
    if (modelMove?.isEnter) this.updateEnzonesStones(modelMove.sourceBar!);
  }

  private chipAnimEnd(): void {
    const { chip } = this.queue.shift()!;
    this.noteAloft();
    this.view.land(chip);
    if (this.queue.length > 0) this.animateChipPos();
    else this.events.allLanded();
  }

  private noteAloft(): void {
    this.view.aloft = this.queue.map((flight) => flight.chip);
  }
}
