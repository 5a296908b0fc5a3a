import type { Point } from '../../kits/event-sheet/geometry/angles.ts';
import type { Thing } from '../../kits/event-sheet/scene/thing.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import { hitLevel } from '../../platform/sound.ts';
import type { Globals, Side } from './rules/globals.ts';

export type ScreenName = 'Loader' | 'Menu' | '1Player' | '2Player' | 'Game';

interface PointFunctions {
  /** Writes the scores on the table. */
  update(): void;
  /** What follows a goal: the next point, or the end of the match. */
  goal(): void;
  /** Tells who has scored. */
  goal2(): void;
  gameover(): void;
  /** Opens the pause. */
  popup(): void;
}

/** The dark over a menu. */
interface MenuFunctions {
  /** It lifts. */
  sFade(): void;
  /** It falls. */
  eFade(): void;
}

/** What all screens share. */
export interface World extends Pick<Services, 'sound' | 'adverts' | 'random' | 'loaded' | 'exit'> {
  globals: Globals;
  /** Puck and paddles of the point that is played, as the page finds them. */
  ball?: Thing;
  player?: Thing;
  cpu?: Thing;
  btnpause?: Thing;
  /** What scripts of the page can ask of that point. */
  point?: PointFunctions;
  /** And of the menu that shows. */
  menu?: MenuFunctions;
  /** Who won the last point, and where it left the paddles. */
  lastPoint?: { scorer: Side; paddles: Record<Side, Point> };
  /** Begins to load the music, which few players turn on. */
  loadMusic(): void;
  /** Ends this screen and begins another, or the same one anew. */
  go(next: ScreenName): void;
}

const MUSIC = 'music';

/** The game's sounds, each as loud as it is played. */
const SOUNDS = { start: 0, cpuc: 0, playerc: 0, bounce: 0, goal: 0, click: 0, finish1: -10 };

/** Of the puck, in pixels a second: a sound of it is the softer, the slower it is. */
const FAST = 1200;

export function play(
  { globals, sound }: World,
  name: keyof typeof SOUNDS,
  { speed = FAST, rate }: { speed?: number; rate?: number } = {},
): void {
  if (globals.sSound === 'on') sound.play(name, { volume: SOUNDS[name] + hitLevel(speed, FAST), rate });
}

/** Starts the music if it is wanted and doesn't play yet. */
export function playMusic({ globals, sound, loadMusic }: World): void {
  if (globals.sMusic !== 'on' || sound.isPlaying(MUSIC)) return;
  loadMusic();
  sound.play(MUSIC, { loop: true, tag: MUSIC });
}

export const stopMusic = ({ sound }: World) => sound.stop(MUSIC);
