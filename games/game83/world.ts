import type { Point } from '../../kits/event-sheet/geometry/angles.ts';
import type { Thing } from '../../kits/event-sheet/scene/thing.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { hitLevel } from '../../platform/sound.ts';
import type { Globals, Side } from './rules/globals.ts';

export type ScreenName = 'Loader' | 'Menu' | '1Player' | '2Player' | 'Game';

interface PointFunctions {
  /** Shows the current scores on the table. */
  update(): void;
  /** Celebrates a goal. Then the next point begins, or the result appears. */
  goal(): void;
  /** Shows the banner that says who has scored. */
  goal2(): void;
  gameover(): void;
  /** Opens the pause panel. */
  popup(): void;
}

/** These functions control the dark cover over a menu. */
interface MenuFunctions {
  /** Fades the cover out. */
  sFade(): void;
  /** Fades the cover in. */
  eFade(): void;
}

/** State and functions that all screens share. */
export interface World extends Pick<Services, 'sound' | 'adverts' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  /** The puck and the paddles of the current point. Scripts of the page use these names. */
  ball?: Thing;
  player?: Thing;
  cpu?: Thing;
  btnpause?: Thing;
  /** Functions of the current point that scripts of the page can call. */
  point?: PointFunctions;
  /** Functions of the current menu that scripts of the page can call. */
  menu?: MenuFunctions;
  /** The side that won the last point, and where the paddles were at its end. */
  lastPoint?: { scorer: Side; paddles: Record<Side, Point> };
  /** Starts to load the music. Few players turn it on. */
  loadMusic(): void;
  /** Ends the current screen and opens `next`, which can be the same screen again. */
  go(next: ScreenName): void;
}

const MUSIC = 'music';

/** Volume of each sound, in decibels. */
const SOUNDS = { start: 0, cpuc: 0, playerc: 0, bounce: 0, goal: 0, click: 0, finish1: -10 };

/** Speed of the puck at which its sounds have full volume, in pixels a second. A slower puck is softer. */
const FAST = 1200;

export function play(
  { globals, sound }: World,
  name: keyof typeof SOUNDS,
  { speed = FAST, rate }: { speed?: number; rate?: number } = {},
): void {
  if (globals.sSound === 'on') sound.play(name, { volume: SOUNDS[name] + hitLevel(speed, FAST), rate });
}

/** Starts the music if the player has turned it on and it isn't playing yet. */
export function playMusic({ globals, sound, loadMusic }: World): void {
  if (globals.sMusic !== 'on' || sound.isPlaying(MUSIC)) return;
  loadMusic();
  sound.play(MUSIC, { loop: true, tag: MUSIC });
}

export const stopMusic = ({ sound }: World) => sound.stop(MUSIC);
