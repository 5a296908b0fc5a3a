import { Container } from 'pixi.js';
import { playBoardGame } from '../../kits/first-studio/board-games/boot.ts';
import { checker } from '../../kits/first-studio/board-games/preloader.ts';
import { publish } from '../../platform/page-names.ts';
import { openBackgammon } from './open.ts';
import { Desk } from './screens/desk.ts';

/** Two checkers, one of each side. */
function mark(): Container {
  const pair = new Container();
  const dark = pair.addChild(checker(46, 0x5358cf, 0x3c3da6));
  const light = pair.addChild(checker(46, 0xfff8e6, 0xe2cf9f));
  dark.position.set(34, -14);
  light.position.set(-34, 14);
  return pair;
}

// The page can look at the game, as tests and a developer's console do.
publish({ Desk }, ['Desk']);
playBoardGame({ mark, open: openBackgammon });
