import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { inTime } from '../../../platform/patience.ts';
import type { Sdk } from '../../../shell/sdk.ts';
import type { LoadingPictures } from '../app/preloader.ts';
import type { SoundTable } from '../app/sprite-sounds.ts';
import { type Assets, playOnPage } from '../app/start.ts';
import { Atlas, type AtlasTable, LatePicture } from '../gfx/atlas.ts';
import { BACKGROUND, BoardMain, type BoardPictures } from './board-main.ts';
import { boardFit } from './board-size.ts';

export interface BoardGame {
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

  constructor(sdk: Sdk, table: AtlasTable) {
    this.atlas = new Atlas('img/MainAtlas.png', table);
    // One that comes late is on the next home screen.
    const moreGames = loadMoreGames(sdk).then((picture) => {
      this.moreGames = picture;
    });
    const spared = [() => inTime(moreGames, PATIENCE), () => inTime(document.fonts.load(FONT), PATIENCE)];
    this.groups = [[...this.atlas.loads, ...spared]];
  }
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
