import type { Random } from '../../../platform/random.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import { CALENDAR, DATE_LENGTH, GAME_LENGTH } from './calendar.ts';
import { CLUBS } from './clubs.ts';
import { getRand } from './JMath.ts';
import type { SavedSeason, SeasonStore, TeamRow } from './saved-season.ts';

/** Where a value lies in a club's row. */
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

/** A line of the table as it is shown. */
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

/** The season: twenty clubs, a dated calendar, and a table that goes on with every match, the player's or not. */
export class FootyLeague implements SavedSeason {
  static readonly newTeamList = CLUBS;
  static readonly fixture_list = CALENDAR;

  /** The clubs in the order of their ids. */
  teamList: TeamRow[] = [];
  /** Id of the player's club, from 1. */
  myTeam = 0;
  /** The next round to be played. */
  round = 1;
  /** The season has a club for the player. */
  teamChosen = false;
  SAVED_GAME = false;
  /** Begun in an earlier run of the game. */
  CONTINUED = false;
  yourNextMatchText = '';
  /** The player's place in the table, the champion's being 0. */
  leaguePos = 0;
  finalScore = 0;
  /** This season is the one in the record. */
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

  /** Another window may have gone on with the season: this one follows. Tells whether it had to. */
  catchUp(): boolean {
    const season = this.isKept ? this.services.record.news() : null;
    if (season) Object.assign(this, season);
    return season !== null;
  }

  /** Takes over a season that has come into the record since it was last read, and tells whether there is one. */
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

  /** In memory only: the record keeps the old season until the first round of this one has been played. */
  startNewLeague(): void {
    this.resetLeagueData();
  }

  /** Finds the player's next game. Rounds in which the club rests are played on the way. */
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
   * Plays the current round: the player's game with the goals given, if there is one, all others by chance. One that
   * another window has played stays as it was there.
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

  /** The table, the best first. Clubs with as many points stay in the order of their names. */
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

  /** Whether the season goes on. Its last round is never played: all clubs end with the same number of games. */
  okToGo(): boolean {
    const mine = this.teamList[this.myTeam - 1];
    this.finalScore = mine ? Math.max(0, mine[Row.points] + mine[Row.goalsFor] - mine[Row.goalsAgainst]) : 0;
    return this.round < CALENDAR.length - 1;
  }

  /** Side 0 is player one's, at the right. */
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

/** The games of a round, each as the ids of its clubs. */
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
