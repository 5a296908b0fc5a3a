import { FrameClock } from '../../../platform/clock.ts';
import { Display } from '../../../platform/display.ts';
import type { View } from '../../../platform/fit.ts';
import { LaterFiles } from '../../../platform/later-files.ts';
import { type Load, loadInTurn } from '../../../platform/loading.ts';
import { inTime } from '../../../platform/patience.ts';
import { RunningGame } from '../../../platform/running-game.ts';
import { WebSounds } from '../../../platform/sound.ts';
import type { SoundTable } from '../../../platform/sound-files.ts';
import { pageStore } from '../../../platform/storage.ts';
import { hearHost } from '../../../shell/host-pause.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { LatePicture } from '../gfx/atlas.ts';
import { LocalSaves } from './local-saves.ts';
import type { Services } from './main.ts';
import { type LoadingPictures, Preloader } from './preloader.ts';
import { SpriteSounds } from './sprite-sounds.ts';
import { TracedSdk } from './traced-sdk.ts';

/** The files that a game loads. */
export interface Assets {
  /** A picture that is repeated side by side to fill the loading screen. */
  readonly background?: LatePicture;
  /** Files of the first screen. */
  readonly first: readonly Load[];
  /**
   * Files that are loaded after the first screen: groups by name, in the order in which a player needs them. One group
   * must contain `effects`, the sounds. Music is loaded last. Screens wait for the groups that they need
   * (`Main.whenThere`).
   */
  later?(effects: readonly Load[]): Readonly<Record<string, readonly Load[]>>;
}

interface StudioGame<Loaded extends Assets> {
  /** The name under which the game's record is stored. */
  store: string;
  /** Whether the record is in the host's store, not in the web view's. */
  isKeptByHost?: boolean;
  /** Whether the loading screen is reported to the host, too. */
  tellsOfLoading?: boolean;
  /** Whether each screen is reported with the title of the screen before it. */
  keepsTitle?: boolean;
  /** Computes the screen's size from the window's size. */
  fit: (width: number, height: number) => View;
  loading: LoadingPictures;
  sounds: SoundTable;
  /** A canvas below all pictures, for a scene that the game draws itself after each frame of its root object. */
  ground?: HTMLCanvasElement;
  /** Minimum number of pixel rows. A window with fewer is drawn larger and scaled down. */
  leastRows?: number;
  /** Creates the lists of files. It may already begin to load some of them. */
  assets(sdk: Sdk): Loaded;
  /**
   * Called when the files of the first screen are loaded. Creates the root object and starts it with the first screens.
   */
  open(services: Services, loaded: Loaded): void;
}

/** Seconds that the loading screen waits for its background. It would flash if the background appeared later. */
const BACKGROUND_PATIENCE = 1;

/** Defines the global function `embedGame`, with which the page starts the game. */
export function playOnPage<Loaded extends Assets>(game: StudioGame<Loaded>): void {
  let step = (_seconds: number) => {};
  const running = new RunningGame({ clock: new FrameClock((seconds) => step(seconds)) });
  hearHost(running.causes);
  const dealFrames: Services['dealFrames'] = (next) => {
    step = next;
  };
  let started = false;
  Object.assign(window, {
    embedGame: (parent: HTMLElement, _width: number, _height: number, background: string) => {
      if (started) return;
      started = true;
      void start(game, { running, dealFrames }, parent, Number.parseInt(background.replace('#', ''), 16));
    },
  });
}

async function start<Loaded extends Assets>(
  game: StudioGame<Loaded>,
  { running, dealFrames }: Pick<Services, 'running' | 'dealFrames'>,
  parent: HTMLElement,
  colour: number,
): Promise<void> {
  const sdk = new TracedSdk(window, () => running.causes.has('host'));
  sdk.keepsTitle = game.keepsTitle ?? false;
  if (game.tellsOfLoading) void sdk.trackScreen('SCREEN_SPLASH');
  // This colour is visible at the edges while the device turns.
  document.body.style.backgroundColor = `#${colour.toString(16).padStart(6, '0')}`;
  const saves = new LocalSaves(game.isKeptByHost ? sdk.store : pageStore(), game.store);
  const sounds = new SpriteSounds(new WebSounds(running.silence), saves);
  const loaded = game.assets(sdk);
  const { fit, ground, leastRows } = game;
  // Transparent parts of the canvas must be black, because a graphics card adds their colour to the scene below.
  const background = ground ? 0x000000 : colour;
  const display = await Display.open({ parent, fit, background, seeThrough: ground !== undefined, leastRows });
  if (ground) layBelow(ground, display.canvas);

  const behind = loaded.background?.load();
  const preloader = await Preloader.open(game.loading, loaded.background?.texture);
  if (behind) await inTime(behind, BACKGROUND_PATIENCE);
  display.stage.addChild(preloader);
  const unwatch = display.onResize(({ seen }) => preloader.layout(seen.w, seen.h));
  display.draw();
  dealFrames((seconds) => {
    preloader.update(seconds);
    display.draw();
  });
  running.start();
  const { first, effects, loops } = sounds.loadsOf(game.sounds);
  await Promise.all([behind, loadInTurn([[...loaded.first, ...first]], (part) => preloader.progress(part))]);
  const later = new LaterFiles({ ...(loaded.later?.(effects) ?? { effects }), loops });
  unwatch();
  preloader.destroy({ children: true });

  // Read `Math.random` on each call, because a script of the page may replace it.
  const random = () => Math.random();
  game.open({ display, sdk, sounds, saves, running, random, dealFrames, later, ground: ground ?? null }, loaded);
  void later.start();
}

function layBelow(ground: HTMLCanvasElement, canvas: HTMLCanvasElement): void {
  // Scripts of the page take its first canvas for the game's, and expect the buttons there.
  canvas.after(ground);
  Object.assign(ground.style, { position: 'fixed', left: '0', top: '0', zIndex: '-1' });
  // Otherwise the scene would lie below the page's own background.
  canvas.parentElement!.style.isolation = 'isolate';
}
