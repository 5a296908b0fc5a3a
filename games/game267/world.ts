import type { Services } from '../../kits/event-sheet/services.ts';
import type { Ground } from './ground.ts';
import type { Globals } from './rules/globals.ts';
import type { Result } from './rules/match.ts';
import type { Stars } from './rules/stars.ts';
import type { Buttons } from './screens/buttons.ts';

export type ScreenName = 'data_init' | 'main_menu' | 'level';

/** Functions of the current level that scripts of the page can call. */
interface LevelFunctions {
  points_holder(points: number, x: number, y: number): void;
  enemyMovement(): void;
  win_or_lose(result: Result): void;
}

/** State and functions that all screens share. */
export interface World extends Pick<Services, 'sound' | 'adverts' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  stars: Stars;
  ground: Ground;
  /** The buttons of the current screen. */
  buttons: Buttons | undefined;
  match?: LevelFunctions;
  /** Ends the current screen and opens `next`, which can be the same screen again. */
  go(next: ScreenName): void;
}

/** Turns all sound on or off, as the player has set it. */
export function soundCheck({ globals, sound }: Pick<World, 'globals' | 'sound'>): void {
  sound.silent = Number(globals.soundStatus) === 0;
}

const MUSIC = 'background_music';

export function playMusic({ sound }: World): void {
  sound.setVolume(MUSIC, 0);
  if (!sound.isPlaying(MUSIC)) sound.play('music', { loop: true, tag: MUSIC });
}

export const muteMusic = ({ sound }: World) => sound.setVolume(MUSIC, -Infinity);
