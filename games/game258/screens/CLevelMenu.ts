import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { CLevelMenu as Levels } from '../../../kits/class-per-file-studio/panels/CLevelMenu.ts';
import { CTextButton } from '../../../kits/class-per-file-studio/widgets/CTextButton.ts';
import { settings, visit } from '../globals.ts';
import { chooseDifficulty } from '../rules/settings.ts';
import { texts } from '../texts.ts';
import { decorate } from './decorate.ts';
import { embolden } from './lettering.ts';

const COLUMN = 260;

/** The choice of the computer's level. */
export class CLevelMenu extends Levels {
  constructor() {
    const images = visit.ARRAY_IMG_LEVEL;
    const { width = 0, height = 0 } = images[0] ?? {};
    const names = [texts.TEXT_EASY, texts.TEXT_MEDIUM, texts.TEXT_HARD];
    super({
      levels: settings.NUM_LEVELS,
      decorate: (layer) => decorate(layer, texts.TEXT_SELECT_LEVEL, 70, 395),
      createButton: (x, y, index, parent) => {
        const { PRIMARY_FONT } = settings;
        const button = new CTextButton(
          ...([x, y, images[index]!, names[index]!, PRIMARY_FONT, '#DAA520', 50, parent, 'bottom'] as const),
        );
        embolden(button, 9, '#12143a');
        return button;
      },
      button: { width, height, gap: 5 },
      columnX: (column) => column * COLUMN,
      firstRowY: 0,
      page: { x: settings.CANVAS_WIDTH / 2, y: settings.CANVAS_HEIGHT / 2 },
      arrows: [],
      choose: (index) => {
        chooseDifficulty(settings, index);
        main().gotoGame();
        this.unload();
      },
    });
  }
}
