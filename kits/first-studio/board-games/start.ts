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
  /** Where the pictures lie in "img/MainAtlas.webp". */
  atlas: AtlasTable;
  sounds: SoundTable;
  /** The least width of a screen that isn't tall, in units. */
  leastWidth: number;
  /** Where the picture of the host's button for more games lies. */
  moreGames?(sdk: Sdk): string;
  /** Puts board, panel and home screen up. */
  open(main: BoardMain): void;
}

/** All board games keep their records under one name. */
const STORE = 'chess';
const FONT = '20px "GameSans-Regular"';
/** Seconds that the game waits for what it can do without. */
const PATIENCE = 3;
/** The home screen with the boards around it. Every game begins with the first theme. */
const HOME = /^(logo|desk_1|chess_bg_1)$/;
/** Boards and what lies on them are drawn for tablets. */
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

/** Home first, then all other screens; other themes come last. */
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

  /** If the host has a picture for its button; one that comes late is on the next home screen. */
  private async loadMoreGames(address: string): Promise<void> {
    const take = (picture: Texture) => {
      this.moreGames = picture;
    };
    const picture = address ? await loadTexture(address, take) : Texture.EMPTY;
    if (picture !== Texture.EMPTY) take(picture);
  }
}
