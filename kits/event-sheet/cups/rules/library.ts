import type { Random } from '../../../../platform/random.ts';
import type { CupState } from './state.ts';

/** The functions of a cup. All calls use this object, so that a game or a script of the page can replace them. */
export interface Library {
  /** Writes a random score to `team1Goals` and `team2Goals`. The player's own match keeps its real score. */
  generateMatchResult(team1: number, team2: number, mode: string): void;
  generateGroupResults(mode: string): void;
  updateGroupTable(): void;
  /**
   * Calculates goal difference and points of all rows again: 3 points for a win, none for a draw. Each row also gets a
   * new random number.
   */
  leagueStatsUpdate(): void;
  /** Sorts `sortArray`, the best team first. */
  Sort_Array(): void;
  Sort_Column(column: number): void;
  /** Swaps the first cell of `sortArray` with another cell of the same row. */
  Swap_Cells(column: number): void;
  /** Row of a team in `groupTableArray`, counted from 1, or 0 if it isn't there. */
  findPositionInGroup(team: number): number;
  /** Row of a team in `sortArray`, counted from 0. Also 0 if it isn't there. */
  findPlacementInTheGroup(team: number): number;
  /** Always returns -1. Scripts of hosts can replace it with their own search. */
  teamFind(): number;
  /** Does nothing. Scripts of hosts can replace it. */
  sortJoinedGroups(): void;
  /** Fills `roundPairsArray` with rounds in which every team plays every other team twice. */
  bergerCalc(): void;
  /** Fills `qualifiedArray` with the two best teams of each of the eight groups, in random order. */
  'groupStageFinished-v2'(): void;
  /** Does the same as `groupStageFinished-v2`, but sorts the player's group together with the others. */
  groupStageFinished(): void;
  updateHistory(index: number, value: number, mode: string): void;
  thsndSeparator(value: number | string): string;
  /** Opens the screen after the group table: the next match, the knockout or the end of the cup. */
  goNext(): void;
  showInterstitial(): void;
  /** Draws a shirt in a team's home kit: the one on the team's button, or the one with this number in a group. */
  shirtAvatarColour(team: number): void;
  shirtCoreAvatarColour(team: number, index: number, group?: string): void;
  /** Mutes or unmutes all sound, as the player's switch says. Every screen calls this on each step. */
  checkSound(): void;
}

/** State and functions that all rules share. */
export interface Rules {
  state: CupState;
  functions: Library;
  random: Random;
  /** Whether a player who skips the groups always goes through. */
  skipsGroups: boolean;
}

export const below = (random: Random, limit: number) => Math.floor(random() * limit);
