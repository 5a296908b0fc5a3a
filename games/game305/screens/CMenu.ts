import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { getItem } from '../../../kits/class-per-file-studio/storage.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { cubic } from '../../../platform/ease.ts';
import { wholeNumber } from '../../../platform/storage.ts';
import { BEST_SCORE_KEY, settings, TOTAL_SCORE_KEY, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CMsgBox } from './CMsgBox.ts';
import { lettering } from './lettering.ts';

const { CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF } = settings;

/** The title screen. */
export class CMenu extends CornerScreen {
  private readonly _oBestScoreText: GameText;
  private _oCreditsPanel: CCreditsPanel | null = null;

  constructor() {
    super('s_oMenu');
    visit.s_bFirstTimePlaying = true;
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');

    const _oGameLogo = layer.addChild(createCentred(getSprite('logo_menu'), CANVAS_WIDTH_HALF, -150));
    layer.tweens.to(_oGameLogo, { y: CANVAS_HEIGHT_HALF - 100 }, 1, { ease: cubic.out });

    this._oBestScoreText = new GameText(`${texts.TEXT_BEST_SCORE}: 0`, CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF + 150, {
      ...lettering(36),
      wrap: 450,
    });
    this._oBestScoreText.visible = false;
    layer.addChild(this._oBestScoreText);

    const _oButPlay = new CGfxButton(CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF + 391, getSprite('but_play'), layer);
    _oButPlay.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    _oButPlay.pulseAnimation();

    const _oButCredits = new CGfxButton(0, 0, getSprite('but_credits'), layer);
    _oButCredits.addEventListener(ON_MOUSE_UP, this._onCredits, this);
    this.addCorners({ margin: 20, left: [_oButCredits, 'fullscreen'], right: ['audio'] });

    fadeFromBlack(layer);
    this.readScores();
  }

  update(): void {}

  exitFromCredits(): void {
    this._oCreditsPanel = null;
  }

  private readScores(): void {
    if (!globals.s_bStorageAvailable) {
      new CMsgBox(texts.TEXT_ERR_LS, this.layer);
      return;
    }
    visit.s_iTotalScore = wholeNumber(getItem(TOTAL_SCORE_KEY), 0);
    const best = getItem(BEST_SCORE_KEY);
    visit.s_iBestScore = wholeNumber(best, 0);
    this._oBestScoreText.visible = best !== null;
    this._oBestScoreText.setText(`${texts.TEXT_BEST_SCORE}: ${visit.s_iBestScore}`);
  }

  private _onButPlayRelease(): void {
    // Another finger may have pressed the button just before the credits opened.
    if (this._oCreditsPanel) return;
    this.unload();
    main().gotoGame();
  }

  private _onCredits(): void {
    if (this._oCreditsPanel) return;
    this._oCreditsPanel = new CCreditsPanel();
  }
}
