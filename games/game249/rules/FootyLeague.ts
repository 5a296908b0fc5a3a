import type { Random } from '../../../platform/random.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import { CALENDAR, DATE_LENGTH, GAME_LENGTH } from './calendar.ts';
import { CLUBS } from './clubs.ts';
import { getRand } from './maths.ts';
import type { SavedSeason, SeasonStore, TeamRow } from './saved-season.ts';

/** Positions of the values in a club's row. */
enum Row {
  name,
  rating,
  points,
  played,
  won,
  drawn,
  lost,
  goalsFor,
  goalsAgainst,
  id,
}

/** A row of the table on the screen. */
export interface LeagueLine {
  name: string;
  points: number;
  played: number;
  won: number;
  /** The club's position in `teamList`. */
  myId: number;
}

interface LeagueServices {
  /** The clubs of the next match, as positions in `teamList`. */
  clubs: { player0: number; player1: number };
  record: SeasonStore;
  random: Random;
  sdk: Pick<Sdk, 'trackScreen'>;
}

/** A season: twenty clubs, a calendar, and a table that changes with every match. */
export class FootyLeague implements SavedSeason {
  static readonly newTeamList = CLUBS;
  static readonly fixture_list = CALENDAR;

  /** In the order of the clubs' ids. */
  teamList: TeamRow[] = [];
  /** Id of the player's club. Ids start at 1. */
  myTeam = 0;
  /** The next round to play. */
  round = 1;
  /** Whether the player has chosen a club for this season. */
  teamChosen = false;
  SAVED_GAME = false;
  /** Whether the season was begun in an earlier run of the game. */
  CONTINUED = false;
  yourNextMatchText = '';
  /** The player's place in the table. The champion has 0. */
  leaguePos = 0;
  finalScore = 0;
  /** Whether this season has been saved or loaded. */
  private isKept = false;

  constructor(private readonly services: LeagueServices) {
    this.loadTeam();
    if (!this.SAVED_GAME) this.resetLeagueData();
  }

  loadTeam(): void {
    const saved = this.services.record.read();
    this.SAVED_GAME = this.teamChosen = this.CONTINUED = this.isKept = saved !== null;
    if (saved) Object.assign(this, saved);
  }

  saveTeam(): void {
    this.SAVED_GAME = true;
    this.isKept = this.services.record.write(this);
  }

  /** Takes over what another window has played of this season. Returns whether there was anything. */
  catchUp(): boolean {
    const season = this.isKept ? this.services.record.news() : null;
    if (season) Object.assign(this, season);
    return season !== null;
  }

  /** Loads a season that another window has saved in the meantime. Returns whether there is one. */
  findSeason(): boolean {
    if (!this.services.record.news()) return false;
    this.loadTeam();
    return true;
  }

  resetLeagueData(): void {
    this.teamChosen = false;
    this.CONTINUED = false;
    this.isKept = false;
    this.round = 1;
    this.teamList = CLUBS.map(([name, rating], i) => [name, rating, 0, 0, 0, 0, 0, 0, 0, i + 1]);
  }

  /** Starts a new season. The old one stays saved until the first round of the new season has been played. */
  startNewLeague(): void {
    this.resetLeagueData();
  }

  /** Finds the player's next match, and plays the rounds before it in which the player's club has no match. */
  findNextOpponent(): void {
    this.yourNextMatchText = '';
    for (; this.round < CALENDAR.length; this.doResults(false, 0, 0)) {
      const game = gamesOf(this.round).find((ids) => ids.includes(this.myTeam));
      if (!game) continue;
      const [first, second] = game;
      const date = CALENDAR[this.round]!.slice(0, DATE_LENGTH);
      this.yourNextMatchText = `Next: ${date}\n${this.nameOf(first)} vs ${this.nameOf(second)}`;
      this.services.clubs.player1 = (first === this.myTeam ? second : first) - 1;
      return;
    }
  }

  /**
   * Plays the current round. The player's match, if there is one, gets the given goals. All others get random goals. If
   * another window has played on in the meantime, its results are taken over instead.
   */
  doResults(_matchPlayed: boolean, opponentGoals: number, playerGoals: number): void {
    if (this.catchUp()) return;
    for (const ids of gamesOf(this.round)) {
      const [first, second] = ids.map((id) => this.teamList[id - 1]!) as [TeamRow, TeamRow];
      const isMine = ids.includes(this.myTeam);
      const goals = (row: TeamRow) => {
        if (!isMine) return this.goalsByChance(row[Row.rating]);
        return row[Row.id] === this.myTeam ? playerGoals : opponentGoals;
      };
      const [firstGoals, secondGoals] = [goals(first), goals(second)];
      enter(first, firstGoals, secondGoals);
      enter(second, secondGoals, firstGoals);
    }
    this.round++;
    this.saveTeam();
  }

  /** Returns the table, with the best club first. Clubs with equal points stay in alphabetical order. */
  drawLeague(): LeagueLine[] {
    const table = this.teamList
      .map((row, myId) => ({
        name: row[Row.name],
        points: row[Row.points],
        played: row[Row.played],
        won: row[Row.won],
        myId,
      }))
      .sort((a, b) => b.points - a.points);
    this.leaguePos = table.findIndex(({ myId }) => myId === this.myTeam - 1);
    void this.services.sdk.trackScreen('SCREEN_LEVELRESULT');
    return table;
  }

  /** Whether there are rounds left to play. The last round of the calendar is never played. */
  okToGo(): boolean {
    const mine = this.teamList[this.myTeam - 1];
    this.finalScore = mine ? Math.max(0, mine[Row.points] + mine[Row.goalsFor] - mine[Row.goalsAgainst]) : 0;
    return this.round < CALENDAR.length - 1;
  }

  /** Name of a player's club: 0 is the right player, 1 the left one. */
  getTeamName(side: number): string {
    const { player0, player1 } = this.services.clubs;
    return this.nameOf((side === 0 ? player0 : player1) + 1);
  }

  private nameOf(id: number): string {
    return this.teamList[id - 1]?.[Row.name] ?? '';
  }

  private goalsByChance(rating: number): number {
    const { random } = this.services;
    return getRand(random, 2) + getRand(random, Math.ceil(rating / 2));
  }
}

/** Returns the matches of a round, each with the ids of its two clubs. */
function gamesOf(round: number): [number, number][] {
  const games = CALENDAR[round]!.slice(DATE_LENGTH);
  return Array.from({ length: games.length / GAME_LENGTH }, (_, i) => {
    const game = games.slice(i * GAME_LENGTH, (i + 1) * GAME_LENGTH);
    return [Number(game.slice(0, 2)), Number(game.slice(3))];
  });
}

function enter(row: TeamRow, goals: number, against: number): void {
  row[Row.played]++;
  row[Row.goalsFor] += goals;
  row[Row.goalsAgainst] += against;
  row[goals > against ? Row.won : goals < against ? Row.lost : Row.drawn]++;
  row[Row.points] += goals > against ? 3 : goals === against ? 1 : 0;
}
