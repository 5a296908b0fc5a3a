import { createOrthoGraphicCamera, resizeCanvas3D } from '../../kits/class-per-file-studio/ball-3d/create-camera.ts';
import { globals } from '../../kits/class-per-file-studio/globals.ts';
import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { CRollingScore } from '../../kits/class-per-file-studio/texts/CRollingTextController.ts';
import { settings, visit } from './page-names.ts';
import { CScenario } from './rules/CScenario.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CBall } from './screens/CBall.ts';
import { CGame } from './screens/CGame.ts';
import { CGoal } from './screens/CGoal.ts';
import { CGoalKeeper } from './screens/CGoalKeeper.ts';
import { CHandSwipeAnim } from './screens/CHandSwipeAnim.ts';
import { CHelpText } from './screens/CHelpText.ts';
import { CInterface } from './screens/CInterface.ts';
import { CLaunchBoard } from './screens/CLaunchBoard.ts';
import { CMenu } from './screens/CMenu.ts';
import { CPause } from './screens/CPause.ts';
import { CPlayer } from './screens/CPlayer.ts';
import { CScoreBoard } from './screens/CScoreBoard.ts';
import { CStartBall } from './screens/CStartBall.ts';
import { CWinPanel } from './screens/CWinPanel.ts';
import { PenaltyKick } from './start.ts';
import { texts } from './texts.ts';

/** For scripts of the page: another world with the game's numbers. What the ball meets in it counts in the series. */
class PageScenario extends CScenario {
  constructor() {
    super(settings, (globals.s_oGame as CGame | null) ?? {});
    visit.s_oScenario = this;
  }
}

publishGame([settings, visit, texts], {
  CMain: PenaltyKick,
  CMenu,
  CGame,
  CScenario: PageScenario,
  CBall,
  CGoal,
  CGoalKeeper,
  CPlayer,
  CStartBall,
  CHandSwipeAnim,
  CInterface,
  CScoreBoard,
  CLaunchBoard,
  CHelpText,
  CWinPanel,
  CPause,
  CAreYouSurePanel,
  CRollingScore,
  createOrthoGraphicCamera,
  resizeCanvas3D,
});
