import { Container } from 'pixi.js';
import { isHandheld } from '../../../platform/device.ts';
import type { Display } from '../../../platform/display.ts';
import type { LaterFiles } from '../../../platform/later-files.ts';
import { presses, type Touch } from '../../../platform/pointers.ts';
import type { Random } from '../../../platform/random.ts';
import type { RunningGame } from '../../../platform/running-game.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { WaitingSign } from '../../../platform/waiting-sign.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import { BatchCanvas } from '../gfx/batch-canvas.ts';
import type { Menu } from '../menus/menu.ts';
import type { LocalSaves } from './local-saves.ts';
import { followOneFinger, PolledPointer } from './pointer.ts';
import { RotateNotice } from './rotate-notice.ts';
import type { SpriteSounds } from './sprite-sounds.ts';

/** The services that a game uses. Tests pass their own. */
export interface Services {
  display: Pick<Display, 'stage' | 'canvas' | 'toGame' | 'onResize' | 'draw' | 'drawChanges'>;
  sdk: Sdk;
  sounds: SpriteSounds;
  saves: LocalSaves;
  running: RunningGame;
  random: Random;
  /** Files that are loaded after the first screen. */
  later: LaterFiles;
  /** The canvas below all pictures, if the game draws a scene itself. */
  ground: HTMLCanvasElement | null;
  /** Calls `step` on every frame from now on, instead of the function that was passed before. */
  dealFrames(step: (seconds: number) => void): void;
}

const ADS_BLOCKED = 'addsBlocked';

/** The root object of a game: it contains the screens, receives the frames and knows where the pointer is. */
export class Main extends Container {
  static current: Main;

  /** Size of the screen in the game's own units. */
  sWidth = 0;
  sHeight = 0;
  /** The menu that has darkened the screen. */
  overlayMaker: Menu | null = null;
  /**
   * Whether the device is a phone or tablet. Two players can then sit opposite each other, with the device between
   * them.
   */
  isMobileBrowser = isHandheld();
  /** All open screens, the oldest first. A newer screen lies above the older ones. */
  readonly openMenus: Menu[] = [];
  readonly canvas = new BatchCanvas();
  /** Milliseconds that the last frame took, and the minimum for one frame. */
  curFrameTime = 0;
  minUpdateTime = 1;
  /** All animations and delayed calls. They stop whenever the frames do. */
  readonly tweens = new Tweens();
  /** Animations and meters that are updated on every frame. */
  readonly movieClips: { update(milliseconds: number): void }[] = [];
  readonly sdk: Sdk;
  readonly sounds: SpriteSounds;
  readonly saves: LocalSaves;
  readonly random: Random;
  private readonly pointer = new PolledPointer();
  private readonly startedSounds = new Set<string>();
  private pressIsTaken = false;
  /** The touch that came down last. */
  private touch: Touch | null = null;
  private readonly waitingSign = new WaitingSign();
  /** Called when the files that a screen waits for are loaded. */
  private awaited: (() => void) | null = null;
  private rotateNotice: RotateNotice | null = null;

  constructor(protected readonly services: Services) {
    super();
    Main.current = this;
    this.sdk = services.sdk;
    this.sounds = services.sounds;
    this.saves = services.saves;
    this.random = services.random;
    this.paused = true;
    this.addChild(this.canvas);
    services.display.stage.addChild(this);
  }

  /**
   * Starts the game: sets the screen's size, calls `open`, which shows the first screens, then follows frames and
   * pointer.
   */
  start(open: () => void): void {
    const { display, running, dealFrames } = this.services;
    display.onResize(({ seen }) => {
      this.sWidth = seen.w;
      this.sHeight = seen.h;
      this.canvas.resize(seen.w, seen.h);
      this.setRotateWin(false);
      this.onResize();
      // Paint now, because frames might be stopped.
      this.paint();
    });
    open();
    this.paint();
    display.draw();
    followOneFinger(running, display, {
      press: (touch) => this.press(touch.x, touch.y, touch),
      move: (x, y) => this.pointer.move(x, y),
      release: (x, y, cancelled) => this.release(x, y, cancelled),
    });
    let passed = 0;
    dealFrames((seconds) => {
      passed += seconds;
      if (passed * 1000 < this.minUpdateTime) return;
      this.update(passed);
      passed = 0;
    });
  }

