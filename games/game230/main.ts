import { Main } from '../../kits/first-studio/app/main.ts';
import { playBoardGame } from '../../kits/first-studio/board-games/boot.ts';
import { publish } from '../../platform/page-names.ts';
import loading from './assets/tables/loading.json';
import { openBackgammon } from './open.ts';
import { Desk } from './screens/desk.ts';

// The page can look at the game, as tests and a developer's console do.
publish({ Desk, Main }, ['Desk', 'Main']);
playBoardGame({ loading, open: openBackgammon });
