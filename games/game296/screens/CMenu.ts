import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, main } from '../../../kits/class-per-file-studio/globals.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { getItem } from '../../../kits/class-per-file-studio/storage.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { wholeNumber } from '../../../platform/storage.ts';
import { bestScoreKey, settings, visit } from '../page-names.ts';

/** The first screen: one button that starts a series. */
export class CMenu extends CornerScreen {
  constructor() {
    super('s_oMenu');
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
    const play = new CGfxButton(CANVAS_WIDTH / 2 + 110, CANVAS_HEIGHT - 130, getSprite('but_play'), layer);
    play.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    play.pulseAnimation();
    this.addCorners({ right: ['audio'] });
    visit.s_iBestScore = wholeNumber(getItem(bestScoreKey()), 0);
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('audio_icon').height);
  }

  private _onButPlayRelease(): void {
    this.unload();
    main().gotoGame();
  }
}
