import { FrameClock } from '../../platform/clock.ts';
import type { Ease } from '../../platform/ease.ts';
import { Reasons, watchHiddenPage } from '../../platform/reasons.ts';
import { firstWorking, type TextStore } from '../../platform/storage.ts';
import { Tweens } from '../../platform/tweens.ts';
import { onWindowSize, windowSize } from '../../platform/window-size.ts';
import { hearHost } from '../../shell/host-pause.ts';
import { Sdk } from '../../shell/sdk.ts';
import type { ScreenName } from '../../shell/sdk-names.ts';
import { type AssetEntry, AssetLoader } from './assets.ts';
import { StudioAudio } from './audio.ts';
import type { ButtonDescriptor } from './buttons.ts';
import { canvasSizeFor } from './canvasSize.ts';
import type { KitConfig } from './config.ts';
import { audioTypeOf, type Device, deviceOf } from './device.ts';
import type { HitCallback, HitData, RectPlace } from './hitArea.ts';
import { provideHostObjects } from './hostObjects.ts';
import { LoadingScreen } from './loadingScreen.ts';
import { publishStudio } from './pageNames.ts';
import type { Panel, PanelStage } from './panel.ts';
import { UserInput } from './userInput.ts';
import type { World } from './world.ts';

/** A screen as its init function describes it. */
export interface ScreenPlan {
  /** Id of the screen in `gameState`. */
  state: string;
  /** Name under which the host hears of it. */
  report?: ScreenName;
  /** Areas by name, in drawing order; where buttons and rectangles overlap, buttons get the press. */
  buttons: readonly (readonly [area: string, button: ButtonDescriptor])[];
  rects?: readonly (readonly [area: string, place: RectPlace, oData: HitData])[];
  hasMuteButton: boolean;
  panel: (aButs: ButtonDescriptor[]) => Panel;
  /** One frame of the screen. */
  frame: () => void;
}

/** A running game of the studio: one canvas, one loop, one screen at a time. */
export class Studio implements PanelStage {
  readonly canvas: HTMLCanvasElement;
  readonly ctx: CanvasRenderingContext2D;
  readonly device: Device;
  readonly sdk: Sdk;
  readonly store: TextStore;
  readonly audio: StudioAudio;
  readonly userInput: UserInput;
  readonly tweens = new Tweens();
  readonly slideEase: Ease;
  gameState = 'loading';
  /** Seconds of the current frame. */
  delta = 0;
  /** When the last frame was shown, in milliseconds since 1970. */
  previousTime = Date.now();
  canvasScale = 1;
  readonly aLangs = ['EN'];
  curLang = '';
  panel: Panel | null = null;
  preAssetLib!: AssetLoader;
  assetLib!: AssetLoader;
  /** The game's own answer to a new canvas size, given the change. */
  onResize: (widthChange: number, heightChange: number) => void = () => undefined;
  /** Hears every movement of the pointer, with a button held or not. */
  onPointer: (x: number, y: number) => void = () => undefined;
  /** Receives every hit area and key of the game. */
  butEventHandler: HitCallback = () => undefined;
  /** Whether the page is seen. Under the host's pause it keeps its value. */
  hasFocus = true;
  /** Why the game is silent: the host's pause, a hidden page. */
  private readonly still = new Reasons();
  /** Something of the host's lies over the game, an advert for one: menus go on, but no play time passes. */
  private isCovered = false;
  private readonly clock: FrameClock;
  private frame: () => void = () => undefined;

