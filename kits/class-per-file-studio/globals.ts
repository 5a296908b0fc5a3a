import type { Container } from 'pixi.js';
import type { CMain } from './CMain.ts';
import type { CSpriteLibrary } from './CSpriteLibrary.ts';
import type { CTweenController } from './motion/CTweenController.ts';
import type { KitSettings } from './settings.ts';
import type { CSound, SoundHandle } from './sound.ts';

/** Methods that the kit calls on every visible screen. */
export interface Screen {
  refreshButtonPos?(offsetX: number, offsetY: number): void;
  resetFullscreenBut?(): void;
  update?(): void;
  /** Called for each frame of the display. `between` is the time since the last tick, as a part of a tick (0 to 1). */
  draw?(between: number): void;
  unload?(): void;
}

/** Methods that the kit's panels call on the screen of the game. Each panel needs only some of them. */
export interface GameScreen extends Screen {
  update(): void;
  pause?(flag: boolean): void;
  setPause?(flag: boolean): void;
  setStartGame?(flag: boolean): void;
  onExit?(): void;
}

interface HudScreen extends Screen {
  unloadPause?(): void;
}

/** Whether the page wants sound. Only used until the game exists. */
let startsWithSound = true;

/** Global variables of the page, which its scripts can read and set under the same names. Each page runs one game. */
export const globals = {
  s_oMain: null as CMain | null,
  s_oStage: null as Container | null,
  s_oCanvas: null as HTMLCanvasElement | null,
  s_oSpriteLibrary: null as CSpriteLibrary | null,
  s_oTweenController: null as CTweenController | null,
  s_aSounds: {} as Record<string, CSound>,
  s_oSoundtrack: null as SoundHandle | null,

  s_oMenu: null as (Screen & { exitFromCredits?(): void }) | null,
  s_oGame: null as GameScreen | null,
  s_oInterface: null as HudScreen | null,
  s_oSelectPlayers: null as Screen | null,
  s_oLevelMenu: null as Screen | null,

  s_bMobile: false,
  s_bFullscreen: false,
  s_bStorageAvailable: true,
  s_iTimeElaps: 0,
  s_iPrevTime: 0,
  /** The highest unlocked level, counted from 1. */
  s_iLastLevel: 1,
  /** The number of the current level since the last advert, counted from 1. */
  s_iAdsLevel: 1,
  /** The studio's web address, with or without `https://`. If the page sets it, the credits show it as a link. */
  TEXT_LINK: '',

  /** Canvas pixels that are hidden at each side, and at top and bottom. */
  s_iOffsetX: 0,
  s_iOffsetY: 0,
  /** Size and place of the canvas on the page, in page pixels. */
  s_iCanvasResizeWidth: 0,
  s_iCanvasResizeHeight: 0,
  s_iCanvasOffsetWidth: 0,
  s_iCanvasOffsetHeight: 0,
  s_fInverseScaling: 0,

  get s_bAudioActive(): boolean {
    return globals.s_oMain ? !globals.s_oMain.running.muted : startsWithSound;
  },
  set s_bAudioActive(on: boolean) {
    if (globals.s_oMain) globals.s_oMain.running.muted = !on;
    else startsWithSound = on;
  },
};

/** All visible screens. They are told about new offsets and about changes of fullscreen. */
export const liveScreens = new Set<Screen>();

let current: KitSettings | undefined;

/** The settings of the game that this page runs. The main object sets them before any screen is built. */
export const settings = (): KitSettings => present(current);
export const useSettings = (record: KitSettings): void => {
  current = record;
};

export const main = () => present(globals.s_oMain);
export const ticker = () => main().ticker;
export const stage = () => present(globals.s_oStage);
export const getSprite = (key: string) => present(globals.s_oSpriteLibrary).getSprite(key);
export const peekSprite = (key: string) => present(globals.s_oSpriteLibrary).peekSprite(key);
export const hasSprite = (key: string) => present(globals.s_oSpriteLibrary).hasSprite(key);

function present<T>(value: T | null | undefined): T {
  if (!value) throw new Error('no game has been started');
  return value;
}
