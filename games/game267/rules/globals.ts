import type { Monster } from './monster.ts';

export const MATCH_TIME = 90;

/** The state of the rules. Scripts of the page can read and change it by these names. */
export interface Globals {
  /** Each monster decides what to do only every `shiftLimit` steps. `shift` says whose turn it is. */
  shift: number;
  shiftLimit: number;
  /** 20 once a monster has reached the player. */
  actionState: number;
  playerDead: 'yes' | 'no';
  /** 2 while a kicked ball can hit something. */
  ballStatus: number;
  /** Strength in percent: of the shot that the player is building up, and of the last shot. */
  shotStrength: number;
  lastShotStrength: number;
  ballDamageMax: number;
  /** Full shots knock only those monsters into the air that are nearer than this y. */
  yLimitEnemyFlight: number;
  /** Number of the level, from 0. */
  levelToPlay: number;
  points: number;
  pointsNeededToWin: number;
  starsWonOnThisLevel: number;
  levelsPlayedCounter: number;
  timeLeft: number;
  languageId: number;
  tutState: number;
  soundStatus: number;
  /** The kind of device, 'android' or 'apple', and the pages with more games in its store. */
  appType: string;
  GOOGLE_PLAY_PORTFOLIO: string;
  MYPLACE_APPLE: string;
  /** All monsters of the current match. */
  enemies: Monster[];
}

export const newGlobals = (): Globals => ({
  shift: 0,
  shiftLimit: 3,
  actionState: 0,
  playerDead: 'no',
  ballStatus: 0,
  shotStrength: 0,
  lastShotStrength: 0,
  ballDamageMax: 60,
  yLimitEnemyFlight: 350,
  levelToPlay: 0,
  points: 0,
  pointsNeededToWin: 100,
  starsWonOnThisLevel: 2,
  levelsPlayedCounter: 0,
  timeLeft: MATCH_TIME,
  languageId: 0,
  tutState: 0,
  soundStatus: 1,
  appType: 'android',
  GOOGLE_PLAY_PORTFOLIO: '',
  MYPLACE_APPLE: '',
  enemies: [],
});
