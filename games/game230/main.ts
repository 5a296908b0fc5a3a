import { playBoardGame } from '../../kits/first-studio/board-games/boot.ts';
import loading from './assets/tables/loading.json';
import { openBackgammon } from './open.ts';
import { publishGame } from './page-names.ts';

playBoardGame({ loading, open: (main) => publishGame(openBackgammon(main)) });
