import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import {
  CRollingTextController,
  EASE_CUBIC_OUT,
} from '../../kits/class-per-file-studio/texts/CRollingTextController.ts';
import { settings } from './globals.ts';
import { course } from './rules/shots.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CHelpPanel } from './screens/CHelpPanel.ts';
import { CIndicator } from './screens/CIndicator.ts';
import { CInterface } from './screens/CInterface.ts';
import { CJoypad } from './screens/CJoypad.ts';
import { CMenu } from './screens/CMenu.ts';
import { CPlayer } from './screens/CPlayer.ts';
import { CScope } from './screens/CScope.ts';
import { CScoreText } from './screens/CScoreText.ts';
import { CSkeet } from './screens/CSkeet.ts';
import { onKeyDown, onKeyUp } from './screens/keys.ts';
import { Skeet } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, course, texts], {
  CMain: Skeet,
  CMenu,
  CGame,
  CInterface,
  CHelpPanel,
  CEndPanel,
  CSkeet,
  CScope,
  CPlayer,
  CJoypad,
  CIndicator,
  CScoreText,
  CCreditsPanel,
  CAreYouSurePanel,
  CRollingTextController,
  EASE_CUBIC_OUT,
  onKeyDown,
  onKeyUp,
});
