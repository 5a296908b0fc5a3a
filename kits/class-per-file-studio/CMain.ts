import { Container, type Texture } from 'pixi.js';
import { Display } from '../../platform/display.ts';
import { inTime } from '../../platform/patience.ts';
import { Pointers } from '../../platform/pointers.ts';
import { watchHiddenPage } from '../../platform/reasons.ts';
import { loadTexture } from '../../platform/sheet.ts';
import { WebSounds } from '../../platform/sound.ts';
import { CPreloader } from './CPreloader.ts';
import { CSpriteLibrary } from './CSpriteLibrary.ts';
import { isMobile, isWindowsPhone } from './device.ts';
import { type FullscreenRule, watchFullscreen } from './fullscreen.ts';
import { type GameScreen, globals, reasons, type Screen, useSettings } from './globals.ts';
import { watchOrientation } from './orientation.ts';
import { PageEvents } from './PageEvents.ts';
import { StagePointers } from './StagePointers.ts';
import {
  type CommonTuning,
  type KitSettings,
  STATE_GAME,
  STATE_LEVEL_SELECTION,
  STATE_LOADING,
  STATE_MENU,
} from './settings.ts';
import { applyView, fitCanvas } from './sizing.ts';
import { CSound, isSoundEnabled, playSound, type SoundEntry } from './sound.ts';
import { openStorage } from './storage.ts';
import { Ticker } from './Ticker.ts';

/** Seconds that a sound may take. */
const SOUND_PATIENCE = 15;

/** How a game configures its main object. */
interface MainOptions<Tuning extends CommonTuning = CommonTuning> {
  settings: KitSettings;
  images: readonly { key: string; path: string }[];
  sounds: readonly SoundEntry[];
  soundtrackVolume: number;
  /** Every key that the game stores. */
  storedKeys: readonly string[];
  screens: {
    menu(): Screen;
    game(record: Tuning, level?: number): GameScreen;
    selectPlayers?(): Screen;
    levelMenu?(): Screen;
  };
  /** Copies what the game wants of the tuning record beside the common keys, before anything starts. */
  readRecord?(record: Tuning): void;
  /** The menu moves and gets ticks too. */
  updatesMenu?: boolean;
  /** Default 'allowed'. */
  fullscreenRule?: FullscreenRule;
  /** Behind the loading screen. */
  loadingColour?: string;
  /** Of edges that are shown; white unless given. */
  edgeFill?: { color: string; alpha: number };
  /** What every button sounds like. */
  pressSound?: { name: string; volume: number };
}

/** A game's main object: loading, the switch between screens, the tick, stop and go, and the page's events. */
export class CMain<Tuning extends CommonTuning = CommonTuning> extends PageEvents {
  readonly ticker: Ticker;
  display: Display | undefined;
  private _bUpdate = true;
  private _iState = STATE_LOADING;
  private _iCurResource = 0;
  private RESOURCE_TO_LOAD = 0;
  private _oPreloader: CPreloader | undefined;
  private _oMenu: Screen | undefined;
  private _oGame: GameScreen | undefined;
  private pointers: Pointers | undefined;

  constructor(
    private readonly _oData: Tuning,
    readonly options: MainOptions<Tuning>,
  ) {
    super();
    const { settings } = options;
    globals.s_oMain = this as unknown as CMain;
    globals.s_bMobile = isMobile();
    useSettings(settings);
    settings.ENABLE_CHECK_ORIENTATION = _oData.check_orientation as boolean;
    settings.ENABLE_FULLSCREEN = _oData.fullscreen as boolean;
    options.readRecord?.(_oData);
    globals.s_oCanvas = document.getElementById('canvas') as HTMLCanvasElement | null;
    globals.s_oStage = new Container();
    globals.s_oSpriteLibrary = new CSpriteLibrary((path) => this.loadPicture(path));
    globals.s_iPrevTime = Date.now();
    this.ticker = new Ticker({
      rate: settings.FPS,
      tick: (milliseconds) => this._update(milliseconds),
      draw: (between) => this.draw(between),
    });
    reasons.watch(() => this.standOrGo());
    this.standOrGo();
    void this.initContainer();
  }