  get mouseX(): number {
    return this.pointer.x;
  }
  get mouseY(): number {
    return this.pointer.y;
  }
  /** Where the last press began. */
  get pressPoint(): { readonly x: number; readonly y: number } {
    return this.pointer.from;
  }
  get isMouseDown(): boolean {
    return this.pointer.isDown;
  }
  /** Whether the system ended the last touch. Such a touch is neither a tap nor a throw. */
  get isTouchCancelled(): boolean {
    return this.pointer.isCancelled;
  }
  /** Whether the last touch counts as a press of `button`, which lies under the finger. */
  presses(button: unknown): boolean {
    return !this.touch || presses(this.touch, button);
  }
  /** Whether the pointer is down in a place without a screen, so that the press is meant for the game itself. */
  get isGamePressed(): boolean {
    return this.pointer.isDown && !this.pressIsTaken;
  }

  /** Whether the game is paused behind a screen. The screens keep running. */
  get paused(): boolean {
    return this.services.running.causes.has('paused');
  }
  set paused(paused: boolean) {
    this.services.running.causes.set('paused', paused);
  }
  /** Whether the host or the browser has stopped everything, including the screens. */
  get fullStop(): boolean {
    return this.services.running.stops('frames');
  }
  set fullStop(isStopped: boolean) {
    this.services.running.causes.set('host', isStopped);
  }

  /** Whether adverts are switched off for this player. The value is stored. */
  static get addsBlocked(): boolean {
    return Main.current.saves.getVar(ADS_BLOCKED) === true;
  }
  static set addsBlocked(isBlocked: boolean) {
    if (isBlocked !== Main.addsBlocked) Main.current.saves.setVar(ADS_BLOCKED, isBlocked);
  }
  /** Asks the host for an advert; the game doesn't wait for it. */
  static showAdPublisherApi(force = false): void {
    if (!Main.addsBlocked) void Main.current.sdk.showAd(force);
  }

  /** Asks the player to turn the device, until the size of the screen changes. */
  setRotateWin(show = true): void {
    this.rotateNotice?.destroy({ children: true });
    this.rotateNotice = show ? this.addChild(new RotateNotice(this.sWidth, this.sHeight)) : null;
  }

  /** Plays a sound, at most once a frame. */
  playSpriteSound(name: string, loop = false): void {
    if (this.startedSounds.has(name)) return;
    this.startedSounds.add(name);
    this.sounds.play(name, loop);
  }

  stopSpriteSound(name: string): void {
    this.sounds.stop(name);
  }

  /**
   * Calls `next` when these groups of later files are loaded, or at once if they already are. Until then a waiting sign
   * is shown, and presses do nothing.
   */
  whenThere(groups: readonly string[], next: () => void): void {
    const { later } = this.services;
    const isThere = later.has(groups);
    this.awaited = isThere ? null : next;
    this.waitingSign.show(!isThere);
    if (isThere) {
      next();
      return;
    }
    void Promise.all(groups.map((group) => later.want(group))).then(() => {
      // Another screen may have been requested since.
      if (this.awaited === next) this.whenThere([], next);
    });
  }

  /** Runs one frame. A game that also draws a scene itself does so in its own `update`, after calling this one. */
  update(seconds: number): void {
    this.curFrameTime = seconds * 1000;
    this.startedSounds.clear();
    for (const clip of this.movieClips) clip.update(seconds * 1000);
    this.tweens.advance(seconds);
    for (const menu of this.menus()) menu.updateFrame(seconds * 1000);
    if (!this.paused) this.updateGame(seconds * 1000);
    this.paint();
    this.pointer.endFrame();
    this.services.display.drawChanges();
  }

  /** `touch` is null if a script of the page presses. */
  press(x: number, y: number, touch: Touch | null = null): void {
    this.touch = touch;
    if (this.awaited) return;
    this.pointer.press(x, y);
    const menu = this.menuAt(x, y);
    this.pressIsTaken = menu !== null;
    menu?.press(x, y);
  }

  release(x: number, y: number, cancelled = false): void {
    this.pointer.move(x, y);
    this.pointer.release(cancelled);
    if (!cancelled) this.menuAt(x, y)?.btnClick(x, y);
    for (const menu of this.menus()) menu.unPress();
  }

  protected onResize(): void {
    for (const menu of this.menus()) menu.resizeCheck();
  }
  protected updateGame(_milliseconds: number): void {}
  protected renderGame(): void {}

  /** Renders all lightweight objects again. */
  private paint(): void {
    this.canvas.begin();
    this.renderGame();
    this.canvas.end();
  }

  /** All visible screens, the topmost first. */
  private menus(): Menu[] {
    return this.openMenus.filter((menu) => menu.parent).reverse();
  }

  protected menuAt(x: number, y: number): Menu | null {
    return this.menus().find((menu) => menu.covers(x, y)) ?? null;
  }
}
