import { FrameClock } from '../../platform/clock.ts';
import { back } from '../../platform/ease.ts';
import { loadInTurn, waitOnQuickLine } from '../../platform/loading.ts';
import { screenOpened } from '../../platform/pointers.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { firstWorking, type TextStore } from '../../platform/storage.ts';
import { Tweens } from '../../platform/tweens.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import { Sdk } from '../../shell/sdk.ts';
import { type AssetEntry, AssetLoader } from './assets.ts';
import { StudioAudio } from './audio.ts';
import { pauseWhileAway } from './away.ts';
import type { ButtonDescriptor } from './buttons.ts';
import type { KitConfig } from './config.ts';
import { audioTypeOf, type Device, deviceOf } from './device.ts';
import { FittedCanvas } from './fitted-canvas.ts';
import type { HitArea, HitCallback, HitData, RectPlace } from './hit-area.ts';
import { provideHostObjects } from './host-objects.ts';
import { MuteBut } from './mute-but.ts';
import { publishStudio } from './page-names.ts';
import { Panel, type PanelStage } from './panel.ts';
import { Presence } from './presence.ts';
import type { Buttons, OverlayPlan, ScreenPlan } from './screen-plan.ts';
import { Surround } from './surround.ts';
import { UserInput } from './user-input.ts';
import type { World } from './world.ts';

/** The files that a game loads, and the function that opens its first screen. */
interface LoadPlan {
  assets: readonly AssetEntry[];
  /**
   * Groups of files that the first screen doesn't need, the most urgent group first. Every other screen lists the
   * pictures that it needs (`needs` in `ScreenPlan`).
   */
  later?: readonly (readonly AssetEntry[])[];
  /** Number of these groups that are loaded before the sound effects. The default is 1. */
  beforeEffects?: number;
  /** Another task that must end before the first screen opens. */
  between?: () => Promise<unknown>;
  first: () => void;
}

/** Scale of an invisible button. */
const HIDDEN = 0.0001;

/** A running game: one canvas, one game loop, one screen at a time. */
export class Studio implements PanelStage {
  readonly canvas: HTMLCanvasElement;
  readonly ctx: CanvasRenderingContext2D;
  readonly device: Device;
  readonly sdk: Sdk;
  readonly store: TextStore;
  readonly audio: StudioAudio;
  readonly userInput: UserInput;
  /** Knows whether the game is paused or silent. Menus continue as long as the browser draws frames. */
  readonly running: RunningGame;
  readonly presence: Presence;
  readonly fitted: FittedCanvas;
  /** Tweens and timers of screens and panels. */
  readonly tweens = new Tweens();
  gameState = 'loading';
  /** Length of the current frame in seconds. */
  delta = 0;
  /** When the last frame was shown, in milliseconds since 1970. */
  previousTime = Date.now();
  readonly aLangs = ['EN'];
  curLang = '';
  panel: Panel | null = null;
  preAssetLib!: AssetLoader;
  assetLib!: AssetLoader;
  /** Called with the change of the canvas size, so that the game can adapt to it. */
  onResize: (widthChange: number, heightChange: number) => void = () => undefined;
  /**
   * Called when the page is visible again, or when another window has stored something. The player may have made
   * progress there.
   */
  onReturn: () => void = () => undefined;
  /** Called for every movement of the pointer, whether a button is held or not. */
  onPointer: (x: number, y: number) => void = () => undefined;
  /** Called for every hit area and key of the game. */
  butEventHandler: HitCallback = () => undefined;
  /** The race was paused automatically, because the player left the page. */
  forcePause = false;
  /** Ends an automatic pause. */
  comeBack: () => void = () => undefined;
  /** The mute button on top of everything is invisible for now. It can still be pressed. */
  hidesMute = false;
  /** The screen that `frame` draws. It isn't drawn while a script of the page has set `gameState` to another screen. */
  private screen = '';
  private playTweens = new Tweens();
  private readonly muteBut: MuteBut;
  private readonly surround: Surround | null;
  private endOverlay: (() => void) | null = null;
  private frame: () => void = () => undefined;
  /** Pictures without which the screen can't be drawn. */
  private needs: readonly string[] = [];
  /** A needed picture was still missing in the last frame. */
  private wasWaiting = false;
  private readonly waitingSign = new WaitingSign();
  /** Functions that create the panels of all screens that have been open. */
  private readonly panels = new Map<string, (aButs: ButtonDescriptor[]) => Panel>();

