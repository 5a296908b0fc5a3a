import type { TextStore } from '../../../platform/storage.ts';
import type { Globals } from './globals.ts';
import { newSeries, type Series } from './series.ts';
import { TEAM_COUNT } from './teams.ts';
import { MATCHES, type Tournament } from './tournament.ts';

const BEST = 'ninefold-best';
const CUP = 'ninefold-cup';

/** The player's progress: the current tournament and the best score. Both stay stored when the page is closed. */
export class Run {
  cup: Tournament | undefined;
  /** The penalties of the current match. */
  series: Series = newSeries();
  isOver = false;
  /** The stored tournament, as this window has last read or written it. */
  private text: string | null = null;

  constructor(
    private readonly store: TextStore,
    private readonly globals: Globals,
  ) {}

  /** Whether there is a tournament that the player can continue. */
  get goesOn(): boolean {
    return this.cup !== undefined && !this.isOver;
  }

  load(): void {
    const { store, globals } = this;
    globals.bestScore = this.storedBest();
    this.text = store.read(CUP);
    const stored = readCup(this.text);
    if (!stored) return;
    this.isOver = false;
    this.cup = stored.cup;
    this.series = stored.series;
    globals.selectedTeam = stored.selectedTeam;
    globals.match = stored.match;
    globals.totalScore = stored.totalScore;
  }

  /** Loads the tournament again if another window has changed it. */
  look(): void {
    if (this.store.read(CUP) !== this.text) this.load();
  }

  /** Stores the tournament. Called after each penalty, and after a match with the number of the next one. */
  keep(match = this.globals.match, series = this.series): void {
    const { selectedTeam, totalScore } = this.globals;
    const { cup, store } = this;
    if (!cup || this.isBehind(match)) return;
    const text = JSON.stringify({ selectedTeam, match, totalScore, series, cup });
    store.write(CUP, text);
    // A store that refuses the text may still keep it while the page is open, so read it back.
    this.text = store.read(CUP);
  }

  /** Ends the tournament. The player can still look at its results. */
  end(): void {
    const { store } = this;
    this.isOver = true;
    // Don't remove a tournament that another window has stored.
    if (store.read(CUP) === this.text) store.remove(CUP);
    this.text = null;
    this.keepBest();
  }

  /** Stores the total score if it is the best one. This doesn't depend on how the tournament ended. */
  keepBest(): void {
    const { store, globals } = this;
    // Another window may have stored a higher score.
    globals.bestScore = Math.max(globals.bestScore, this.storedBest());
    if (globals.totalScore <= globals.bestScore) return;
    globals.bestScore = globals.totalScore;
    store.write(BEST, String(globals.bestScore));
  }

  begin(cup: Tournament): void {
    this.cup = cup;
    this.series = newSeries();
    this.isOver = false;
    Object.assign(this.globals, { match: 0, totalScore: 0 });
    this.keep();
  }

  /** Whether another window has stored a later match of this tournament. */
  private isBehind(match: number): boolean {
    const text = this.store.read(CUP);
    const there = text === this.text ? undefined : readCup(text);
    return there !== undefined && there.match > match && String(there.cup.groups) === String(this.cup?.groups);
  }

  private storedBest(): number {
    const best = this.store.read(BEST) ?? '';
    return /^\d{1,9}$/.test(best) ? Number(best) : 0;
  }
}

interface Stored {
  selectedTeam: number;
  match: number;
  totalScore: number;
  series: Series;
  cup: Tournament;
}

const isWhole = (value: unknown, end: number): value is number =>
  Number.isInteger(value) && (value as number) >= 0 && (value as number) < end;
const isList = (value: unknown, isOne: (one: unknown) => boolean, length?: number): boolean =>
  Array.isArray(value) && (length === undefined || value.length === length) && value.every(isOne);
const isTeam = (value: unknown) => isWhole(value, TEAM_COUNT);
const isKick = (value: unknown) => typeof value === 'boolean';

/** Reads a stored tournament. Any text that isn't a complete tournament gives undefined. */
function readCup(text: string | null): Stored | undefined {
  try {
    const stored = JSON.parse(text ?? '') as Stored;
    const { selectedTeam, match, totalScore, series, cup } = stored;
    const isResult = (one: unknown) => {
      const { sides, goals } = one as Tournament['results'][number];
      return isList(sides, isTeam, 2) && isList(goals, (goal) => isWhole(goal, 100), 2);
    };
    const known = Math.max(0, match - 2);
    const isSound =
      isTeam(selectedTeam) &&
      isWhole(match, MATCHES) &&
      isWhole(totalScore, 1e9) &&
      isList(series.ours, isKick) &&
      isList(series.theirs, isKick) &&
      [0, 1].includes(series.ours.length - series.theirs.length) &&
      isList(cup.groups, (group) => isList(group, isTeam, 4), 8) &&
      new Set(cup.groups.flat()).size === TEAM_COUNT &&
      cup.groups.some(([first]) => first === selectedTeam) &&
      isList(cup.results, isResult) &&
      cup.stages.length === known &&
      cup.stages.every((stage, n) => isList(stage, isTeam, 16 >> n) && stage.includes(selectedTeam));
    return isSound ? stored : undefined;
  } catch {
    return undefined;
  }
}
