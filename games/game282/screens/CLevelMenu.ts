import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { CLevelMenu as Levels } from '../../../kits/class-per-file-studio/panels/CLevelMenu.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { CLevelBut } from '../../../kits/class-per-file-studio/widgets/CLevelBut.ts';
import { settings, tournament } from '../globals.ts';
import { texts } from '../texts.ts';
import { decorate } from './decorate.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT, EDGEBOARD_X } = settings;
const GAP = 5;
const BOARD_Y = 511;
/** Distance from the middle of a level's picture to the middle of the button in it. */
const NUMBER_ASIDE = 7;
/** The board fills at most this share of the window's width. */
const SEEN = 0.94;

/** The choice of a tournament level. */
export class CLevelMenu extends Levels {
  constructor() {
    const { width, height } = getSprite('but_level');
    const unlocked = tournament().readUnlocked();
    globals.s_iLastLevel = unlocked;
    super({
      levels: tournament().getNumLevel(),
      decorate(layer, board) {
        board.addChild(createCentred(getSprite('level_board'), CANVAS_WIDTH / 2, BOARD_Y));
        decorate(layer, texts.TEXT_SELECT_LEVEL, [CANVAS_WIDTH / 2 - 500, 120, 1000, 250], board);
      },
      createButton(x, y, index, parent) {
        const button = new CLevelBut(x, y, index + 1, getSprite('but_level'), index < unlocked, parent);
        // The button clicks when it is released, so it has no sound when it is pressed.
        button.setMuted(true);
        if (index === unlocked - 1) button.pulseAnimation();
        return button;
      },
      button: { width: width / 2, height, gap: GAP },
      columnX: (column, columns) => column * Math.floor((CANVAS_WIDTH - 2 * EDGEBOARD_X) / columns),
      firstRowY: 0,
      page: { x: CANVAS_WIDTH / 2 + NUMBER_ASIDE, y: CANVAS_HEIGHT / 2 },
      arrows: [
        { image: 'skip_arrow', x: CANVAS_WIDTH / 2 + 300, y: CANVAS_HEIGHT / 2 + 350, turn: 0 },
        { image: 'skip_arrow_left', x: CANVAS_WIDTH / 2 - 300, y: CANVAS_HEIGHT / 2 + 350, turn: 0 },
      ],
      choose: (index) => {
        main().trigger('start_level', [index]);
        tournament().loadLevel(index);
        main().gotoGame();
        this.unload();
      },
    });
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { board } = this;
    const { left, right } = seenArea();
    board.pivot.set(CANVAS_WIDTH / 2, CANVAS_HEIGHT / 2);
    board.position.copyFrom(board.pivot);
    board.scale.set(Math.min(1, (SEEN * (right - left)) / getSprite('level_board').width));
  }
}
