import type { Globals } from './globals.ts';

/** Frame of the black ball. Lower frames are the solid balls, and higher frames the striped ones. */
export const BLACK = 7;
const BALLS = 15;
const POINTS = 100;
/** Number of fouls in a row after which a side loses. */
const MOST_FOULS = 3;
/** Minutes on the clock at the start. */
const START = 8;

export type Side = 'Player_1' | 'Player_2';
/** Names of the word pictures that appear over the table, and how many pixels below its middle each one is. */
export type Captions = readonly (readonly [name: string, y: number])[];

/** What happens to a potted ball. */
interface Potted {
  /**
   * The tray that keeps the ball, and the ball's place in the tray, counted from 1. Without a tray the ball disappears.
   */
  tray?: Side | 'single';
  place: number;
  captions: Captions;
}

const nameOf = (side: Side) => (side === 'Player_1' ? 'text_player_1' : 'text_player_2');

/** The rules of potting, of fouls and of the end of a game. The game reports here which balls have dropped. */
export class EightBall {
  constructor(private readonly globals: Globals) {}

  /** Starts a new game. The kind of game and the names of the sides stay the same. */
  begin(): void {
    Object.assign(this.globals, {
      Game_Status: 'Play',
      Current_Player: 'Player_1',
      Score: 0,
      Total_Balls: 0,
      Player_1_Balls: 0,
      Player_2_Balls: 0,
      Player_1_Fouls: 0,
      Player_2_Fouls: 0,
      Player_Scored_Ball: 0,
      Player_Hited_Opponents_Ball: 0,
      Minutes: START,
      Seconds: 0,
    } satisfies Partial<Globals>);
  }

  get isSingle(): boolean {
    return this.globals.Game_Type === 'Single_Player';
  }

  get side(): Side {
    const { Current_Player, Type_Of_Rival } = this.globals;
    return !this.isSingle && Current_Player === Type_Of_Rival ? 'Player_2' : 'Player_1';
  }

  get isOver(): boolean {
    return ['Game_Over', 'Game_Completed'].includes(this.globals.Game_Status);
  }

  /** Whether the side whose turn it is has lost by fouls. */
  get hasFouledOut(): boolean {
    return this.globals[`${this.side}_Fouls`] >= MOST_FOULS;
  }

  /** Call it when the cue ball has dropped. Returns the words to show. */
  cueBallPotted(): Captions {
    return this.foul();
  }

  /** Call it when an object ball has dropped. `frame` is the frame of its picture. */
  ballPotted(frame: number): Potted {
    const { globals, side } = this;
    globals.Total_Balls++;
    globals.Score += POINTS;
    if (this.isSingle) {
      if (frame === BLACK) return { place: 0, captions: [] };
      return { tray: 'single', place: ++globals.Player_1_Balls, captions: [] };
    }
    const isOwn = side === 'Player_1' ? frame < BLACK : frame > BLACK;
    if (isOwn) {
      globals.Player_Scored_Ball = 1;
      return { tray: side, place: ++globals[`${side}_Balls`], captions: [] };
    }
    globals.Player_Hited_Opponents_Ball = 1;
    return { place: 0, captions: frame === BLACK ? [] : this.foul() };
  }

  /** Whether the black ball is next. Against the clock, it must be the last one. */
  get isBlackNext(): boolean {
    return this.globals.Player_1_Balls >= BALLS - 1;
  }

  isBlackEarly(frame: number): boolean {
    return this.isSingle && frame === BLACK && !this.isBlackNext;
  }

  get isTableClear(): boolean {
    return this.globals.Total_Balls >= BALLS;
  }

  /** Call it when the table is clear. Adds points for the time left, and returns words that show the winner. */
  complete(): Captions {
    const { globals } = this;
    globals.Game_Status = 'Game_Completed';
    if (this.isSingle) {
      globals.Score += globals.Minutes * globals.Total_Balls + globals.Seconds;
      return [['text_you_won', 0]];
    }
    const { Player_1_Balls: first, Player_2_Balls: second } = globals;
    if (first === second) return [['text_draw', 0]];
    return [
      ['text_won', -68],
      [nameOf(first > second ? 'Player_1' : 'Player_2'), 42],
    ];
  }

  /** Call it when all balls lie still after a shot. Returns whether it is now the other side's turn. */
  endTurn(hasFouled: boolean): boolean {
    const { globals } = this;
    if (!hasFouled) globals[`${this.side}_Fouls`] = 0;
    const goesOn = globals.Player_Scored_Ball === 1 && globals.Player_Hited_Opponents_Ball === 0 && !hasFouled;
    globals.Player_Scored_Ball = globals.Player_Hited_Opponents_Ball = 0;
    if (this.isSingle || goesOn) return false;
    globals.Current_Player = this.side === 'Player_1' ? globals.Type_Of_Rival : 'Player_1';
    return true;
  }

  /** Takes one second off the clock. Returns whether any time is left. */
  tick(): boolean {
    const { globals } = this;
    const left = Math.max(0, globals.Minutes * 60 + globals.Seconds - 1);
    globals.Minutes = Math.floor(left / 60);
    globals.Seconds = left % 60;
    return left > 0;
  }

  private foul(): Captions {
    const { globals, side } = this;
    if (++globals[`${side}_Fouls`] >= MOST_FOULS) return [];
    if (this.isSingle) return [['text_foul', 79]];
    return [
      ['text_foul', -79],
      [nameOf(side), 42],
    ];
  }
}
