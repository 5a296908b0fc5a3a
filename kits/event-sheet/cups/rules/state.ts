import { Table } from '../../documents/table.ts';

export type YesNo = 'yes' | 'no';

/** Named columns of the group table. */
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
 * The state of a cup, which all its screens share. Scripts of the page read and set it by these names, tables included,
 * so the rules never keep copies of it. The number of a team is its row in `teamsArray`.
 */
export const newCupState = () => ({
  ...COLUMNS,
  /** Matches that the player has finished: 0 to 2 during the groups, 3 after them, more in the knockout. */
  COMPETITION_ROUND: 0,
  GROUP_PHASE_FINAL_ROUND: 3,
  /** Rows of the group table that play against each other: two pairs for each round, the home side first. */
  GROUP_SCHEDULE: '1,0,2,3,3,1,0,2,3,0,1,2',
  /** Number of the round. Matches count it from the first group match, newspapers from the round of 32 teams. */
  roundNum: 0,
  myTeamID: 0,
  opponentID: 0,
  wePlayHome: 'yes' as YesNo,
  /** Opponent and home side of the current match. `areWeHostsLocal` is 1 if the player's team plays at home. */
  myOpponentId: 0,
  areWeHostsLocal: 1,
  myGroupID: 0,
  SKIP_GROUPS: 'no' as YesNo,
  /** Score of the player's current or last match. */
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
  /** The player's counters, in the form in which they are stored. */
  history: '',
  /** 0 on the first visit to the group table, later 1. */
  temp: 0,
  teamNameLength: 10,
  /** Addresses of the studio's page, and of the game's page in its store. Empty if there is none. */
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
  /** Column 0 is a team's number. The others depend on the stage: see `new-cup.ts`, `draw.ts`, `knockout-round.ts`. */
  competitionArray: new Table(32, 5),
  winnersArray: new Table(32, 1),
  groupTableArray: new Table(4, 9),
  sortArray: new Table(10, 1),
  /** Each row: a team of the group's current round, its goals and its opponent's. Rows 2k and 2k + 1 are a pair. */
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
  /** Teams on the way to the final, by place in the bracket. -1 if the team isn't known yet. */
  bracketArray: new Table(31, 1),
});

export type CupState = ReturnType<typeof newCupState>;

/** A cell as a number, or 0 if it isn't a number. */
export const numberAt = (table: Table, x: number, y = 0): number => Number(table.at(x, y)) || 0;

export const copyTable = (from: Table, to: Table): boolean => to.load(from.toText());
