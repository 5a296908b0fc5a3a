import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { inTime } from '../../../platform/patience.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import type { SoundTable } from '../../../platform/sound-files.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { LoadingPictures } from '../app/preloader.ts';
import { type Assets, playOnPage } from '../app/start.ts';
import { Atlas, type AtlasTable, LatePicture } from '../gfx/atlas.ts';
import { BACKGROUND, BoardMain, type BoardPictures, SCREENS } from './board-main.ts';
import { boardFit } from './board-size.ts';

interface BoardGame {
  loading: LoadingPictures;
  /** Places of the pictures in "img/MainAtlas.webp". */
  atlas: AtlasTable;
  sounds: SoundTable;
  /** Minimum width in units of a screen that isn't tall. */
  leastWidth: number;
  /** Returns the address of the picture for the host's button for more games. */
  moreGames?(sdk: Sdk): string;
  /** Creates the board and its panel, and opens the home screen. */
  open(main: BoardMain): void;
}

/** All board games store their records under the same name. */
const STORE = 'chess';
const FONT = '20px "GameSans-Regular"';
/** Seconds that the game waits for files that it can start without. */
const PATIENCE = 3;
/** Pictures of the home screen and the boards around it. Every game begins with the first design. */
const HOME = /^(logo|desk_1|chess_bg_1)$/;
/** Boards and pieces have two pixels per unit, so that they are sharp on tablets. */
const ON_BOARD = /^(chess_bg_|set)\d|^(desk|bar|chip|beared|die|x2)_(?!highlight)/;
const densityOf = (name: string) => (ON_BOARD.test(name) ? 2 : 1);

export function playBoardGame({
  loading,
  atlas,
  sounds,
  leastWidth,
  moreGames = (sdk) => sdk.moreGamesImage() || sdk.moreGamesAddress,
  open,
}: BoardGame): void {
  playOnPage({
    store: STORE,
    isKeptByHost: true,
    tellsOfLoading: true,
    fit: boardFit(leastWidth),
    loading,
    sounds,
    assets: (sdk) => new BoardAssets(atlas, moreGames(sdk)),
    open(services, assets) {
      const main = new BoardMain(services, assets);
      main.start(() => open(main));
    },
  });
}

/** Loads the home screen first, then all other screens, and the other designs last. */
class BoardAssets implements Assets, BoardPictures {
  readonly background = new LatePicture(BACKGROUND);
  readonly atlas: Atlas;
  moreGames: Texture | null = null;
  readonly first: readonly Load[];

  constructor(table: AtlasTable, button: string) {
    this.atlas = new Atlas('img/MainAtlas.webp', table, densityOf);
    const spared = [this.loadMoreGames(button), document.fonts.load(FONT)].map((load) =>
      inTime<unknown>(load, PATIENCE),
    );
    this.first = [...this.atlas.take(HOME), ...spared.map((load) => () => load)];
  }

  later(effects: readonly Load[]) {
    return { [SCREENS]: this.atlas.take(/^play$/), effects, themes: this.atlas.take() };
  }

  /**
   * Loads the picture of the host's button, if it has one. A picture that arrives late is shown on the next home
   * screen.
   */
  private async loadMoreGames(address: string): Promise<void> {
    const take = (picture: Texture) => {
      this.moreGames = picture;
    };
    const picture = address ? await loadTexture(address, take) : Texture.EMPTY;
    if (picture !== Texture.EMPTY) take(picture);
  }
}
