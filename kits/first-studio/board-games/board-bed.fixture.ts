import { Container, type Sprite, Texture } from 'pixi.js';
import { seeded } from '../../../platform/random.ts';
import { Reasons } from '../../../platform/reasons.ts';
import { RunningGame } from '../../../platform/running-game.ts';
import type { Sounds } from '../../../platform/sound.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { silentVoice } from '../../../platform/voice.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { LocalSaves } from '../app/local-saves.ts';
import { SpriteSounds } from '../app/sprite-sounds.ts';
import { Atlas } from '../gfx/atlas.ts';
import { BoardMain } from './board-main.ts';
import { boardFit } from './board-size.ts';

/** A board game without a browser's picture, sound, frames and host: tests deal them by hand. */
export interface BoardBed {
  main: BoardMain;
  /** What the game has said to the host. */
  calls: unknown[][];
  sounds: string[];
  running: RunningGame;
  resize(width: number, height: number): void;
  /** Lets time pass, frame by frame. */
  run(seconds: number, frame?: number): Promise<void>;
  tap(x: number, y: number): void;
  /** The topmost picture of that name. */
  image(name: string): Sprite;
  tapImage(name: string): void;
}

const FRAME = 1 / 60;

/** `sizes` names the pictures of the sheet that the test needs. */
export function boardBed(
  sizes: Record<string, readonly [number, number]>,
  { width = 1280, height = 720, leastWidth = 806, seed = 'bed', store = memoryStore() } = {},
): BoardBed {
  const calls: unknown[][] = [];
  const answer = (...call: unknown[]) => {
    calls.push(call);
    return Promise.resolve();
  };
  const sdk = new Sdk({
    qorvela: {},
    qorvela_analytics: {
      trackScreen: (...values: unknown[]) => answer('trackScreen', ...values),
      trackEvent: (...values: unknown[]) => answer('trackEvent', ...values),
    },
  });
  const sounds: string[] = [];
  const silent: Sounds = {
    silence: new Reasons(),
    load: async () => {},
    has: () => true,
    play: (name, options) => {
      sounds.push(name);
      return silentVoice(options);
    },
  };
  const saves = new LocalSaves(store, 'chess', 'page');
  const running = new RunningGame({ clock: { start() {}, stop() {} } });
  const viewFor = boardFit(leastWidth);
  let view = viewFor(width, height);
  const watchers: ((seen: typeof view) => void)[] = [];
  const main = new BoardMain(
    {
      display: {
        stage: new Container(),
        canvas: document.createElement('canvas'),
        toGame: (x: number, y: number) => ({ x, y }),
        onResize: (watcher) => {
          watchers.push(watcher);
          watcher(view);
          return () => {};
        },
        draw() {},
        drawChanges() {},
      },
      sdk,
      sounds: new SpriteSounds(silent, saves),
      saves,
      running,
      random: seeded(seed),
      dealFrames() {},
    },
    { atlas: new Atlas('', atlasOf(sizes)), background: { texture: Texture.WHITE }, moreGames: null },
  );

  const tap = (x: number, y: number) => {
    main.press(x, y);
    main.update(FRAME);
    main.release(x, y);
    main.update(FRAME);
  };
  const image = (name: string) => {
    const texture = main.batch.getTexture(name);
    const sprite = spritesOf(main).findLast((sprite) => sprite.texture === texture && sprite.alpha > 0);
    if (!sprite) throw new Error(`${name} is not on the screen`);
    return sprite;
  };
  return {
    main,
    calls,
    sounds,
    running,
    tap,
    resize(w, h) {
      view = viewFor(w, h);
      for (const watcher of watchers) watcher(view);
    },
    async run(seconds, frame = FRAME) {
      for (let time = 0; time < seconds; time += frame) {
        main.update(frame);
        // Answers of the host arrive between frames.
        await Promise.resolve();
      }
      await new Promise((done) => setTimeout(done));
    },
    image,
    tapImage(name) {
      const sprite = image(name);
      const { texture: t, anchor } = sprite;
      const { x, y } = main.toLocal({ x: t.width * (0.5 - anchor.x), y: t.height * (0.5 - anchor.y) }, sprite);
      tap(x, y);
    },
  };
}

const atlasOf = (sizes: Record<string, readonly [number, number]>) =>
  Object.fromEntries(Object.entries(sizes).map(([name, [w, h]]) => [name, [0, 0, w, h]]));

function spritesOf(node: Container): Sprite[] {
  if (!node.visible) return [];
  const inside = node.children.flatMap((child) => spritesOf(child as Container));
  return 'texture' in node ? [node as Sprite, ...inside] : inside;
}
