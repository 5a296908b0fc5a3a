import { Container, type Texture } from 'pixi.js';
import { isHandheld, isIOS } from '../../platform/device.ts';
import { Display } from '../../platform/display.ts';
import type { Keys } from '../../platform/keys.ts';
import { LaterFiles } from '../../platform/later-files.ts';
import { type Load, loadInTurn } from '../../platform/loading.ts';
import type { Pointers } from '../../platform/pointers.ts';
import { RunningGame } from '../../platform/running-game.ts';
import { WebSounds } from '../../platform/sound.ts';
import type { SoundTable } from '../../platform/sound-files.ts';
import { CPreloader } from './CPreloader.ts';
import { CSpriteLibrary, type SpriteEntry } from './CSpriteLibrary.ts';
import { isWindowsPhone } from './device.ts';
import { type GameScreen, globals, type Screen, useSettings } from './globals.ts';
import { StageKeys } from './input/StageKeys.ts';
import { StagePointers } from './input/StagePointers.ts';
import { emptyStage } from './Layer.ts';
import { CTweenController } from './motion/CTweenController.ts';
import { type FullscreenRule, watchFullscreen } from './page/fullscreen.ts';
import { watchOrientation } from './page/orientation.ts';
import { PageEvents } from './page/PageEvents.ts';
import { ScreenOpener } from './ScreenOpener.ts';
import {
  type CommonTuning,
  type KitSettings,
  STATE_GAME,
  STATE_LEVEL_SELECTION,
  STATE_LOADING,
  STATE_MENU,
} from './settings.ts';
import { applyView, fitCanvas } from './sizing.ts';
import { beginMusic, isSoundEnabled, openSounds } from './sound.ts';
import { openStorage } from './storage.ts';
import { Ticker } from './Ticker.ts';

/** Colour behind all pictures. The pictures around a screen fade into it (`art/world/places/around.ts`). */
const EVENING = 0x0c1034;

/** How a game configures its main object. */
interface MainOptions<Tuning extends CommonTuning = CommonTuning> {
  settings: KitSettings;
  /** Pictures of the first screen, which waits for them. */
  images: readonly SpriteEntry[];
  /** All other pictures, in groups, in the order in which a player needs them. */
  later?: Readonly<Record<string, readonly SpriteEntry[]>>;
  /** Groups of `later` that each screen waits for. */
  needs?: Partial<Record<'game' | 'selectPlayers' | 'levelMenu', readonly string[]>>;
  /** Table of all sounds, from `tables/sounds.json`. Sounds are played by their names in it. */
  sounds: SoundTable;
  soundtrackVolume: number;
  /** On iOS the music doesn't start by itself: the game calls `beginMusic`. */
  musicWaits?: boolean;
  /** Font families with files in `fonts/` beside the page. Default: the primary font of the settings. */
  fonts?: readonly string[];
  /** Every key that the game stores. */
  storedKeys: readonly string[];
  screens: {
    menu(): Screen;
    game?(record: Tuning, level?: number): GameScreen;
    selectPlayers?(): Screen;
    levelMenu?(): Screen;
  };
  /** Copies the game's own values from the tuning record, before anything starts. */
  readRecord?(record: Tuning): void;
  /** The menu is animated, so it gets ticks and frames, too. */
  updatesMenu?: boolean;
  /** Default 'allowed'. */
  fullscreenRule?: FullscreenRule;
  /** Background colour of the loading screen. */
  loadingColour?: string;
  /** Fill of visible edges. Default: white. */
  edgeFill?: { color: string; alpha: number };
  /** Sound of all buttons. */
  pressSound?: { name: string; volume: number };
}

/** Converts numeric texts in the tuning record to numbers, because pages often write numbers as texts. */
function withNumbers<T>(value: T): T {
  if (typeof value === 'string') return (value.trim() && Number.isFinite(Number(value)) ? Number(value) : value) as T;
  if (Array.isArray(value)) return value.map(withNumbers) as T;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, withNumbers(part)])) as T;
}

