// The constants of the distribution SDK's analytics. Each has its own name as its value, so games don't need the SDK.

export const EVENTS = [
  'EVENT_CUSTOM',
  'EVENT_LEVELFAIL',
  'EVENT_LEVELRESTART',
  'EVENT_LEVELSTART',
  'EVENT_LEVELSUCCESS',
  'EVENT_LIVESCORE',
  'EVENT_LEVELSCORE',
  'EVENT_TOTALSCORE',
  'EVENT_TUTORIALCOMPLETED',
  'EVENT_TUTORIALSKIPPED',
  'EVENT_VOLUMECHANGE',
] as const;
export type EventName = (typeof EVENTS)[number];

export const SCREENS = [
  'SCREEN_OTHER',
  'SCREEN_BONUS',
  'SCREEN_CHARACTER',
  'SCREEN_CREDITS',
  'SCREEN_GAMERESULT',
  'SCREEN_HELP',
  'SCREEN_HOME',
  'SCREEN_LEVEL',
  'SCREEN_LEVELINTRO',
  'SCREEN_LEVELLOADING',
  'SCREEN_LEVELRESULT',
  'SCREEN_LEVELSELECT',
  'SCREEN_PAUSE',
  'SCREEN_SETTINGS',
  'SCREEN_SHOP',
  'SCREEN_SPLASH',
  'SCREEN_TUTORIAL',
] as const;
export type ScreenName = (typeof SCREENS)[number];

/** Why a level failed. */
export const REASONS = ['timeout', 'dead', 'wrong_answer', 'quit', 'draw'] as const;
export type FailReason = (typeof REASONS)[number];

/** The data that is reported with each event. */
export interface EventRecords {
  EVENT_CUSTOM: Record<string, unknown>;
  EVENT_LEVELSTART: { levelName: string };
  EVENT_LEVELRESTART: { levelName: string };
  EVENT_LEVELSUCCESS: { levelName: string };
  EVENT_LEVELFAIL: { levelName: string; reason: FailReason };
  EVENT_LEVELSCORE: { levelName: string; levelScore: number };
  EVENT_LIVESCORE: { liveScore: number };
  EVENT_TOTALSCORE: { totalScore: number };
  EVENT_VOLUMECHANGE: { bgmVolume: number; sfxVolume: number };
  EVENT_TUTORIALCOMPLETED: Record<string, unknown> | undefined;
  EVENT_TUTORIALSKIPPED: Record<string, unknown> | undefined;
}
