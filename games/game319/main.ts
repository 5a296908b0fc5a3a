import { createOrthoGraphicCamera, resizeCanvas3D } from '../../kits/class-per-file-studio/ball-3d/create-camera.ts';
import { globals } from '../../kits/class-per-file-studio/globals.ts';
import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { CConfirmPanel } from '../../kits/class-per-file-studio/panels/CConfirmPanel.ts';
import { CLevelBut } from '../../kits/class-per-file-studio/widgets/CLevelBut.ts';
import { settings, visit } from './globals.ts';
import { CScenario } from './rules/CScenario.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CBall } from './screens/CBall.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CGloves } from './screens/CGloves.ts';
import { CGoal } from './screens/CGoal.ts';
import { CHelpPanel } from './screens/CHelpPanel.ts';
import { CInterface } from './screens/CInterface.ts';
import { CLevelMenu } from './screens/CLevelMenu.ts';
import { CLosePanel } from './screens/CLosePanel.ts';
import { CMenu } from './screens/CMenu.ts';
import { CMsgBox } from './screens/CMsgBox.ts';
import { COpponent } from './screens/COpponent.ts';
import { CPause } from './screens/CPause.ts';
import { CWinPanel } from './screens/CWinPanel.ts';
import { GlovesOn } from './start.ts';
import { texts } from './texts.ts';

/** For scripts of the page: another physics world with the game's settings. Its ball counts in the current match. */
class PageScenario extends CScenario {
  constructor() {
    super(settings, (globals.s_oGame as CGame | null) ?? {});
    visit.s_oScenario = this;
  }
}

publishGame([settings, visit, texts], {
  CMain: GlovesOn,
  CMenu,
  CLevelMenu,
  CLevelBut,
  CGame,
  CScenario: PageScenario,
  CBall,
  CGloves,
  CGoal,
  COpponent,
  CInterface,
  CHelpPanel,
  CWinPanel,
  CLosePanel,
  CPause,
  CAreYouSurePanel,
  CConfirmPanel,
  CMsgBox,
  CCreditsPanel,
  createOrthoGraphicCamera,
  resizeCanvas3D,
});
