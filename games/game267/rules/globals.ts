import type { Monster } from './monster.ts';

export const MATCH_TIME = 90;

/** What the page reads and sets by these names; the rules work on it. */
export interface Globals {
  /** Every so manieth step a monster decides anew; `shift` tells whose turn it is. */
  shift: number;
  shiftLimit: number;
  /** 20 once the player is beaten. */
  actionState: number;
  playerDead: 'yes' | 'no';
  /** 2 while a kicked ball can hit. */
  ballStatus: number;
  /** Percent: what a press has built up so far, and what the last ball was kicked with. */
  shotStrength: number;
  lastShotStrength: number;
  ballDamageMax: number;
  /** Only a monster nearer than this is knocked into flight. */
  yLimitEnemyFlight: number;
  /** From 0. */
  levelToPlay: number;
  points: number;
  pointsNeededToWin: number;
  starsWonOnThisLevel: number;
  levelsPlayedCounter: number;
  timeLeft: number;
  languageId: number;
  tutState: number;
  soundStatus: number;
  /** Whose store shows more games, and its pages. */
  appType: string;
  GOOGLE_PLAY_PORTFOLIO: string;
  MYPLACE_APPLE: string;
  /** All monsters of the running match. */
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
