import { Table } from '../../documents/table.ts';

export type YesNo = 'yes' | 'no';

/** Columns of the group table that have a name. */
export const COLUMNS = {
  VICTORIES: 1,
  GOALS_FOR: 3,
  GOALS_AGAINST: 4,
  GOAL_DIFF: 5,
  POINTS: 6,
  RANDOMVAL: 7,
  DRAWS: 8,
} as const;

/** Columns of `teamsArray`. */
export const TEAM = { name: 0, strength: 1, home: 2, away: 3, headline: 4 } as const;

/**
 * What a cup keeps from screen to screen. The page reads and sets it by these names, tables included: rules look here
 * each time. Teams are rows of `teamsArray`.
 */
export const newCupState = () => ({
  ...COLUMNS,
  /** The player's matches so far: 0 to 2 in the groups, 3 when these are over, more in the knockout. */
  COMPETITION_ROUND: 0,
  GROUP_PHASE_FINAL_ROUND: 3,
  /** Rows of the group table that meet: two pairs a round, the home side first. */
  GROUP_SCHEDULE: '1,0,2,3,3,1,0,2,3,0,1,2',
  /** The round as matches and papers count it. */
  roundNum: 0,
  myTeamID: 0,
  opponentID: 0,
  wePlayHome: 'yes' as YesNo,
  /** The opponent and the side as the running match has them. */
  myOpponentId: 0,
  areWeHostsLocal: 1,
  myGroupID: 0,
  SKIP_GROUPS: 'no' as YesNo,
  /** The player's running or last score. */
  tempResultPlayer: 0,
  tempResultCPU: 0,
  ourGoals: 0,
  opponentGoals: 0,
  savesMade: 0,
  pointsInThisGame: 0,
  totalPointsInTheCup: 0,
  leagueNum: 11,
  appType: 'android',
  appRated: 'no' as string,
  /** The player's counters, as the device keeps them. */
  history: '',
  temp: 0,
  teamNameLength: 10,
  /** Pages of the studio, and of the game in its store; empty where there is none. */
  MARROWFIELD: '',
  STORE_PAGE: '',
  headlineLoserID: 0,
  headlineWinnerID: 0,
  headlinePairIndex: 0,
  team1Goals: 0,
  team2Goals: 0,
  soundStatus: 1,
  languageID: 0,

  teamsArray: new Table(32, 5),
  competitionArray: new Table(32, 5),
  winnersArray: new Table(32, 1),
  groupTableArray: new Table(4, 9),
  sortArray: new Table(10, 1),
  roundPairsArray: new Table(10, 3),
  qualifiedArray: new Table(10, 1),
  myGroupTopArray: new Table(10, 1),
  phrasesArray: new Table(5, 1),
  surnamesArray: new Table(50, 1),
  headlinesArray: new Table(27, 1),
  afterMatchHeadlinesArray: new Table(23, 1),
  teamColoursArray: new Table(21, 3),
  gameTextArray: new Table(24, 4),
  trophyRoomArray: new Table(1, 1),
  /** Teams on the way to the final, place by place; -1 where nobody stands yet. */
  bracketArray: new Table(31, 1),
});

export type CupState = ReturnType<typeof newCupState>;

/** A cell as a number; 0 for what isn't one. */
export const numberAt = (table: Table, x: number, y = 0): number => Number(table.at(x, y)) || 0;

export const copyTable = (from: Table, to: Table): boolean => to.load(from.toText());
