import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { CLevelBut } from '../../kits/class-per-file-studio/widgets/CLevelBut.ts';
import { settings, visit } from './globals.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CBall } from './screens/CBall.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CInterface } from './screens/CInterface.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CLevelSettings } from './screens/CLevelSettings.ts';
import { CMenu } from './screens/CMenu.ts';
import { CMsgBox } from './screens/CMsgBox.ts';
import { CPanelTutorial } from './screens/CPanelTutorial.ts';
import { CPause } from './screens/CPause.ts';
import { CScoreRod } from './screens/CScoreRod.ts';
import { CSelectPlayers } from './screens/CSelectPlayers.ts';
import { CStick } from './screens/CStick.ts';
import { TableFootball } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, visit, texts], {
  CMain: TableFootball,
  CMenu,
  CSelectPlayers,
  CLevelMenu,
  CLevelBut,
  CLevelSettings,
  CGame,
  CInterface,
  CScoreRod,
  CBall,
  CStick,
  CPause,
  CPanelTutorial,
  CEndPanel,
  CMsgBox,
  CAreYouSurePanel,
  CCreditsPanel,
});
