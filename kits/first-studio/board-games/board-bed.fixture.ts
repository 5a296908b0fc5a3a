import { type Sprite, Texture } from 'pixi.js';
import type { RunningGame } from '../../../platform/running-game.ts';
import { atlasOf, handsOf, type StudioBedOptions, spritesOf, testServices } from '../app/services.fixture.ts';
import { Atlas, type AtlasTable } from '../gfx/atlas.ts';
import { BoardMain } from './board-main.ts';
import { boardFit } from './board-size.ts';

/** A board game without a browser's graphics, sound, frames and host. The test triggers the frames and taps. */
export interface BoardBed {
  main: BoardMain;
  /** All calls to the host. */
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

/** Sizes of the pictures in a game's own sheet, including the transparent edges that were cut off. */
export const sizesIn = (table: AtlasTable): Record<string, readonly [number, number]> =>
  Object.fromEntries(
    Object.entries(table).map(([name, [, , w = 0, h = 0, , , width = w, height = h]]) => [name, [width, height]]),
  );

/** `sizes` contains the pictures that the test needs, with their width and height. */
export function boardBed(
  sizes: Record<string, readonly [number, number]>,
  { leastWidth = 806, ...options }: StudioBedOptions & { leastWidth?: number } = {},
): BoardBed {
  const { services, ...bed } = testServices(boardFit(leastWidth), options);
  const main = new BoardMain(services, {
    atlas: new Atlas('', atlasOf(sizes)),
    background: { texture: Texture.WHITE },
    moreGames: null,
  });
  const { tap, run } = handsOf(main);
  const image = (name: string) => {
    const texture = main.batch.getTexture(name);
    const sprite = spritesOf(main).findLast((sprite) => sprite.texture === texture && sprite.alpha > 0);
    if (!sprite) throw new Error(`${name} is not on the screen`);
    return sprite;
  };
  return {
    ...bed,
    main,
    tap,
    run,
    image,
    tapImage(name) {
      const sprite = image(name);
      const { texture: t, anchor } = sprite;
      const { x, y } = main.toLocal({ x: t.width * (0.5 - anchor.x), y: t.height * (0.5 - anchor.y) }, sprite);
      tap(x, y);
    },
  };
}
