import type { Texture } from 'pixi.js';
import { Main, type Services } from '../app/main.ts';
import type { Atlas, LatePicture } from '../gfx/atlas.ts';
import { Batching } from '../gfx/batching.ts';
import type { BoardController } from './board-controller.ts';
import type { Scenery } from './scenery.ts';

export interface BoardPictures {
  atlas: Pick<Atlas, 'images'>;
  background: Pick<LatePicture, 'texture'>;
  /** The picture of the host's button for more games. Null if the host has none. */
  readonly moreGames: Texture | null;
}

export const BACKGROUND = 'img/bg.jpg';
/** The group of files that all screens except the first one need. */
export const SCREENS = 'screens';

/** The root of a board game: a board, the panel around it, and the screens above both. */
export class BoardMain extends Main {
  declare static current: BoardMain;

  readonly batch: Batching;
  readonly bgBatch: Batching;
  /** The game on the board. */
  desk: BoardController | null = null;
  /** The panel around the board. */
  ingameMenu: { onResize(): void } | null = null;
  /** Opens the home screen. */
  openHome: () => void = () => {};
  /** Opens the screen with the choices before a game. */
  openSetup: (onePlayer: boolean) => void = () => {};
  /** Opens the pause screen. From the home screen, the same screen shows the settings. */
  openPause: (isFromMainMenu: boolean) => void = () => {};
  /** Called before a saved game is loaded, for example to show an advert. */
  beforeLoad: () => Promise<unknown> = () => Promise.resolve();
  /** Creates the decoration that surrounds a full screen. Null if the game has none. */
  makeScenery: () => Scenery | null = () => null;

  constructor(
    services: Services,
    private readonly pictures: BoardPictures,
  ) {
    super(services);
    this.batch = new Batching(this.canvas, pictures.atlas.images);
    this.bgBatch = new Batching(this.canvas, { [BACKGROUND]: pictures.background.texture });
    pictures.background.texture.on('update', () => this.desk?.onResize());
  }

  get moreGames(): Texture | null {
    return this.pictures.moreGames;
  }

  newGame(newMatch: boolean): void {
    this.desk?.startGame(newMatch);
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
