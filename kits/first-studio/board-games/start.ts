import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { inTime } from '../../../platform/patience.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import type { SoundTable } from '../../../platform/sound-files.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { LoadingPictures } from '../app/preloader.ts';
import { type Assets, playOnPage } from '../app/start.ts';
import { Atlas, type AtlasTable, LatePicture } from '../gfx/atlas.ts';
import { BACKGROUND, BoardMain, type BoardPictures } from './board-main.ts';
import { boardFit } from './board-size.ts';

interface BoardGame {
  loading: LoadingPictures;
  /** Where the pictures lie in "img/MainAtlas.png". */
  atlas: AtlasTable;
  sounds: SoundTable;
  /** The least width of a screen that isn't tall, in units. */
  leastWidth: number;
  /** Puts board, panel and home screen up. */
  open(main: BoardMain): void;
}

/** All board games keep their records under one name. */
const STORE = 'chess';
const FONT = '20px "GameSans-Regular"';
/** Seconds that the game waits for what it can do without. */
const PATIENCE = 3;
/** Names of pictures end with the number of their theme, those of pieces begin with it. Every game begins with the first. */
const isOtherTheme = (name: string) => /_[2-5]$|^set[2-5]/.test(name);
/** Boards of 8 × 8 cells and their pieces are drawn for tablets. */
const densityOf = (name: string) => (/^(chess_bg_|set)\d/.test(name) ? 2 : 1);

export function playBoardGame({ loading, atlas, sounds, leastWidth, open }: BoardGame): void {
  playOnPage({
    store: STORE,
    fit: boardFit(leastWidth),
    loading,
    sounds,
    assets: (sdk) => new BoardAssets(sdk, atlas),
    open(services, assets) {
      const main = new BoardMain(services, assets);
      main.start(() => open(main));
    },
  });
}

/** What a board game loads before its first screen. */
class BoardAssets implements Assets, BoardPictures {
  readonly background = new LatePicture(BACKGROUND);
  readonly atlas: Atlas;
  moreGames: Texture | null = null;
  readonly groups: readonly (readonly Load[])[];
  readonly later: readonly Load[];

  constructor(sdk: Sdk, table: AtlasTable) {
    this.atlas = new Atlas('img/MainAtlas.png', table, isOtherTheme, densityOf);
    this.later = this.atlas.later;
    const spared = [this.loadMoreGames(sdk), document.fonts.load(FONT)].map((load) => inTime<unknown>(load, PATIENCE));
    this.groups = [[...this.atlas.loads, ...spared.map((load) => () => load)]];
  }

  /** If the host has a picture for its button; one that comes late is on the next home screen. */
  private async loadMoreGames(sdk: Sdk): Promise<void> {
    const address = sdk.moreGamesAddress || sdk.moreGamesImage();
    const take = (picture: Texture) => {
      this.moreGames = picture;
    };
    const picture = address ? await loadTexture(address, take) : Texture.EMPTY;
    if (picture !== Texture.EMPTY) take(picture);
  }
}
