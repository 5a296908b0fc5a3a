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

/** What a game loads and then opens. */
interface LoadPlan {
  assets: readonly AssetEntry[];
  /** What the first screen can do without, in groups, the most urgent first. Screens name what they need of it. */
  later?: readonly (readonly AssetEntry[])[];
  /** How many of these groups come before the sound effects; one, if nothing is told. */
  beforeEffects?: number;
  /** What else must be over before the first screen opens. */
  between?: () => Promise<unknown>;
  first: () => void;
}

/** Scale of a button that can't be seen. */
const HIDDEN = 0.0001;

/** A running game of the studio: one canvas, one loop, one screen at a time. */
export class Studio implements PanelStage {
  readonly canvas: HTMLCanvasElement;
  readonly ctx: CanvasRenderingContext2D;
  readonly device: Device;
  readonly sdk: Sdk;
  readonly store: TextStore;
  readonly audio: StudioAudio;
  readonly userInput: UserInput;
  /** Why the game stands still or is silent. Its menus go on for as long as the browser shows them. */
  readonly running: RunningGame;
  readonly presence: Presence;
  readonly fitted: FittedCanvas;
  /** Tweens and timers of screens and panels. */
  readonly tweens = new Tweens();
  gameState = 'loading';
  /** Seconds of the current frame. */
  delta = 0;
  /** When the last frame was shown, in milliseconds since 1970. */
  previousTime = Date.now();
  readonly aLangs = ['EN'];
  curLang = '';
  panel: Panel | null = null;
  preAssetLib!: AssetLoader;
  assetLib!: AssetLoader;
  /** The game's own answer to a new canvas size, given the change. */
  onResize: (widthChange: number, heightChange: number) => void = () => undefined;
  /** The page is seen again, or another window has stored something: the player may have gone on there. */
  onReturn: () => void = () => undefined;
  /** Hears every movement of the pointer, with a button held or not. */
  onPointer: (x: number, y: number) => void = () => undefined;
  /** Receives every hit area and key of the game. */
  butEventHandler: HitCallback = () => undefined;
  /** The page was left during a race, and the race's pause has opened by itself. */
  forcePause = false;
  /** Ends that pause. */
  comeBack: () => void = () => undefined;
  /** The mute button that stays on top of everything is hidden for now. It can still be pressed. */
  hidesMute = false;
  /** The screen that `frame` draws. It stands still while the page says that another one shows. */
  private screen = '';
  private playTweens = new Tweens();
  private readonly muteBut: MuteBut;
  private readonly surround: Surround | null;
  private endOverlay: (() => void) | null = null;
  private frame: () => void = () => undefined;
  /** Pictures without which the screen can't be drawn. */
  private needs: readonly string[] = [];
  /** One was still missing in the last frame. */
  private wasWaiting = false;
  private readonly waitingSign = new WaitingSign();
  /** How to make the panel of each screen that has shown. */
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
      // A screen that still waits for its pictures hears nothing: the last one is in sight.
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
    // Of two windows side by side neither is ever left.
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
    // Hosts have been seen to start a game twice.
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

  /** Loads the game's own pictures, anew too, as soon as the loading screen can be shown. */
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

  /** What a player comes to next, then what he hears there, all others, and the music, which nobody waits for. */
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

  /** The screen has opened before all that it shows has been loaded; over as soon as it is drawn. */
  get isWaiting(): boolean {
    return this.wasWaiting || this.lacksPictures;
  }

  private get lacksPictures(): boolean {
    return this.needs.some((id) => !this.assetLib.has(id));
  }

  /** Leaves the current screen with all its areas and keys, and opens another one. */
  openScreen(plan: ScreenPlan): void {
    const { state, buttons = [], later = [], rects = [], keys = [], moves = true, hasMuteButton = true } = plan;
    this.closeOverlay();
    this.userInput.clear();
    // Another page of the same map, which comes without a move, may be turned fast.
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

  /** A screen's panel with other buttons. One whose screen hasn't shown yet draws nothing else. */
  panelOf(state: string, aButs: ButtonDescriptor[]): Panel {
    return this.panels.get(state)?.(aButs) ?? new Panel(this, state, aButs);
  }

  /** Lays buttons over the screen, which stands still and silent as it is now, and hears nothing until `closeOverlay`. */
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

  /** An overlay lies over the screen. */
  get manualPause(): boolean {
    return this.endOverlay !== null;
  }

  /** Tweens and timers of one race or match: they run only while it is played, and end when the next one begins. */
  beginPlay(): Tweens {
    this.playTweens.clear();
    this.playTweens = new Tweens();
    return this.playTweens;
  }

  /** The page may give the game another handler at any time. */
  private readonly handle: HitCallback = (id, oData) => this.butEventHandler(id, oData);

  private addButtons(buttons: Buttons): ButtonDescriptor[] {
    return buttons.map(([area, button]) => this.addButton(area, button));
  }

  addButton(area: string, button: ButtonDescriptor): ButtonDescriptor {
    this.userInput.addHitArea(area, this.handle, null, 'image', button);
    return button;
  }

  /** Lets a button that was to come `later` grow to its size, and be pressed. */
  revealButton(area: string, button: ButtonDescriptor, scale = 1): void {
    screenOpened();
    // Large enough at once to be pressed.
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

  /** Adds the mute button, where the device has sound at all. A setting that is always kept can be changed without it. */
  addMuteBut(aButs: ButtonDescriptor[]): void {
    if (this.audio.audioType === 1 || this.config.audio.storesMute === 'always') this.muteBut.add(aButs);
  }

  /** What a press of the mute button does; `quiet`: nobody is told, and nothing is stored. */
  toggleMute(quiet?: boolean): void {
    this.audio.toggleMute(quiet);
    this.muteBut.show();
  }

  /** The phone is held upright, and shows a picture that says so instead of the game. */
  get rotatePause(): boolean {
    return this.running.causes.has('turned');
  }

  set rotatePause(isOn) {
    this.running.causes.set('turned', isOn);
  }

  get pressedButton(): ButtonDescriptor | null {
    return this.userInput.pressedButton;
  }

  /** Seconds since the last frame or call; 0 after a long gap. */
  getDelta(): number {
    const now = Date.now();
    const seconds = (now - this.previousTime) / 1000;
    this.previousTime = now;
    return seconds > 0.5 ? 0 : seconds;
  }

  private get isPlay(): boolean {
    return this.config.playStates.includes(this.gameState);
  }

  /** The game itself is played by this area: it is no button. */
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
    // The last screen stays in sight.
    this.waitingSign.show(this.isWaiting);
    if (!this.isWaiting) this.frame();
    // Above and below an upright phone's picture its buttons would show once more.
    if (this.fitted.canvasX > 1) this.surround?.update();
    else this.surround?.clear();
  }

  /** Drawn once: frames stand still while the phone is held upright. */
  private askToTurn(): void {
    const { turnMe } = this.config;
    if (!this.rotatePause || !turnMe) return;
    const { width, height } = this.canvas;
    this.ctx.drawImage(this.assetLib.getImg(turnMe), 0, 0, width, height);
    this.surround?.clear();
  }
}
