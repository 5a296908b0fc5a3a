import { createOrthoGraphicCamera, resizeCanvas3D } from '../../kits/class-per-file-studio/ball-3d/create-camera.ts';
import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { CRollingScore } from '../../kits/class-per-file-studio/texts/CRollingTextController.ts';
import { settings, visit } from './globals.ts';
import { pageClasses } from './page-classes.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CGame } from './screens/CGame.ts';
import { CHelpText } from './screens/CHelpText.ts';
import { CInterface } from './screens/CInterface.ts';
import { CLaunchBoard } from './screens/CLaunchBoard.ts';
import { CMenu } from './screens/CMenu.ts';
import { CPause } from './screens/CPause.ts';
import { CScoreBoard } from './screens/CScoreBoard.ts';
import { PenaltyKick } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, visit, texts], {
  CMain: PenaltyKick,
  CMenu,
  CGame,
  CInterface,
  CScoreBoard,
  CLaunchBoard,
  CHelpText,
  CPause,
  CAreYouSurePanel,
  CRollingScore,
  ...pageClasses,
  createOrthoGraphicCamera,
  resizeCanvas3D,
});
