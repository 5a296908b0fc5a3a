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

/** What a game loads. */
export interface Assets {
  /** Fills the loading screen, tile by tile. */
  readonly background?: LatePicture;
  /** What the first screen shows. */
  readonly first: readonly Load[];
  /**
   * What comes behind it: groups by name, in the order in which a player comes to them, the sounds among them. Music
   * follows. Screens wait for what they need (`Main.whenThere`).
   */
  later?(effects: readonly Load[]): Readonly<Record<string, readonly Load[]>>;
}

interface StudioGame<Loaded extends Assets> {
  /** Under this name the game's record is stored. */
  store: string;
  /** The host keeps it, not the web view. */
  isKeptByHost?: boolean;
  /** The host hears of the loading screen, too. */
  tellsOfLoading?: boolean;
  /** The host hears of each screen under the title that it has already. */
  keepsTitle?: boolean;
  /** The screen's size for a window. */
  fit: (width: number, height: number) => View;
  loading: LoadingPictures;
  sounds: SoundTable;
  /** Lies below all pictures: a scene that the game draws by itself, after each frame of its root. */
  ground?: HTMLCanvasElement;
  /** Lower windows are drawn with this many rows of pixels. */
  leastRows?: number;
  /** Begins to ask for what the game needs. */
  assets(sdk: Sdk): Loaded;
  /** All is there: builds the root and starts it with the first screens. */
  open(services: Services, loaded: Loaded): void;
}

/** The loading screen waits so long for its background: without one it would flash. */
const BACKGROUND_PATIENCE = 1;

/** Lets the page start the game, once the bundle has run, by a call of `embedGame`. */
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
  // Seen at the edges while the device turns.
  document.body.style.backgroundColor = `#${colour.toString(16).padStart(6, '0')}`;
  const saves = new LocalSaves(game.isKeptByHost ? sdk.store : pageStore(), game.store);
  const sounds = new SpriteSounds(new WebSounds(running.silence), saves);
  const loaded = game.assets(sdk);
  const { fit, ground, leastRows } = game;
  // What is clear must be black: a graphics card adds its colour to what lies below.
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

  // Asked for anew each time: the page may put another source in its place.
  const random = () => Math.random();
  game.open({ display, sdk, sounds, saves, running, random, dealFrames, later, ground: ground ?? null }, loaded);
  void later.start();
}

function layBelow(ground: HTMLCanvasElement, canvas: HTMLCanvasElement): void {
  // The page knows its first canvas as the game's: that is the one with the buttons.
  canvas.after(ground);
  Object.assign(ground.style, { position: 'fixed', left: '0', top: '0', zIndex: '-1' });
  // Not below what the page itself has behind the game.
  canvas.parentElement!.style.isolation = 'isolate';
}