/** A game's main object. It loads files, switches screens, runs the ticks, pauses the game and sends events. */
export class CMain<Tuning extends CommonTuning = CommonTuning> extends PageEvents {
  readonly ticker: Ticker;
  readonly running: RunningGame;
  display: Display | undefined;
  private _iState = STATE_LOADING;
  private _oPreloader: CPreloader | undefined;
  private opener = new ScreenOpener(new LaterFiles({}));
  private _oMenu: Screen | undefined;
  private _oGame: GameScreen | undefined;
  private pointers: Pointers | undefined;
  private keys: Keys | undefined;

  constructor(
    private readonly _oData: Tuning,
    readonly options: MainOptions<Tuning>,
  ) {
    super();
    const { settings } = options;
    const isMuted = !globals.s_bAudioActive;
    globals.s_oMain = this as unknown as CMain;
    globals.s_bMobile = isHandheld();
    useSettings(settings);
    settings.ENABLE_CHECK_ORIENTATION = _oData.check_orientation as boolean;
    settings.ENABLE_FULLSCREEN = _oData.fullscreen as boolean;
    options.readRecord?.(withNumbers(_oData));
    globals.s_oCanvas = document.getElementById('canvas') as HTMLCanvasElement | null;
    globals.s_oStage = new Container();
    globals.s_oSpriteLibrary = new CSpriteLibrary((texture) => this.makeReady(texture));
    globals.s_oTweenController = new CTweenController();
    globals.s_iPrevTime = Date.now();
    this.ticker = new Ticker({
      rate: settings.FPS,
      tick: (milliseconds) => this._update(milliseconds),
      draw: (between) => this.draw(between),
    });
    this.running = new RunningGame({ clock: this.ticker });
    this.running.muted = isMuted;
    this.running.start();
    void this.initContainer();
  }

  /** Shows a new main menu. Before this and the other `goto` methods, the caller unloads the old screen. */
  gotoMenu(): void {
    this.opener.open([], () => {
      this._oMenu = this.options.screens.menu();
      this._iState = STATE_MENU;
    });
  }

  gotoGame(level?: number): void {
    const { screens, needs } = this.options;
    this.opener.open(needs?.game ?? [], () => {
      this._oGame = screens.game?.(withNumbers(this._oData), level);
      this._iState = STATE_GAME;
    });
  }

  gotoSelectPlayers(): void {
    const { screens, needs } = this.options;
    this.opener.open(needs?.selectPlayers ?? [], () => screens.selectPlayers?.());
  }

  gotoLevelMenu(): void {
    const { screens, needs } = this.options;
    this.opener.open(needs?.levelMenu ?? [], () => {
      screens.levelMenu?.();
      this._iState = STATE_LEVEL_SELECTION;
    });
  }

  /** Called by the host: until `startUpdate`, nothing moves, makes a sound or accepts presses. */
  stopUpdate(): void {
    this.showBlock(true);
    this.running.causes.add('host');
  }

  startUpdate(): void {
    this.showBlock(false);
    globals.s_iPrevTime = Date.now();
    this.running.causes.remove('host');
  }

  /**
   * Whether the host lets the game run. Scripts of the page can also set it. Unlike `stopUpdate`, this doesn't show the
   * page's layer that blocks all presses.
   */
  get _bUpdate(): boolean {
    return !this.running.causes.has('host');
  }
  set _bUpdate(runs: boolean) {
    this.running.causes.set('host', !runs);
  }

  /** Releases all touches and keys that are held, because something now covers the screen. */
  letGo(): void {
    this.pointers?.releaseAll();
    this.keys?.releaseAll();
  }

  /** Uploads a picture to the graphics card. Otherwise the first frame that shows the picture would be delayed. */
  makeReady(texture: Texture): void {
    this.display?.renderer.texture.initSource(texture.source);
  }

