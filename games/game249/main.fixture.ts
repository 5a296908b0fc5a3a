import { comesDown } from '../../platform/pointers.ts';
import { type Random, seeded } from '../../platform/random.ts';
import { Sdk } from '../../shell/sdk.ts';
import { type FakeHost, fakeHost, silentSounds } from '../../tools/bed/fakes.ts';
import { Main } from './root/Main.ts';
import { SoundManager } from './root/SoundManager.ts';

export interface Game {
  main: Main;
  host: FakeHost;
  /** Names of the sounds played, the last one at the end. */
  played: string[];
  /** Runs this many frames. */
  frames(count: number): void;
  /** Taps a point of the stage, then runs `frames` frames. With `again` the tap continues the last row of taps. */
  tap(x: number, y: number, frames?: number, again?: boolean): void;
}

interface Options {
  /** Stored texts, by key. */
  texts?: Record<string, string>;
  random?: Random;
  isDesktop?: boolean;
}

/** The whole game without a browser. */
export function newGame({ texts = {}, random = seeded('game'), isDesktop = true }: Options = {}): Game {
  const host = fakeHost(texts);
  const sounds = silentSounds();
  const sdk = new Sdk(host.page);
  const main = new Main({
    sdk,
    store: sdk.store,
    address: 'page?ads=none',
    random,
    sounds: new SoundManager(sounds),
    silence: { muted: false },
    isDesktop,
    isHeld: () => false,
    grain: () => 1,
    showPicture: async () => null,
  });
  const frames = (count: number) => {
    for (let i = 0; i < count; i++) main.everyFrame();
  };
  let row: number | undefined;
  return {
    main,
    host,
    played: sounds.played,
    frames,
    tap(x, y, count = 30, again = false) {
      const touch = comesDown({ id: 1, x, y }, again ? row : undefined);
      row = touch.row;
      main.MouseDownFunction(x, y, touch);
      main.MouseUpFunction();
      frames(count);
    },
  };
}

/** Starts a match between two clubs and runs its countdown. */
export function newMatch(options: Options & { left?: number; twoPlayers?: boolean } = {}): Game {
  const game = newGame(options);
  const { main } = game;
  main.TWO_PLAYER = options.twoPlayers ?? false;
  // The ground of the seventh club has no obstacles.
  main.player1 = options.left ?? 6;
  main.player0 = 0;
  main.myLeague.myTeam = 1;
  main.gameTime = 60;
  main.clearScreen();
  main.startGame();
  game.frames(101);
  return game;
}
