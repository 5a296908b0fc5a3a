import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { CLevelMenu as Levels } from '../../../kits/class-per-file-studio/panels/CLevelMenu.ts';
import { sizeForPanel, sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CLevelBut } from '../../../kits/class-per-file-studio/widgets/CLevelBut.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import { CGoal } from './CGoal.ts';
import { lettering } from './lettering.ts';

const { CANVAS_WIDTH, CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF, EDGEBOARD_X } = settings;

/** Size of a match's button. It keeps the buttons apart even if their pictures are missing. */
const BUTTON = { width: 132, height: 134, gap: 5 };
/** Scale of the panel. It leaves space for the buttons in the corners. */
const BESIDE_CORNERS = 0.93;

/** The menu of all matches. A win unlocks the next match. */
export class CLevelMenu extends Levels {
  constructor(iLevels: number) {
    const last = Math.min(Number(globals.s_iLastLevel), iLevels);
    super({
      levels: iLevels,
      decorate(layer, board) {
        addBackground(layer, 'bg_game', 'game_around');
        new CGoal(0, 0, getSprite('goal'), null, layer);
        const plate = board.addChild(createCentred(getSprite('msg_box'), CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF));
        plate.scale.set(BESIDE_CORNERS);
        board.addChild(new GameText(texts.TEXT_SELECT_A_LEVEL, CANVAS_WIDTH_HALF, 206, lettering(60)));
      },
      createButton(x, y, index, parent) {
        const button = new CLevelBut(x, y, index + 1, getSprite('but_level'), index < last, parent);
        // The button plays its own sound when it is released.
        button.setMuted(true);
        if (index === last - 1) button.pulseAnimation();
        return button;
      },
      button: BUTTON,
      columnX: (column, columns) => column * (Math.floor((CANVAS_WIDTH + EDGEBOARD_X) / columns) / 2),
      firstRowY: -165,
      page: { x: CANVAS_WIDTH_HALF, y: 520, hangs: true },
      // The arrows appear only if a web page sets more matches, or fewer matches per menu page.
      arrows: [
        { image: 'but_continue', x: CANVAS_WIDTH - 180, y: CANVAS_HEIGHT_HALF, turn: 0 },
        { image: 'but_continue', x: 180, y: CANVAS_HEIGHT_HALF, turn: 180 },
      ],
      choose: (index) => {
        this.unload();
        main().gotoGame(index);
      },
    });
    fadeFromBlack(this.layer);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { board } = this;
    board.pivot.set(CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF);
    board.position.copyFrom(board.pivot);
    board.scale.set(sizeForPanel(BESIDE_CORNERS * getSprite('msg_box').width));
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('but_exit').height);
  }
}
