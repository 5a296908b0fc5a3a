import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { settings, visit } from './globals.ts';
import { CBall } from './screens/CBall.ts';
import { CBatter } from './screens/CBatter.ts';
import { CCreditsPanel } from './screens/CCreditsPanel.ts';
import { CEndPanel } from './screens/CEndPanel.ts';
import { CGame } from './screens/CGame.ts';
import { CInterface } from './screens/CInterface.ts';
import { CMenu } from './screens/CMenu.ts';
import { CPanel } from './screens/CPanel.ts';
import { CPitcher } from './screens/CPitcher.ts';
import { CStadium } from './screens/CStadium.ts';
import { CStadiumBall } from './screens/CStadiumBall.ts';
import { Batting } from './start.ts';
import { texts } from './texts.ts';

publishGame([settings, visit, texts], {
  CMain: Batting,
  CMenu,
  CGame,
  CInterface,
  CEndPanel,
  CPanel,
  CBall,
  CBatter,
  CPitcher,
  CStadium,
  CStadiumBall,
  CCreditsPanel,
});