  /** Shows a new main menu. Like all the others below, it leaves unloading the old screen to the caller. */
  gotoMenu(): void {
    this._oMenu = this.options.screens.menu();
    this._iState = STATE_MENU;
  }

  gotoGame(level?: number): void {
    this._oGame = this.options.screens.game(this._oData, level);
    this._iState = STATE_GAME;
  }

  gotoSelectPlayers(): void {
    this.options.screens.selectPlayers?.();
  }

  gotoLevelMenu(): void {
    this.options.screens.levelMenu?.();
    this._iState = STATE_LEVEL_SELECTION;
  }

  /** The host stops the game: nothing moves, sounds or takes a press until `startUpdate`. */
  stopUpdate(): void {
    this.showBlock(true);
    reasons.add('host');
  }

  startUpdate(): void {
    this.showBlock(false);
    reasons.remove('host');
  }

  /** Called by the preloader when its own pictures are there. */
  preloaderReady(): void {
    this._loadImages();
    if (isSoundEnabled()) this._initSounds();
  }

  private async initContainer(): Promise<void> {
    if (isWindowsPhone()) this.options.settings.DISABLE_SOUND_MOBILE = true;
    openStorage(this.options.storedKeys);
    // The canvas fills the window, also on a page that has kept its margins.
    document.body.style.margin = '0';
    const { s_oCanvas: canvas, s_oStage: stage } = globals;
    const display = await Display.open({ canvas: canvas ?? undefined, fit: fitCanvas });
    this.display = display;
    display.stage.addChild(stage!);
    display.onResize(applyView);
    const stagePointers = new StagePointers(stage!, (cursor) => {
      display.canvas.style.cursor = cursor;
    });
    this.pointers = new Pointers(display.canvas, stagePointers, display.toGame);
    watchFullscreen();
    watchHiddenPage(reasons);
    watchOrientation();

    this._oPreloader = new CPreloader();
  }

  private _loadImages(): void {
    const library = globals.s_oSpriteLibrary!;
    library.init(this._onImagesLoaded, () => {}, this);
    for (const { key, path } of this.options.images) library.addSprite(key, path);
    this.RESOURCE_TO_LOAD += library.getNumSprites();
    library.loadSprites();
  }

  /** Hands it to the graphics card at once: at its first use in play that would hold up a frame. */
  private async loadPicture(path: string): Promise<Texture> {
    const texture = await loadTexture(path);
    this.display?.renderer.texture.initSource(texture.source);
    return texture;
  }

  private _initSounds(): void {
    const { sounds } = this.options;
    const player = new WebSounds(reasons);
    this.RESOURCE_TO_LOAD += sounds.length;
    for (const entry of sounds) {
      const sound = new CSound(player, entry);
      globals.s_aSounds[entry.ingamename] = sound;
      const loading = entry.loop ? Promise.resolve() : inTime(sound.load(), SOUND_PATIENCE);
      void loading.then(() => this.soundLoaded());
    }
  }

  /** Music is long and starts whenever it is there: it waits until the first screen has all that it needs. */
  private loadMusic(): void {
    for (const sound of Object.values(globals.s_aSounds)) if (sound.entry.loop) void sound.load();
  }

  private soundLoaded(): void {
    this._onImagesLoaded();
  }

  private _onImagesLoaded(): void {
    this._iCurResource++;
    this._oPreloader?.refreshLoader(Math.floor((this._iCurResource / this.RESOURCE_TO_LOAD) * 100));
    if (this._iCurResource === this.RESOURCE_TO_LOAD) this._onPreloaderComplete();
  }

  private _onPreloaderComplete(): void {
    this._oPreloader?.unload();
    this.loadMusic();
    globals.s_oSoundtrack = playSound('soundtrack', this.options.soundtrackVolume, true);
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
    this.display?.drawChanges();
  }

  private standOrGo(): void {
    this._bUpdate = !reasons.anyBut('player');
    if (this._bUpdate) {
      globals.s_iPrevTime = Date.now();
      this.ticker.start();
    } else {
      this.ticker.stop();
      this.pointers?.releaseAll();
    }
  }

  private showBlock(shown: boolean): void {
    const block = document.getElementById('block_game');
    if (block) block.style.display = shown ? 'block' : 'none';
  }
}
