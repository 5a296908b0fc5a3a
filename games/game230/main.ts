import { playBoardGame } from '../../kits/first-studio/board-games/start.ts';
import loading from './assets/tables/loading.json';
import atlas from './assets/tables/MainAtlas.json';
import sounds from './assets/tables/sounds.json';
import { publishGame } from './page-names.ts';
import { openBackgammon } from './start.ts';

playBoardGame({
  loading,
  atlas,
  sounds,
  leastWidth: 806,
  moreGames: (sdk) => sdk.moreGamesAddress || sdk.moreGamesImage(),
  open: (main) => publishGame(openBackgammon(main)),
});