  /** Called by the preloader when its own pictures are loaded. */
  async preloaderReady(): Promise<void> {
    const { images, sounds, later = {}, needs = {} } = this.options;
    const library = globals.s_oSpriteLibrary!;
    const preloader = this._oPreloader!;
    const load = (entries: readonly SpriteEntry[], late: (entry: SpriteEntry) => void) =>
      entries.map((entry) => () => library.loadSprite(entry, () => late(entry)));
    const { first, effects, loops } = isSoundEnabled()
      ? openSounds(new WebSounds(this.running.silence), sounds)
      : { first: [], effects: [], loops: [] };
    await loadInTurn([[() => preloader.fonts, ...load(images, () => this.renewMenu()), ...first]], (part) =>
      preloader.refreshLoader(Math.floor(part * 100)),
    );
    // Load the files that screens wait for first, then the sound effects. Music files are large, so they come last.
    const groups = Object.entries(later).map(([name, entries]): [string, Load[]] => {
      // A screen without any of its sprite sheets can't be used, so it is built again when all of them have arrived. In
      // a group without sheets, the same applies to all its pictures. If only some sheets are late, their pictures
      // appear by themselves. Other late pictures only appear on the next screen.
      const sheets = entries.filter(({ places }) => places);
      const missed = new Set(sheets.length > 0 ? sheets : entries);
      const late = (entry: SpriteEntry) => missed.delete(entry) && missed.size === 0 && this.opener.renew(name);
      return [name, load(entries, late)];
    });
    const isNeeded = ([name]: [string, Load[]]) => Object.values(needs).flat().includes(name);
    const [needed, others] = [groups.filter(isNeeded), groups.filter((group) => !isNeeded(group))];
    const files = new LaterFiles(Object.fromEntries([...needed, ['effects', effects], ...others, ['music', loops]]));
    this.opener = new ScreenOpener(files);
    this._onPreloaderComplete();
    await files.start();
  }

  private async initContainer(): Promise<void> {
    if (isWindowsPhone()) this.options.settings.DISABLE_SOUND_MOBILE = true;
    openStorage(this.options.storedKeys);
    const { s_oCanvas: canvas, s_oStage: stage } = globals;
    const display = await Display.open({ canvas: canvas ?? undefined, fit: fitCanvas, background: EVENING });
    this.display = display;
    // The canvas fills the window, even if the page has margins or other content above it.
    document.body.style.margin = '0';
    Object.assign(display.canvas.style, { position: 'absolute', left: '0', top: '0' });
    display.stage.addChild(stage!);
    display.onResize(applyView);
    const stagePointers = new StagePointers(stage!, (cursor) => {
      display.canvas.style.cursor = cursor;
    });
    this.pointers = this.running.hearFingers(display.canvas, stagePointers, display.toGame);
    this.keys = this.running.hearKeys(new StageKeys());
    watchFullscreen();
    watchOrientation();

    this._oPreloader = new CPreloader();
  }

  private _onPreloaderComplete(): void {
    const { musicWaits, soundtrackVolume } = this.options;
    this._oPreloader?.unload();
    if (!musicWaits || !isIOS()) beginMusic(soundtrackVolume);
    this.gotoMenu();
  }

  /** Builds the menu again when one of its pictures arrives late. Otherwise its buttons could be missing. */
  private renewMenu(): void {
    const menu = this._oMenu;
    if (!menu || globals.s_oMenu !== menu) return;
    menu.unload?.();
    emptyStage();
    this.gotoMenu();
  }

  private _update(milliseconds: number): void {
    globals.s_iTimeElaps = milliseconds;
    globals.s_iPrevTime = Date.now();
    if (this._iState === STATE_GAME) this._oGame?.update();
    else if (this._iState === STATE_MENU && this.options.updatesMenu) this._oMenu?.update?.();
  }

  private draw(between: number): void {
    if (this._iState === STATE_GAME) this._oGame?.draw?.(between);
    else if (this._iState === STATE_MENU && this.options.updatesMenu) this._oMenu?.draw?.(between);
    this.display?.drawChanges();
  }

  private showBlock(shown: boolean): void {
    const block = document.getElementById('block_game');
    if (block) block.style.display = shown ? 'block' : 'none';
  }
}
