import { Container } from 'pixi.js';
import { isMobileBrowser } from '../../kits/first-studio/app/mobile.ts';
import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { playBoardGame } from '../../kits/first-studio/board-games/boot.ts';
import { MainMenu } from '../../kits/first-studio/board-games/main-menu.ts';
import { Options } from '../../kits/first-studio/board-games/options.ts';
import { checker } from '../../kits/first-studio/board-games/preloader.ts';
import { Desk } from './screens/desk.ts';
import { IngameMenu } from './screens/ingame-menu.ts';
import { PlayMenu } from './screens/play-menu.ts';

/** Two checkers, one of each side. */
function mark(): Container {
  const pair = new Container();
  const dark = pair.addChild(checker(46, 0x5358cf, 0x3c3da6));
  const light = pair.addChild(checker(46, 0xfff8e6, 0xe2cf9f));
  dark.position.set(34, -14);
  light.position.set(-34, 14);
  return pair;
}

export function openBackgammon(main: BoardMain): Desk {
  const desk = new Desk(main);
  main.desk = desk;
  main.ingameMenu = main.addChild(new IngameMenu(main, desk, isMobileBrowser()));
  main.openHome = () => {
    main.addChild(
      new MainMenu({
        setup: (onePlayer) => void main.addChild(new PlayMenu(desk, onePlayer)),
        options: () => void main.addChild(new Options()),
      }),
    );
  };
  main.openHome();
  return desk;
}

playBoardGame({ mark, open: openBackgammon });