  constructor(
    readonly config: KitConfig,
    readonly world: World,
  ) {
    const { canvas, page, agent, sounds } = world;
    this.canvas = canvas;
    this.ctx = canvas.getContext('2d', { alpha: false })!;
    this.slideEase = config.slideEase;
    this.device = deviceOf(agent);
    provideHostObjects(page);
    this.sdk = new Sdk(page, () => this.isCovered);
    this.store = firstWorking(this.sdk.store);
    this.userInput = new UserInput(canvas, {
      toCanvas: (x, y) => ({ x: x * this.canvasScale, y: y * this.canvasScale }),
      // A press proves that the game is seen, whatever browser and host have said of it.
      pressed: () => {
        this.visibleResume();
        this.isCovered = false;
      },
      firstRelease: () => this.audio.playFirstTouch(),
      moved: (x, y) => this.onPointer(x, y),
      dropsDoubles: (area) => this.device.isBugBrowser && (this.gameState !== 'game' || area === 'pause'),
    });
    this.audio = new StudioAudio(audioTypeOf(agent, world.hasAudioContext), config.audio, {
      sounds,
      store: this.store,
      tweens: this.tweens,
      isPlaying: () => this.gameState === 'game',
      report: (volume) => void this.sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: volume, sfxVolume: volume }),
    });
    this.clock = new FrameClock((seconds) => this.step(seconds), { frames: world.frames });
    this.watchPage();
    this.watchSize();
    publishStudio(this, page);
  }

  /** Loads the pictures of the loading screen, then has the game load its own. */
  load(loadAssets: () => void): void {
    // Hosts have been seen to start a game twice.
    if (this.curLang) return;
    this.curLang = this.aLangs[0]!;
    this.clock.start();
    this.preAssetLib = this.loader([
      { id: 'loader', file: 'images/loader.png' },
      { id: 'loadSpinner', file: 'images/loadSpinner.png' },
    ]);
    this.preAssetLib.onReady(loadAssets);
  }

  /** Loads the game's assets behind the loading screen, the host's button among them. */
  loadAssets(list: readonly AssetEntry[], ready: () => void): void {
    const otherwise = 'images/BrandingPlaceholderButton.png';
    const moreGamesBut = { id: 'moreGamesBut', file: this.sdk.moreGamesImage() || otherwise, otherwise };
    this.assetLib = this.loader([...list, moreGamesBut]);
    this.assetLib.onReady(() => {
      ready();
      this.audio.load();
    });
    const screen = new LoadingScreen(this.preAssetLib, this.assetLib, this.config.loading);
    this.gameState = this.config.loadingState;
    this.frame = () => screen.render(this.ctx, this.delta);
  }

  /** Leaves the current screen with all its areas and keys, and opens another one. */
  openScreen(plan: ScreenPlan): void {
    this.userInput.clear();
    this.gameState = plan.state;
    if (plan.report) void this.sdk.trackScreen(plan.report);
    const aButs = plan.buttons.map(([area, button]) => this.addButton(area, button));
    if (plan.hasMuteButton) this.addMuteBut(aButs);
    for (const [area, place, oData] of plan.rects ?? []) this.addRect(area, place, oData);
    this.panel = plan.panel(aButs);
    this.panel.startTween1();
    this.frame = plan.frame;
  }

  addButton(area: string, button: ButtonDescriptor): ButtonDescriptor {
    this.userInput.addHitArea(area, this.butEventHandler, null, 'image', button);
    return button;
  }

  addRect(area: string, place: RectPlace, oData: HitData): void {
    this.userInput.addHitArea(area, this.butEventHandler, oData, 'rect', place);
  }

  /** Adds the mute button, where the device has sound at all. */
  addMuteBut(aButs: ButtonDescriptor[]): void {
    if (this.audio.audioType === 0) return;
    const { sheet, on, off, aPos } = this.config.mute;
    const id = this.audio.muted ? off : on;
    aButs.push(
      this.addButton('mute', { oImgData: this.assetLib.getData(sheet), id, align: [1, 0], aPos, noMove: true }),
    );
  }

  /** What a press of the mute button does. */
  toggleMute(): void {
    const { on, off } = this.config.mute;
    this.audio.toggleMute();
    if (this.audio.muted) this.panel?.switchBut(on, off);
    else this.panel?.switchBut(off, on);
  }

  /** The page says that it can't be seen: silence, and no play time. Frames that come all the same are drawn. */
  visiblePause(): void {
    this.still.add('hidden');
  }

  visibleResume(): void {
    this.still.remove('hidden');
  }

  /** The host has asked for a pause, and not yet for the end of it. */
  get qorvelaPauseActive(): boolean {
    return this.still.has('host');
  }

  get pressedButton(): ButtonDescriptor | null {
    return this.userInput.pressedButton;
  }

  resizeCanvas(): void {
    const { canvas } = this;
    const view = windowSize();
    if (view.width < 1 || view.height < 1) return;
    // Fixed, so that it fills the window also on a page that has kept its margins.
    const corner = { position: 'fixed', left: '0', top: '0' };
    Object.assign(canvas.style, { ...corner, width: `${view.width}px`, height: `${view.height}px` });
    const { width, height, canvasScale } = canvasSizeFor(view.width, view.height);
    this.canvasScale = canvasScale;
    window.scrollTo(0, 0);
    if (canvas.width === width && canvas.height === height) return;
    const change = [width - canvas.width, height - canvas.height] as const;
    canvas.width = width;
    canvas.height = height;
    // A new size resets the context.
    this.ctx.imageSmoothingQuality = 'high';
    this.onResize(...change);
  }

  private step(seconds: number): void {
    const isUnseen = this.isCovered || this.still.has('hidden');
    this.delta = isUnseen && this.gameState === 'game' ? 0 : seconds;
    this.previousTime = Date.now();
    this.tweens.advance(this.delta);
    this.frame();
  }

  private loader(list: readonly AssetEntry[]): AssetLoader {
    return new AssetLoader(list, this.world.fetching);
  }

  private watchPage(): void {
    const { still } = this;
    still.watch((any) => {
      this.world.sounds.silence.set('still', any);
      if (this.qorvelaPauseActive) return;
      this.hasFocus = !still.has('hidden');
      if (this.hasFocus) this.userInput.checkKeyFocus();
    });
    const covered = (isCovered: boolean) => () => {
      this.isCovered = isCovered;
    };
    hearHost(still, { paused: covered(true), resumed: covered(false) }, this.world.page);
    watchHiddenPage(still);
    window.addEventListener('pagehide', () => this.visiblePause());
    window.addEventListener('pageshow', () => document.hidden || this.visibleResume());
  }

  /** Phones tell their new size late after a turn, some only after a while. */
  private watchSize(): void {
    const resize = () => this.resizeCanvas();
    const later = (milliseconds: number) => () => void setTimeout(resize, milliseconds);
    resize();
    onWindowSize(later(1));
    window.addEventListener('load', later(0));
    for (const wait of [500, 2000]) window.addEventListener('orientationchange', later(wait));
  }
}
