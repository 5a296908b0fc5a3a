import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { settings, visit } from './globals.ts';
import { publishGameScreen } from './page-names.ts';
import { CAreYouSurePanel } from './screens/CAreYouSurePanel.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CHelpPanel } from './screens/CHelpPanel.ts';
import { CInterface } from './screens/CInterface.ts';
import { CMenu } from './screens/CMenu.ts';
import { CMsgBox } from './screens/CMsgBox.ts';
import { SwipeBasketball } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, visit, texts], {
  CMain: SwipeBasketball,
  CMenu,
  CGame,
  CInterface,
  CHelpPanel,
  CEndPanel,
  CCreditsPanel,
  CMsgBox,
  CAreYouSurePanel,
});
publishGameScreen();
