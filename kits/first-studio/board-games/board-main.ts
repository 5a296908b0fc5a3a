import type { Texture } from 'pixi.js';
import { Main, type Services } from '../app/main.ts';
import { Batching } from '../gfx/batching.ts';
import type { BoardController } from './board-controller.ts';
import type { Scenery } from './scenery.ts';

/** Pictures that are there before the first screen. */
export interface BoardPictures {
  atlas: Texture;
  atlasXml: string;
  background: Texture;
  /** The host's button for more games, if it has one. */
  moreGames: Texture | null;
}

export const BACKGROUND = 'img/bg.jpg';

/** The root of a board game: a board, the panel around it, and the screens above both. */
export class BoardMain extends Main {
  declare static current: BoardMain;

  readonly batch: Batching;
  readonly bgBatch: Batching;
  moreGames: Texture | null;
  /** The game on the board. */
  desk: BoardController | null = null;
  /** The panel that stands around the board. */
  ingameMenu: { onResize(): void } | null = null;
  /** Shows the home screen, to which every way out leads. */
  openHome: () => void = () => {};
  /** What lies around a screen that covers everything. */
  makeScenery: () => Scenery | null = () => null;

  constructor(services: Services, { atlas, atlasXml, background, moreGames }: BoardPictures) {
    super(services);
    this.batch = Batching.ofAtlas(this.canvas, atlas, atlasXml);
    this.bgBatch = new Batching(this.canvas, { [BACKGROUND]: background });
    this.moreGames = moreGames;
  }

  newGame(newMatch: boolean): void {
    this.desk?.newGame(newMatch);
    this.paused = false;
  }

  protected override onResize(): void {
    this.desk?.onResize();
    super.onResize();
  }

  protected override updateGame(milliseconds: number): void {
    this.desk?.update(milliseconds);
  }

  protected override renderGame(): void {
    if (!this.openMenus.some((menu) => menu.hidesAll)) this.desk?.render();
  }
}
