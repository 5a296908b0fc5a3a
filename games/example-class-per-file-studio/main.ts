import { CMain } from '../../kits/class-per-file-studio/CMain.ts';
import { publishGame } from '../../kits/class-per-file-studio/page/publish-game.ts';
import { images, sounds } from './assets.ts';
import { HITS_KEY, settings } from './globals.ts';
import { CMenu } from './screens/CMenu.ts';

class Example extends CMain {
  constructor(record = {}) {
    super(record, {
      settings,
      images,
      sounds,
      soundtrackVolume: 1,
      storedKeys: [HITS_KEY],
      screens: { menu: () => new CMenu() },
      pressSound: { name: 'click', volume: 0.5 },
    });
  }
}

publishGame([settings], { CMain: Example, CMenu });
