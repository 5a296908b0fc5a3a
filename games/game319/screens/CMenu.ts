import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, main, stage } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { CConfirmPanel } from '../../../kits/class-per-file-studio/panels/CConfirmPanel.ts';
import { ON_BUT_NO_DOWN, ON_BUT_YES_DOWN, ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { settle } from '../../../kits/class-per-file-studio/settle.ts';
import { sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { clearAllItem, getItem } from '../../../kits/class-per-file-studio/storage.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { progress } from '../page-names.ts';
import { LEVEL_KEY, noScores, SCORES_KEY, storedLevel, storedScores } from '../rules/progress.ts';
import { texts } from '../texts.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CMsgBox } from './CMsgBox.ts';
import { lettering } from './lettering.ts';

/** The title screen. */
export class CMenu extends CornerScreen {
  private _oConfirm: CConfirmPanel | null = null;

  constructor(private readonly iLevels: number) {
    super('s_oMenu');
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');
    const button = (x: number, y: number, image: string, release: () => void) => {
      const made = new CGfxButton(x, y, getSprite(image), layer);
      made.addEventListener(ON_MOUSE_UP, release, this);
      return made;
    };
    const stored = getItem(LEVEL_KEY);
    if (stored === null) {
      this.resetArrayScores();
      button(640, 584, 'but_play', this._onButPlayRelease).pulseAnimation();
    } else {
      progress.s_iLastLevel = storedLevel(stored, iLevels);
      progress.s_aScores = storedScores(getItem(SCORES_KEY), iLevels);
      button(440, 538, 'but_play_anew', this._onButPlayRelease);
      button(840, 538, 'but_continue_big', this._onButContinueRelease).pulseAnimation();
    }
    this.addCorners({ left: [button(0, 0, 'but_info', this._onButInfoRelease)], right: ['audio', 'fullscreen'] });
    fadeFromBlack(layer);
    settle(layer);
    if (!globals.s_bStorageAvailable) new CMsgBox(texts.TEXT_ERR_LS, stage());
  }

  resetArrayScores(): void {
    progress.s_aScores = noScores(this.iLevels);
  }

  /** What is stored would be lost: that takes a second yes. */
  _onButPlayRelease(): void {
    if (getItem(LEVEL_KEY) === null) {
      this.openLevels();
      return;
    }
    if (this._oConfirm) return;
    this._oConfirm = new CConfirmPanel(texts.TEXT_RESET, { ...lettering(33), wrap: 560 });
    this._oConfirm.addEventListener(ON_BUT_NO_DOWN, this._onButNo, this);
    this._oConfirm.addEventListener(ON_BUT_YES_DOWN, this._onButYes, this);
  }

  _onButContinueRelease(): void {
    this.openLevels();
  }

  _onButNo(): void {
    this._oConfirm?.unload();
    this._oConfirm = null;
  }

  _onButYes(): void {
    clearAllItem();
    this._onButNo();
    progress.s_iLastLevel = 1;
    this.resetArrayScores();
    this.openLevels();
  }

  _onButInfoRelease(): void {
    new CCreditsPanel();
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('but_info').height);
  }

  private openLevels(): void {
    this.unload();
    main().gotoLevelMenu();
  }
}
