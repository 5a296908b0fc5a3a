import type { Random } from '../../../../platform/random.ts';
import type { CupState } from './state.ts';

/**
 * The functions of a cup by name. Screens and rules call them here, so a game may put one of its own in the place of
 * another, and so may the page.
 */
export interface Library {
  /** Plays a match of two teams out into `team1Goals` and `team2Goals`; the player's own keeps its real score. */
  generateMatchResult(team1: number, team2: number, mode: string): void;
  generateGroupResults(mode: string): void;
  updateGroupTable(): void;
  /** Goal difference, points and chance anew for all rows; draws don't count here. */
  leagueStatsUpdate(): void;
  /** Orders `sortArray`, the best team first. */
  Sort_Array(): void;
  Sort_Column(column: number): void;
  /** Exchanges the first cell of the first row of `sortArray` with another one of it. */
  Swap_Cells(column: number): void;
  /** From 1; 0 for a team that isn't in the group. */
  findPositionInGroup(team: number): number;
  /** From 0. */
  findPlacementInTheGroup(team: number): number;
  /** Finds nobody: scripts of hosts may put a search of their own in its place. */
  teamFind(): number;
  /** Does nothing, for the same reason. */
  sortJoinedGroups(): void;
  /** Fills `roundPairsArray` with rounds in which everybody meets everybody twice. */
  bergerCalc(): void;
  /** Who goes through from all eight groups, in a drawn order. */
  'groupStageFinished-v2'(): void;
  /** The same with the player's group among the others. */
  groupStageFinished(): void;
  updateHistory(index: number, value: number, mode: string): void;
  thsndSeparator(value: number | string): string;
  /** From the group table to the next match, or to what follows the groups. */
  goNext(): void;
  showInterstitial(): void;
  /** Dresses a team's shirt on the buttons that show, or the one at a place of a display, in its home kit. */
  shirtAvatarColour(team: number): void;
  shirtCoreAvatarColour(team: number, index: number, group?: string): void;
  /** Mutes all sound, or not, as the player's switch says; every screen asks it on each step. */
  checkSound(): void;
}

/** What the functions work on. */
export interface Rules {
  state: CupState;
  functions: Library;
  random: Random;
  /** Whether a player who skips the groups is put through. */
  skipsGroups: boolean;
}

export const below = (random: Random, limit: number) => Math.floor(random() * limit);
