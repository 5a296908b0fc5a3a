/*
 * Turns the state of a game into JSON text and back, and refuses text that doesn't pass its
 * checks. Writing flattens the state, the two players and the board into one object. Reading runs
 * a table of checks over the parsed fields, the larger checks being built from smaller ones for
 * colours, dice and piles, and then compares two fields with each other. A field added to the
 * state therefore needs an entry in that table too.
 */
import type { PlayerType } from '../../../kits/first-studio/board-games/board-controller.ts';
import {
  arePlayers,
  type Check,
  isBoolean,
  oneOf,
  pairOf,
  readWhole,
  whole,
} from '../../../kits/first-studio/board-games/record-checks.ts';
import {
  type Board,
  PLACES,
  STONES_PER_PLAYER,
  type StoredBoard,
  type StoredPile,
} from '../rules/backgammon/model/board.ts';
import type { Player } from '../rules/backgammon/model/player.ts';

interface StoredDie {
  isUsed: boolean;
  value: number;
  color: { name: string };
}
interface StoredPlayer {
  color: { name: string };
  die1: StoredDie;
  die2: StoredDie;
}

/** Contents of a saved game, without players and board. */
interface GameState {
  numMovesRemain: number;
  turnNumMoves: number;
  diesRolled: boolean;
  hideHints: boolean;
  inversedColors: boolean;
  playersType: [PlayerType, PlayerType];
  doublingControl: 0 | 1 | 2 | 3;
  doublingValue: number;
  turn: 0 | 1 | 2;
  curTheme: number;
  curThemeChess: number;
  computerLevel: number;
  x2IsOn: boolean;
  isDeal: boolean;
  numPoints: [number, number];
  numPointsRound: [number, number];
  curRound: number;
  winPoints: number;
  gameFinished: boolean;
  rollBtnVis: boolean;
  x2BtnVis: boolean;
  /**
   * Kept as one array in memory, but as four separate fields, `die1IsUsed` to `die4IsUsed`, in the
   * text.
   */
  diesUsed: [boolean, boolean, boolean, boolean];
}

export interface GameRecord extends GameState {
  player1: StoredPlayer;
  player2: StoredPlayer;
  board: StoredBoard;
}

/** Writes a saved game as text. The names and the order of the fields are part of the file format. */
export function writeRecord(state: GameState, player1: Player, player2: Player, board: Board): string {
  const { numMovesRemain, turnNumMoves, diesRolled, hideHints, inversedColors, playersType, diesUsed, ...rest } = state;
  // `match` keeps the order of the caller's object, so for the fields from `curTheme` to
  // `x2BtnVis` the caller decides the order in the text.
  const { doublingControl, doublingValue, turn, ...match } = rest;
  const [die1IsUsed, die2IsUsed, die3IsUsed, die4IsUsed] = diesUsed;
  return JSON.stringify({
    numMovesRemain,
    turnNumMoves,
    diesRolled,
    hideHints,
    inversedColors,
    playersType,
    currentPlayer: turn === 1 ? 1 : 2,
    player1,
    player2,
    board,
    doublingControl,
    doublingValue,
    turn,
    ...match,
    die1IsUsed,
    die2IsUsed,
    die3IsUsed,
    die4IsUsed,
  });
}

const isColor: Check = (value) => oneOf('Red', 'White')((value as { name?: unknown } | null)?.name);
/**
 * The value must be 1 to 6 even before the opening roll, so a die without a face makes the whole
 * record unreadable.
 */
const isDie: Check = (value) => {
  const die = value as Partial<StoredDie> | null;
  return isBoolean(die?.isUsed) && whole(1, 6)(die?.value) && isColor(die?.color);
};
const isPlayer: Check = (value) => {
  const player = value as Partial<StoredPlayer> | null;
  return isColor(player?.color) && isDie(player?.die1) && isDie(player?.die2);
};

/**
 * Returns the colour names of a pile's stones: an empty list for an empty pile, but null for a
 * malformed one, so that the caller can tell them apart.
 */
const coloursOf = (pile: StoredPile | undefined): string[] | null => {
  const stones = pile?.stones?.h;
  return Array.isArray(stones) && stones.every((stone) => isColor(stone?.color))
    ? stones.map((s) => s.color.name)
    : null;
};

/** Whether a stored board has all stones, and no place with stones of both sides. */
const isBoard: Check = (value) => {
  const board = value as Partial<StoredBoard> | null;
  if (!Array.isArray(board?.places) || board.places.length !== PLACES) return false;
  const places = board.places.map(coloursOf);
  const others = [board.bar, board.endZone1, board.endZone2].map(coloursOf);
  // The nulls must be caught before the lists are joined. Only the places are tested for mixed
  // colours; the bar may hold stones of both sides.
  if ([...places, ...others].includes(null) || places.some((place) => new Set(place).size > 1)) return false;
  const all = [...places, ...others].flat();
  // Counting Red is enough, because every name is Red or White by now: with 15 stones per player,
  // 30 in all and 15 Red leave 15 White.
  return all.length === 2 * STONES_PER_PLAYER && all.filter((name) => name === 'Red').length === STONES_PER_PLAYER;
};

const MEMBERS: Record<string, Check> = {
  numMovesRemain: whole(0, 4),
  turnNumMoves: whole(0, 4),
  diesRolled: isBoolean,
  hideHints: isBoolean,
  inversedColors: isBoolean,
  playersType: arePlayers,
  player1: isPlayer,
  player2: isPlayer,
  board: isBoard,
  doublingControl: whole(0, 3),
  doublingValue: oneOf(0, 2, 4, 8, 16, 32, 64),
  turn: whole(0, 2),
  curTheme: whole(1, 5),
  curThemeChess: whole(1, 5),
  computerLevel: whole(0, 3),
  x2IsOn: isBoolean,
  isDeal: isBoolean,
  numPoints: pairOf(whole(0)),
  numPointsRound: pairOf(whole(0)),
  curRound: whole(0),
  winPoints: whole(1),
  gameFinished: isBoolean,
  rollBtnVis: isBoolean,
  x2BtnVis: isBoolean,
  die1IsUsed: isBoolean,
  die2IsUsed: isBoolean,
  die3IsUsed: isBoolean,
  die4IsUsed: isBoolean,
};

/** Reads a saved game. Returns null if the text isn't a complete record, so that a game is never loaded in part. */
export function readRecord(text: string | null): GameRecord | null {
  const record = readWhole(text, MEMBERS);
  // `turn` is 0 before the opening roll, and only then.
  if (!record || (record.turn === 0) !== record.isDeal) return null;
  // Gathers the four separate fields into the array that `writeRecord` took apart, die 1 first.
  const diesUsed = [1, 2, 3, 4].map((n) => record[`die${n}IsUsed`]);
  return { ...record, diesUsed } as unknown as GameRecord;
}
