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

/** What the game stands on. */
interface Services {
  sdk: Sdk;
  store: TextStore;
  /** The page's, which names its record. */
  address: string;
  random: Random;
  sounds: SoundManager;
  /** The player's own switch. */
  silence: { muted: boolean };
  isDesktop: boolean;
  /** Whether the host has the game paused. */
  isHeld(): boolean;
  /** The smallest step that the display can show, in pixels of the stage. */
  grain(): number;
  /** Shows a picture of another server over everything; resolves with how to take it away, or null without one. */
  showPicture(address: string, x: number, y: number, scale: number): Promise<(() => void) | null>;
}

/** What a screen does each frame. */
export interface Screen {
  everyFrame(): void;
  /** Groups of files without which it can't be seen. */
  readonly needs?: readonly string[];
  /** Another one takes its place: ends what isn't a sprite. */
  leave?(): void;
}

/** Keys by their place on the keyboard. */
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
/** A key by its code; the page may have its event only. */
type Key = string | Parameters<typeof codeOf>[0];
const flagOf = (key: Key): Flag | undefined =>
  (KEYS as Record<string, Flag>)[typeof key === 'string' ? key : codeOf(key)];

/**
 * The root: it holds what the screens share and hands over from one to the next. Its fields count the clubs from the
 * right: `player0` and `player0Score` are the right player's. `clubOf` and `scoreOf` count as the pitch does, from the left.
 */
export class Main {
  static instance: Main;

  readonly cookString = 'fizz3';
  readonly displayWorld: DisplayWorld;
  readonly touch = new TouchClass();
  readonly press = new Press();
  readonly myLeague: FootyLeague;
  myTitleScreen: TitleScreen | null = null;
  /** Only during a match. */
  myTileWorld: TileWorld | null = null;
  readonly IS_DESKTOP: boolean;
  TWO_PLAYER = false;
  PLAYER_ONE_CHOSEN = false;
  PLAYER_TWO_CHOSEN = false;
  /** Clubs of player one and of the opponent, as positions in the league's list. */
  player0 = -1;
  player1 = -1;
  player0Score = 0;
  player1Score = 0;
  /** The goal into which the ball went last: 0 is the left one. */
  lastScored = 0;
  /** Seconds of a match. */
  masterGameTime = 60;
  /** Seconds left at the start of the kick-off. */
  gameTime = 1_200_000;
  /** Matches finished in this run. */
  level = 0;
  /** The ball's trail is as thin as phones need it. */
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
  // What is let go between two frames counts until the next one has seen it: no tap is too short.
  private readonly keysUp = new Set<Flag>();
  private isReleased = false;

  constructor(readonly services: Services) {
    Main.instance = this;
    this.IS_DESKTOP = services.isDesktop;
    this.displayWorld = new DisplayWorld(() => services.grain());
    this.myLeague = this.readSeason();
    this.addTitleScreen();
  }

  /** What the browser says of itself. */
  static getBrowserType(userAgent = navigator.userAgent): 'MOBILE' | 'DESKTOP' | 'Undefined' {
    if (!userAgent) return 'Undefined';
    return /Android|BlackBerry|iPhone|iPad|iPod|Opera Mini|Touch/.test(userAgent) ? 'MOBILE' : 'DESKTOP';
  }

  /** The season in the record, or a new one. */
  readSeason(): FootyLeague {
    const { store, address, random, sdk } = this.services;
    const record = new SeasonStore(store, this.cookString, address);
    return new FootyLeague({ clubs: this, record, random, sdk });
  }

  /** What has to be there before the screen goes on. */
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

  /** One frame, sixty times a second. */
  everyFrame(): void {
    this.screen?.everyFrame();
    this.touch.settle();
    for (const flag of this.keysUp) this[flag] = false;
    this.keysUp.clear();
    if (this.isReleased) this.release();
  }

  // From one screen to the next, in whatever moment the page's script asks for it.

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

  /** A kick-off: the first of a match, or the next after a goal. */
  startGame(): void {
    this.clearScreen();
    this.screen = this.myTileWorld = new TileWorld(this, this.level);
  }

  /** A screen is left: its sprites go. */
  clearScreen(): void {
    const { screen } = this;
    this.screen = null;
    screen?.leave?.();
    screenOpened();
    this.displayWorld.removeAllActors();
    this.displayWorld.reallyRemoveActors();
  }

  /** A league match counts at its whistle: the player may close the game over the result. */
  countMatch(): void {
    if (!this.TWO_PLAYER) this.myLeague.doResults(true, this.player1Score, this.player0Score);
  }

  /** A match is left, played to its end or given up. */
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

  // The two sides, as the pitch has them: 0 is the left player, 1 the right one.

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
  /** The right player gives up. */
  forfeit(goals: number): void {
    this.player1Score = goals;
    this.player0Score = 0;
  }

  /** What keys and fingers want a player to do. */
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

  /** The last pointer was lifted; a cancelled one presses nothing any more. */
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
