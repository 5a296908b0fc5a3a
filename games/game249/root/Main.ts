import { codeOf } from '../../../platform/keys.ts';
import { comesDown, screenOpened, type Touch } from '../../../platform/pointers.ts';
import type { Random } from '../../../platform/random.ts';
import type { TextStore } from '../../../platform/storage.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { Wishes } from '../match/Figure.ts';
import { TileWorld } from '../match/TileWorld.ts';
import { FootyLeague } from '../rules/FootyLeague.ts';
import { SeasonStore } from '../rules/saved-season.ts';
import { LevelSelect } from '../screens/LevelSelect.ts';
import { TitleScreen } from '../screens/TitleScreen.ts';
import { DisplayWorld } from '../sprites/DisplayWorld.ts';
import { Press } from './Press.ts';
import type { SoundManager, SoundName } from './SoundManager.ts';
import { TouchClass } from './TouchClass.ts';

/** Services that the game gets from the page and the host. */
interface Services {
  sdk: Sdk;
  store: TextStore;
  /** The page's address, which is part of the key of the saved season. */
  address: string;
  random: Random;
  sounds: SoundManager;
  /** `muted` is set by the sound button. */
  silence: { muted: boolean };
  isDesktop: boolean;
  /** Whether the host has paused the game. */
  isHeld(): boolean;
  /** The smallest distance that the display can show, in pixels of the stage. */
  grain(): number;
  /**
   * Shows a picture from another server above everything else. Resolves with a function that removes it, or with null
   * if it didn't load.
   */
  showPicture(address: string, x: number, y: number, scale: number): Promise<(() => void) | null>;
}

export interface Screen {
  everyFrame(): void;
  /** Groups of files that must be loaded before the screen can be shown. */
  readonly needs?: readonly string[];
  /** Called when another screen replaces this one. It stops everything except the sprites, such as sounds. */
  leave?(): void;
}

/** The flag that each key sets, by the key's code. */
const KEYS = {
  KeyA: 'key_a',
  KeyD: 'key_d',
  KeyW: 'key_w',
  KeyG: 'key_g',
  ArrowLeft: 'key_leftArrow',
  ArrowRight: 'key_rightArrow',
  ArrowUp: 'key_upArrow',
  ArrowDown: 'key_downArrow',
  KeyM: 'key_spacebar',
} as const;
type Flag = (typeof KEYS)[keyof typeof KEYS];
/** The code of a key, or a keyboard event: scripts of the page may pass either. */
type Key = string | Parameters<typeof codeOf>[0];
const flagOf = (key: Key): Flag | undefined =>
  (KEYS as Record<string, Flag>)[typeof key === 'string' ? key : codeOf(key)];

/**
 * The root of the game. It holds the state that all screens share, and changes the screen. `player0` and `player0Score`
 * belong to the right player, `player1` and `player1Score` to the left one. `clubOf` and `scoreOf` count the other way
 * round, as the pitch does: 0 is the left player.
 */
export class Main {
  static instance: Main;

  readonly cookString = 'fizz3';
  readonly displayWorld: DisplayWorld;
  readonly touch = new TouchClass();
  readonly press = new Press();
  readonly myLeague: FootyLeague;
  myTitleScreen: TitleScreen | null = null;
  /** Null except during a match. */
  myTileWorld: TileWorld | null = null;
  readonly IS_DESKTOP: boolean;
  TWO_PLAYER = false;
  PLAYER_ONE_CHOSEN = false;
  PLAYER_TWO_CHOSEN = false;
  /** Clubs of the right and the left player, as positions in the league's list. */
  player0 = -1;
  player1 = -1;
  player0Score = 0;
  player1Score = 0;
  /** The goal that the last ball went into: 0 is the left one. */
  lastScored = 0;
  /** Length of a match in seconds. */
  masterGameTime = 60;
  /** Seconds that were left when the current kick-off began. */
  gameTime = 1_200_000;
  /** Matches finished since the game was started. */
  level = 0;
  /** The game doesn't use this value. Scripts of the page may read it. */
  readonly ANDROID = true;
  key_a = false;
  key_d = false;
  key_w = false;
  key_g = false;
  key_leftArrow = false;
  key_rightArrow = false;
  key_upArrow = false;
  key_downArrow = false;
  /** Set by the M key. */
  key_spacebar = false;

  private screen: Screen | null = null;
  private isDown = false;
  // Keys and presses that end between two frames still count in the next frame, so that no tap is too short.
  private readonly keysUp = new Set<Flag>();
  private isReleased = false;

  constructor(readonly services: Services) {
    Main.instance = this;
    this.IS_DESKTOP = services.isDesktop;
    this.displayWorld = new DisplayWorld(() => services.grain());
    this.myLeague = this.readSeason();
    this.addTitleScreen();
  }

  /** The kind of device, according to the browser's user agent. */
  static getBrowserType(userAgent = navigator.userAgent): 'MOBILE' | 'DESKTOP' | 'Undefined' {
    if (!userAgent) return 'Undefined';
    return /Android|BlackBerry|iPhone|iPad|iPod|Opera Mini|Touch/.test(userAgent) ? 'MOBILE' : 'DESKTOP';
  }

