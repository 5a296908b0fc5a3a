import { Texture } from 'pixi.js';
import { FrameClock } from '../../../platform/clock.ts';
import { Display } from '../../../platform/display.ts';
import { loadText } from '../../../platform/images.ts';
import { inTime } from '../../../platform/patience.ts';
import { Reasons, watchHiddenPage } from '../../../platform/reasons.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import { WebSounds } from '../../../platform/sound.ts';
import { hearHost } from '../../../shell/host-pause.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { LocalSaves } from '../app/local-saves.ts';
import type { Services } from '../app/main.ts';
import { SpriteSounds } from '../app/sprite-sounds.ts';
import { BACKGROUND, BoardMain, type BoardPictures } from './board-main.ts';
import { fitBoard } from './board-size.ts';
import { type LoadingPictures, Preloader } from './preloader.ts';

interface BoardGame {
  loading: LoadingPictures;
  /** Puts board, panel and home screen up. */
  open(main: BoardMain): void;
}

const STORE = 'chess';
const FONT = '20px "GameSans-Regular"';
/** Seconds that the game waits for what it can do without. */
const PATIENCE = 3;

/** Lets the page start the game, once the bundle has run, by a call of `embedGame`. */
export function playBoardGame(game: BoardGame): void {
  const pauses = new Reasons();
  hearHost(pauses);
  watchHiddenPage(pauses);
  let started = false;
  Object.assign(window, {
    embedGame: (parent: HTMLElement, _width: number, _height: number, background: string) => {
      if (started) return;
      started = true;
      void start(game, pauses, parent, Number.parseInt(background.replace('#', ''), 16));
    },
  });
}

async function start(game: BoardGame, pauses: Reasons, parent: HTMLElement, colour: number): Promise<void> {
  const sdk = new Sdk(window, () => pauses.has('host'));
  void sdk.trackScreen('SCREEN_SPLASH');
  // Seen at the edges while the device turns.
  document.body.style.backgroundColor = `#${colour.toString(16).padStart(6, '0')}`;
  const saves = new LocalSaves(sdk.store, STORE);
  const silence = new Reasons();
  const sounds = new SpriteSounds(new WebSounds(silence), saves);
  const settle = () => silence.set('stopped', pauses.any);
  pauses.watch(settle);
  settle();
  const display = await Display.open({ parent, fit: fitBoard, background: colour });

  const background = await loadTexture(BACKGROUND);
  const preloader = await Preloader.open(background, game.loading);
  void loadText('snd/sprite.json').then((table) => sounds.load(table));
  const moreGames = loadMoreGames(sdk);
  const pictures = await showLoading(display, preloader, (progress) => loadPictures(background, moreGames, progress));

  // Asked for anew each time: the page may put another source in its place.
  const random = () => Math.random();
  const services: Services = { display, sdk, sounds, saves, pauses, random };
  const main = new BoardMain(services, pictures);
  // The next home screen shows what has come late.
  void moreGames.then((picture) => {
    main.moreGames = picture;
  });
  main.start(() => game.open(main));
}

/** Keeps the loading screen up until all is there. */
async function showLoading<T>(
  display: Display,
  preloader: Preloader,
  load: (progress: (part: number) => void) => Promise<T>,
): Promise<T> {
  display.stage.addChild(preloader);
  const unwatch = display.onResize(({ seen }) => preloader.layout(seen.w, seen.h));
  const clock = new FrameClock((seconds) => {
    preloader.update(seconds);
    display.draw();
  });
  clock.start();
  const loaded = await load((part) => preloader.progress(part));
  clock.stop();
  unwatch();
  preloader.destroy({ children: true });
  return loaded;
}

/** The picture of the host's button for more games, if there is one. */
async function loadMoreGames(sdk: Sdk): Promise<Texture | null> {
  const address = sdk.moreGamesAddress || sdk.moreGamesImage();
  if (!address) return null;
  const picture = new Image();
  // Asked for so, it comes from another server only if that one lets it be drawn: a graphics card would refuse it, and
  // with it the whole screen.
  picture.crossOrigin = 'anonymous';
  picture.src = address;
  return picture.decode().then(
    () => Texture.from(picture),
    () => null,
  );
}

async function loadPictures(
  background: Texture,
  moreGames: Promise<Texture | null>,
  progress: (part: number) => void,
): Promise<BoardPictures> {
  const loads = [
    loadTexture('img/MainAtlas.png'),
    loadText('img/MainAtlas.xml'),
    inTime(moreGames, PATIENCE),
    inTime(document.fonts.load(FONT), PATIENCE),
  ] as const;
  let done = 0;
  for (const load of loads) void load.then(() => progress(++done / loads.length));
  const [atlas, atlasXml, more] = await Promise.all(loads);
  return { atlas, atlasXml: atlasXml ?? '', background, moreGames: more };
}