  constructor(
    readonly config: KitConfig,
    readonly world: World,
  ) {
    const { canvas, page, agent } = world;
    this.canvas = canvas;
    this.ctx = canvas.getContext('2d', { alpha: false })!;
    this.device = deviceOf(agent);
    provideHostObjects(page);
    const clock = new FrameClock((seconds) => this.step(seconds), { frames: world.frames });
    this.running = new RunningGame({ clock, goesOn: { host: ['frames'], hidden: ['frames'] } });
    this.sdk = new Sdk(page, () => this.presence.isCovered);
    this.store = firstWorking(this.sdk.store);
    this.userInput = new UserInput(canvas, this.running, {
      toCanvas: (x, y) => this.fitted.toCanvas(x, y),
      pressed: () => this.presence.pressed(),
      firstRelease: () => this.audio.playFirstTouch(),
      moved: (x, y) => this.onPointer(x, y),
      // While a screen waits for its pictures, it ignores presses, because the previous screen is still visible.
      shows: (button) => !this.isWaiting && (!button || (this.panel?.shows(button) ?? true)),
      dropsDoubles: (area) => this.device.isBugBrowser && !this.plays(area),
      plays: (area) => this.plays(area),
      singleAreas: config.singleAreas === true,
    });
    this.audio = new StudioAudio(audioTypeOf(agent, world.hasAudioContext), config.audio, {
      sounds: world.sounds(this.running.silence),
      store: this.store,
      tweens: this.tweens,
      isPlaying: () => this.isPlay,
      report: (volume) => void this.sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: volume, sfxVolume: volume }),
    });
    this.muteBut = new MuteBut(config.mute, this);
    this.surround = config.glows ? new Surround(canvas) : null;
    this.presence = new Presence(this.running.causes, page, () => {
      this.userInput.checkKeyFocus();
      this.onReturn();
    });
    // If two windows are side by side, both stay visible. Then only this event reports progress in the other window.
    window.addEventListener('storage', () => this.presence.hasFocus && this.onReturn());
    if (config.away) this.comeBack = pauseWhileAway(this, config.away);
    this.running.causes.watch(() => this.askToTurn());
    this.fitted = new FittedCanvas(canvas, config.canvas, (...change) => {
      // A new size resets the context.
      this.ctx.imageSmoothingQuality = 'high';
      this.onResize(...change);
      this.askToTurn();
    });
    publishStudio(this, page);
  }

  /** Loads the pictures of the loading screen, then the game's own, and opens its first screen. */
  load(plan: LoadPlan): void {
    // Some hosts start a game twice.
    if (this.curLang) return;
    this.curLang = this.aLangs[0]!;
    this.running.start();
    this.preAssetLib = new AssetLoader(this.config.loading.pictures, this.world.fetching);
    this.preAssetLib.onReady(() => {
      const { report } = this.config.loading;
      if (report) void this.sdk.trackScreen(report);
      this.loadAssets = () => this.loadGame(plan);
      this.loadAssets();
    });
  }

  /** Loads the game's own pictures. It works as soon as the loading screen is ready, and can be called again. */
  loadAssets: () => void = () => undefined;

  private loadGame(plan: LoadPlan): void {
    const { assets, later = [], beforeEffects = 1, between = async () => undefined, first } = plan;
    const file = 'images/BrandingPlaceholderButton.png';
    const moreGamesBut = { id: 'moreGamesBut', file, better: this.sdk.moreGamesImage() };
    this.assetLib = new AssetLoader([...assets, moreGamesBut], this.world.fetching, later.flat());
    const rest = Promise.all([loadInTurn([this.audio.files.first]), between()]);
    const began = Date.now();
    this.assetLib.onReady(async () => {
      const took = Date.now() - began;
      await rest;
      await waitOnQuickLine(took, this.loadBehind(later, beforeEffects));
      if (this.config.turnMe) this.running.wantsHeld('landscape');
      first();
    });
    this.gameState = this.screen = this.config.loading.state;
    this.frame = () => this.drawLoading();
  }

  /**
   * Loads all other files: first the pictures of the next screens, then the sound effects, the remaining pictures, and
   * the music. The returned promise doesn't wait for the music.
   */
  private loadBehind(later: readonly (readonly AssetEntry[])[], beforeEffects: number): Promise<void> {
    const groups = later.map((group) =>
      group.map(
        ({ id }) =>
          () =>
            this.assetLib.want(id),
      ),
    );
    const { effects, music } = this.audio.files;
    const others = loadInTurn([...groups.slice(0, beforeEffects), effects, ...groups.slice(beforeEffects)]);
    void others.then(() => loadInTurn([music]));
    return others;
  }

  private drawLoading(): void {
    const { assetsLoaded, totalAssets } = this.assetLib;
    this.config.loading.draw(this.ctx, this.preAssetLib, assetsLoaded / totalAssets, this.delta);
  }

  /** The screen still waits for its pictures, or hasn't been drawn since they were loaded. */
  get isWaiting(): boolean {
    return this.wasWaiting || this.lacksPictures;
  }

  private get lacksPictures(): boolean {
    return this.needs.some((id) => !this.assetLib.has(id));
  }

  /** Closes the current screen with all its areas and keys, and opens another one. */
  openScreen(plan: ScreenPlan): void {
    const { state, buttons = [], later = [], rects = [], keys = [], moves = true, hasMuteButton = true } = plan;
    this.closeOverlay();
    this.userInput.clear();
    // If a screen opens again without sliding, for example for the next page of a map, quick taps on it still count.
    if (state !== this.screen || plan.slide !== false) screenOpened();
    this.gameState = this.screen = state;
    this.needs = plan.needs ?? [];
    for (const id of this.needs) void this.assetLib.want(id);
    if (plan.report) void this.sdk.trackScreen(plan.report, plan.title);
    for (const button of later) button.scale = HIDDEN;
    const aButs = [...later, ...this.addButtons(typeof buttons === 'function' ? buttons() : buttons)];
    this.muteBut.isThere = false;
    if (hasMuteButton) this.addMuteBut(aButs);
    for (const rect of rects) this.addRect(...rect);
    for (const key of keys) this.addKey(...key);
    const { panel = (buttons: ButtonDescriptor[]) => new Panel(this, state, buttons, plan.art) } = plan;
    this.panels.set(state, panel);
    this.panel = panel(aButs);
    if (plan.slide !== false) this.panel.startTween1(plan.slide);
    const menu = () => {
      plan.under?.();
      if (moves) this.panel?.update();
      this.panel?.render();
      plan.over?.();
    };
    const { frame = menu } = plan;
    this.frame = () => {
      frame();
      this.muteBut.render(this.ctx);
    };
  }

  /**
   * Creates the panel of a screen with other buttons. If the screen hasn't been open yet, the panel draws only buttons.
   */
  panelOf(state: string, aButs: ButtonDescriptor[]): Panel {
    return this.panels.get(state)?.(aButs) ?? new Panel(this, state, aButs);
  }

  /**
   * Opens a pause: buttons over a still picture of the screen. The screen is silent and ignores presses until
   * `closeOverlay`.
   */
  openOverlay({ report, buttons = [], rects = [], art }: OverlayPlan): void {
    this.closeOverlay();
    const { panel, frame, ctx } = this;
    const { width, height } = this.canvas;
    const still = Object.assign(document.createElement('canvas'), { width, height });
    still.getContext('2d')!.drawImage(this.canvas, 0, 0);
    const bringBack = this.userInput.setAside();
    if (report) void this.sdk.trackScreen(report);
    screenOpened();
    const over = new Panel(this, 'pause', this.addButtons(buttons), art);
    for (const rect of rects) this.addRect(...rect);
    this.panel = over;
    this.frame = () => {
      ctx.drawImage(still, 0, 0, ctx.canvas.width, ctx.canvas.height);
      over.render();
    };
    this.audio.hush(true);
    this.endOverlay = () => {
      this.userInput.clear();
      screenOpened();
      bringBack();
      this.panel = panel;
      this.frame = frame;
      this.audio.hush(false);
    };
  }

  closeOverlay(): void {
    this.endOverlay?.();
    this.endOverlay = null;
  }

  /** Whether an overlay covers the screen. */
  get manualPause(): boolean {
    return this.endOverlay !== null;
  }

  /**
   * Returns the tweens and timers for a new race or match. They run only while it is played, and end when the next one
   * begins.
   */
  beginPlay(): Tweens {
    this.playTweens.clear();
    this.playTweens = new Tweens();
    return this.playTweens;
  }

  /** Always calls the current handler, because a script of the page can replace it at any time. */
  private readonly handle: HitCallback = (id, oData) => this.butEventHandler(id, oData);

  private addButtons(buttons: Buttons): ButtonDescriptor[] {
    return buttons.map(([area, button]) => this.addButton(area, button));
  }

  addButton(area: string, button: ButtonDescriptor): ButtonDescriptor {
    this.userInput.addHitArea(area, this.handle, null, 'image', button);
    return button;
  }

  /** Shows a button from the screen's `later` list. It grows to its size, and can be pressed. */
  revealButton(area: string, button: ButtonDescriptor, scale = 1): void {
    screenOpened();
    // Begin at this size, so that the button can be pressed at once.
    button.scale = 0.6 * scale;
    this.addButton(area, button);
    this.tweens.to(button, { scale }, 0.25, { ease: back.out });
  }

  addRect(area: string, place: RectPlace, oData: HitData): void {
    this.userInput.addHitArea(area, this.handle, oData, 'rect', place);
  }

  addKey(id: string, keyCode: number): void {
    this.userInput.addKey(id, this.handle, null, keyCode);
  }

  /**
   * Adds the mute button if the device has sound. If `storesMute` is 'always', the button exists without sound, too.
   */
  addMuteBut(aButs: ButtonDescriptor[]): void {
    if (this.audio.audioType === 1 || this.config.audio.storesMute === 'always') this.muteBut.add(aButs);
  }

  /**
   * Turns the sound off or on. With `quiet`, the host isn't told, and the setting is stored only if `storesMute` is
   * 'always'.
   */
  toggleMute(quiet?: boolean): void {
    this.audio.toggleMute(quiet);
    this.muteBut.show();
  }

  /** Whether the game is paused because the phone is held upright. */
  get rotatePause(): boolean {
    return this.running.causes.has('turned');
  }

  set rotatePause(isOn) {
    this.running.causes.set('turned', isOn);
  }

  get pressedButton(): ButtonDescriptor | null {
    return this.userInput.pressedButton;
  }

  /** Seconds since the last frame or the last call. After a long gap, the result is 0. */
  getDelta(): number {
    const now = Date.now();
    const seconds = (now - this.previousTime) / 1000;
    this.previousTime = now;
    return seconds > 0.5 ? 0 : seconds;
  }

  private get isPlay(): boolean {
    return this.config.playStates.includes(this.gameState);
  }

  /** Whether the player controls the race or match with this area. Such an area isn't a button. */
  private plays({ id, button }: HitArea): boolean {
    return this.isPlay && !button && id !== 'pause';
  }

  private step(seconds: number): void {
    this.previousTime = Date.now();
    this.wasWaiting = this.lacksPictures;
    this.delta = this.isPlay && this.presence.isAway ? 0 : seconds;
    this.tweens.advance(this.delta);
    if (this.isPlay && !this.manualPause && !this.isWaiting) this.playTweens.advance(this.delta);
    if (this.gameState !== this.screen) return;
    // While the screen waits for its pictures, the previous screen stays visible.
    this.waitingSign.show(this.isWaiting);
    if (!this.isWaiting) this.frame();
    // Show the blurred copy only at the sides. On an upright phone it would be above and below the canvas, and the
    // player would see the game's buttons twice.
    if (this.fitted.canvasX > 1) this.surround?.update();
    else this.surround?.clear();
  }

  /**
   * Draws the picture that asks the player to turn the phone. Frames stop while the phone is held upright, so the
   * picture is drawn only once.
   */
  private askToTurn(): void {
    const { turnMe } = this.config;
    if (!this.rotatePause || !turnMe) return;
    const { width, height } = this.canvas;
    this.ctx.drawImage(this.assetLib.getImg(turnMe), 0, 0, width, height);
    this.surround?.clear();
  }
}
