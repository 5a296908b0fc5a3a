import { renderBackground } from '../../kits/canvas-studio/background.ts';
import type { ButtonDescriptor } from '../../kits/canvas-studio/buttons.ts';
import { AnimSprite } from '../../kits/canvas-studio/sprites.ts';
import { ArcheryView } from './play/archery-view.ts';
import { Bird } from './play/birds.ts';
import { Bow } from './play/bow.ts';
import { Drifter } from './play/drifters.ts';
import { Firework } from './play/firework.ts';
import { Hud } from './play/hud.ts';
import { ScrollGround } from './play/scroll-ground.ts';
import { Tutorial } from './play/tutorial.ts';
import { ArcheryRecord } from './rules/record.ts';
import { ScreenPanel } from './screens/panel.ts';
import { initArrowFire, initNextShot } from './screens/play.ts';
import { initChallengeFail } from './screens/result.ts';
import type { Archery } from './world.ts';

/** The game's parts as classes of the page, which knows only one game. */
export const pageClasses = (game: Archery) => ({
  Elements: {
    Firework,
    ArcheryView: class extends ArcheryView {
      constructor(isStartScreen = false) {
        super(game, isStartScreen);
      }
    },
    Bow: class extends Bow {
      constructor() {
        super(game, () => initArrowFire(game));
      }
    },
    Hud: class extends Hud {
      constructor() {
        super(game, { next: () => initNextShot(game), runOver: () => initChallengeFail(game) });
      }
    },
    ScrollGround: class extends ScrollGround {
      constructor() {
        super(game);
      }
    },
    Panel: class extends ScreenPanel {
      constructor(panelType: string, aButs: ButtonDescriptor[] = []) {
        super(game, panelType, aButs, () => undefined);
      }
    },
    Background: class {
      render(): void {
        renderBackground(game.studio.ctx, game.studio.assetLib.getImg('background'));
      }
    },
    Bird: class extends Bird {
      constructor() {
        super(game);
      }
    },
    Drifters: class extends Drifter {
      constructor(x = 0, y = 0) {
        super(game, x, y);
      }
    },
    Tutorial: class extends Tutorial {
      constructor() {
        super(game);
      }
    },
  },
  Utils: {
    AnimSprite,
    SaveDataHandler: class extends ArcheryRecord {
      constructor(saveDataId: string) {
        super(saveDataId, game.studio.store, game.studio.world.page);
      }
    },
  },
});
