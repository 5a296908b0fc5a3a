import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { settings, visit } from './globals.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CBall } from './screens/CBall.ts';
import { CBallTrajectory } from './screens/CBallTrajectory.ts';
import { CBonusMalus } from './screens/CBonusMalus.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CInterface } from './screens/CInterface.ts';
import { CLevelBut } from './screens/CLevelBut.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CMenu } from './screens/CMenu.ts';
import { CPanelTutorial } from './screens/CPanelTutorial.ts';
import { CPause } from './screens/CPause.ts';
import { CSelectPlayers } from './screens/CSelectPlayers.ts';
import { CStick } from './screens/CStick.ts';
import { PaddleFootball } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, visit, texts], {
  CMain: PaddleFootball,
  CMenu,
  CSelectPlayers,
  CLevelMenu,
  CLevelBut,
  CGame,
  CInterface,
  CBall,
  CBallTrajectory,
  CStick,
  CBonusMalus,
  CPause,
  CPanelTutorial,
  CEndPanel,
  CAreYouSurePanel,
  CCreditsPanel,
});
