import type { Bar, Place, Stone } from '../places.ts';
import type { Die, Player } from '../player.ts';

/** One step: one stone moves by one die. Steps are pooled, so nothing may use a step after `disposeInstance`. */
export class Move {
  private static readonly free: Move[] = [];

  player!: Player;
  /** The place that the stone leaves. Null if the stone enters from the bar. */
  sourcePlace: Place | null = null;
  sourceBar: Bar | null = null;
  stone!: Stone;
  die!: Die;
  /** The place where the stone lands. Below 0 or above 23, the stone is borne off. */
  destIndex = 0;
  isEnter = false;
  isBearOff = false;

  static getInstance(player: Player, sourcePlace: Place | null, sourceBar: Bar | null, stone: Stone, die: Die): Move {
    const move = Move.free.pop() ?? new Move();
    move.player = player;
    move.sourcePlace = sourcePlace;
    move.sourceBar = sourceBar;
    move.stone = stone;
    move.die = die;
    move.isEnter = sourceBar !== null;
    move.isBearOff = false;
    const forward = player.index === 1;
    const from = sourcePlace ? sourcePlace.index : forward ? -1 : 24;
    move.destIndex = forward ? from + die.value : from - die.value;
    return move;
  }

  static disposeInstance(move: Move): void {
    Move.free.push(move);
  }

  equals(other: Move | null): boolean {
    return (
      other !== null &&
      this.player === other.player &&
      this.sourcePlace === other.sourcePlace &&
      this.sourceBar === other.sourceBar &&
      this.stone === other.stone &&
      this.die.value === other.die.value &&
      this.destIndex === other.destIndex &&
      this.isEnter === other.isEnter &&
      this.isBearOff === other.isBearOff
    );
  }
}