  /** Returns the saved season, or a new one. */
  readSeason(): FootyLeague {
    const { store, address, random, sdk } = this.services;
    const record = new SeasonStore(store, this.cookString, address);
    return new FootyLeague({ clubs: this, record, random, sdk });
  }

  /** Groups of files that must be loaded before the current screen runs. */
  get needs(): readonly string[] {
    return this.screen?.needs ?? [];
  }
  get sdk(): Sdk {
    return this.services.sdk;
  }
  get random(): Random {
    return this.services.random;
  }
  /** 1 while a pointer is down. */
  get clicked(): number {
    return this.isDown ? 1 : 0;
  }
  set clicked(clicked: number) {
    if (clicked) this.MouseDownFunction(this.press.x, this.press.y);
    else this.MouseUpFunction();
  }
  get SOUND_ON(): boolean {
    return !this.services.silence.muted;
  }
  set SOUND_ON(on: boolean) {
    this.services.silence.muted = !on;
  }

  /** Runs one frame. There are sixty a second. */
  everyFrame(): void {
    this.screen?.everyFrame();
    this.touch.settle();
    for (const flag of this.keysUp) this[flag] = false;
    this.keysUp.clear();
    if (this.isReleased) this.release();
  }

  // These methods change the screen. Scripts of the page may call them at any moment.

  addTitleScreen(): void {
    this.clearScreen();
    this.myTileWorld = null;
    this.myTitleScreen = new TitleScreen(this);
    this.screen = this.myTitleScreen;
    this.myTitleScreen.addLogo();
  }

  addLevelSelect(): void {
    this.clearScreen();
    this.myTileWorld = null;
    if (this.TWO_PLAYER && !this.PLAYER_ONE_CHOSEN) this.player0 = this.player1 = -1;
    this.screen = new LevelSelect(this);
  }

  /** Starts a kick-off: the first of a match, or the next one after a goal. */
  startGame(): void {
    this.clearScreen();
    this.screen = this.myTileWorld = new TileWorld(this, this.level);
  }

  /** Leaves the current screen and removes its sprites. */
  clearScreen(): void {
    const { screen } = this;
    this.screen = null;
    screen?.leave?.();
    screenOpened();
    this.displayWorld.removeAllActors();
    this.displayWorld.reallyRemoveActors();
  }

  /**
   * Enters a league match in the table. This happens at the final whistle, because the player may close the game while
   * the result is shown.
   */
  countMatch(): void {
    if (!this.TWO_PLAYER) this.myLeague.doResults(true, this.player1Score, this.player0Score);
  }

  /** Leaves a match that is over or that the player has given up. */
  endMatch(levelNumber: number, quit: boolean): void {
    this.myTileWorld = null;
    this.tellQorScore(levelNumber, this.player0Score - this.player1Score, quit);
    this.level++;
    if (quit) this.countMatch();
    if (this.TWO_PLAYER) this.addTitleScreen();
    else this.addLevelSelect();
  }

  tellQorScore(levelNumber: number, _goalDifference: number, quit: boolean): void {
    if (quit) void this.sdk.trackEvent('EVENT_LEVELFAIL', { levelName: `Level${levelNumber}`, reason: 'quit' });
  }

  playSound(name: SoundName, speed?: number): void {
    this.services.sounds.playSound(name, speed);
  }
  stopSound(name: SoundName): void {
    this.services.sounds.stopSound(name);
  }

  // For these methods, player 0 is the left one and player 1 the right one.

  clubOf(player: number): number {
    return player === 0 ? this.player1 : this.player0;
  }
  scoreOf(player: number): number {
    return player === 0 ? this.player1Score : this.player0Score;
  }
  addGoal(player: number): void {
    if (player === 0) this.player1Score++;
    else this.player0Score++;
  }
  /** The right player gives up and loses by this many goals. */
  forfeit(goals: number): void {
    this.player1Score = goals;
    this.player0Score = 0;
  }

  /** What a player should do, according to keys and fingers. */
  wishes(player: number): Wishes {
    if (player === 0) return { left: this.key_a, right: this.key_d, jumps: this.key_w, kicks: this.key_g };
    const { touch } = this;
    return {
      left: touch.TOUCH_LEFT || this.key_leftArrow,
      right: touch.TOUCH_RIGHT || this.key_rightArrow,
      jumps: touch.TOUCH_BUT1 || this.key_upArrow,
      kicks: touch.TOUCH_BUT2 || this.key_spacebar,
    };
  }

  /** Returns whether the game uses the key. */
  keyDown(key: Key): boolean {
    const flag = flagOf(key);
    if (!flag) return false;
    this.keysUp.delete(flag);
    this[flag] = true;
    return true;
  }

  keyUp(key: Key): void {
    const flag = flagOf(key);
    if (flag) this.keysUp.add(flag);
  }

  MouseDownFunction(x = this.press.x, y = this.press.y, touch?: Touch): void {
    this.isDown = true;
    this.isReleased = false;
    this.press.begin(touch ?? comesDown({ id: 0, x, y }));
  }

  /** Called when the last finger or the mouse button is lifted. A cancelled press no longer counts. */
  MouseUpFunction(cancelled = false): void {
    this.isReleased = true;
    if (cancelled) this.release();
  }

  private release(): void {
    this.isReleased = false;
    this.isDown = false;
    this.press.end();
  }
}
