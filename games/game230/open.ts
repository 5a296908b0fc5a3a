import { isMobileBrowser } from '../../kits/first-studio/app/mobile.ts';
import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { MainMenu } from '../../kits/first-studio/board-games/main-menu.ts';
import { Options } from '../../kits/first-studio/board-games/options.ts';
import { Desk } from './screens/desk.ts';
import { IdleDice } from './screens/idle-dice.ts';
import { IngameMenu } from './screens/ingame-menu.ts';
import { PlayMenu } from './screens/play-menu.ts';
import { Surroundings } from './screens/surroundings.ts';

/** Puts up the board, the panel around it and the home screen. */
export function openBackgammon(main: BoardMain): Desk {
  const desk = new Desk(main);
  main.desk = desk;
  main.ingameMenu = main.addChild(new IngameMenu(main, desk, isMobileBrowser()));
  main.makeScenery = () => new Surroundings(main.batch, desk.curTheme, desk.curThemeChess);
  main.openHome = () => {
    const doors = {
      setup: (onePlayer: boolean) => void main.addChild(new PlayMenu(desk, onePlayer)),
      options: () => void main.addChild(new Options()),
    };
    main.addChild(new MainMenu(doors, new IdleDice(main.batch, Math.random)));
  };
  main.openHome();
  return desk;
}
