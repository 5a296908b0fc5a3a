import type { BoardMain } from '../../kits/first-studio/board-games/board-main.ts';
import { MainMenu } from '../../kits/first-studio/board-games/main-menu.ts';
import { Surroundings } from '../../kits/first-studio/board-games/surroundings.ts';
import { isHandheld } from '../../platform/device.ts';
import { seeded } from '../../platform/random.ts';
import { Desk } from './screens/desk.ts';
import { IdleBackgammon } from './screens/idle-board.ts';
import { IdleDice } from './screens/idle-dice.ts';
import { IngameMenu } from './screens/ingame-menu.ts';
import { MatchPause } from './screens/match-pause.ts';
import { MatchSetup } from './screens/match-setup.ts';

const LOGO_SCALE = 0.9;

/** Creates the board, the panels beside it and the home screen. */
export function openBackgammon(main: BoardMain): Desk {
  const desk = new Desk(main);
  main.desk = desk;
  main.ingameMenu = main.addChild(new IngameMenu(main, desk, isHandheld()));
  const idleBoard = (name: string) => new IdleBackgammon(main.batch, seeded(name));
  main.makeScenery = () =>
    new Surroundings([idleBoard('first'), idleBoard('second')], desk.curTheme, desk.curThemeChess);
  main.openPause = (isFromMainMenu) => void main.addChild(new MatchPause(isFromMainMenu));
  main.openSetup = (onePlayer) => void main.addChild(new MatchSetup(desk, onePlayer));
  main.openHome = () => {
    const centrepiece = new IdleDice(main.batch, Math.random);
    main.addChild(new MainMenu({ setup: main.openSetup, centrepiece, logoScale: LOGO_SCALE }));
  };
  main.openHome();
  return desk;
}
