import { CGfxButton } from '../../../kits/class-per-file-studio/CGfxButton.ts';
import { createAudioToggle, createFullscreenToggle } from '../../../kits/class-per-file-studio/CornerToggles.ts';
import type { CToggle } from '../../../kits/class-per-file-studio/CToggle.ts';
import { getSprite, globals, liveScreens, main, type Screen } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { createCentred } from '../../../kits/class-per-file-studio/sprites.ts';
import { getItem } from '../../../kits/class-per-file-studio/storage.ts';
import { GameText } from '../../../kits/class-per-file-studio/text.ts';
import { cubic } from '../../../platform/ease.ts';
import { wholeNumber } from '../../../platform/storage.ts';
import { BEST_SCORE_KEY, settings, TOTAL_SCORE_KEY, visit } from '../page.ts';
import { texts } from '../texts.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CMsgBox } from './CMsgBox.ts';
import { addHall } from './hall.ts';
import { lettering } from './lettering.ts';

const { CANVAS_WIDTH, CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF } = settings;

/** The title screen. */
export class CMenu implements Screen {
  private readonly _oMenuContainer = new Layer();
  private readonly _oBestScoreText: GameText;
  private readonly _oButCredits: CGfxButton;
  private readonly _oAudioToggle: CToggle | undefined;
  private readonly _oButFullscreen: CToggle | undefined;
  private readonly _pStartPosCredits: { x: number; y: number };
  private readonly _pStartPosAudio: { x: number; y: number };
  private readonly _pStartPosFullscreen: { x: number; y: number };
  private _oCreditsPanel: CCreditsPanel | null = null;

  constructor() {
    globals.s_oMenu = this;
    liveScreens.add(this);
    visit.s_bFirstTimePlaying = true;
    const layer = this._oMenuContainer;
    addHall(layer, 'bg_menu');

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

    const credits = getSprite('but_credits');
    this._pStartPosCredits = { x: 20 + credits.width / 2, y: credits.height / 2 + 10 };
    this._oButCredits = new CGfxButton(0, 0, credits, layer);
    this._oButCredits.addEventListener(ON_MOUSE_UP, this._onCredits, this);

    const audio = getSprite('audio_icon');
    this._pStartPosAudio = { x: CANVAS_WIDTH - audio.width / 4 - 20, y: audio.height / 2 + 10 };
    this._oAudioToggle = createAudioToggle(0, 0, layer);

    const besideCredits = this._pStartPosCredits.x + getSprite('but_fullscreen').width / 2 + 10;
    this._pStartPosFullscreen = { x: besideCredits, y: this._pStartPosCredits.y };
    this._oButFullscreen = createFullscreenToggle(0, 0, layer);

    fadeFromBlack(layer);
    this.readScores();
    this.refreshButtonPos(globals.s_iOffsetX, globals.s_iOffsetY);
  }

  update(): void {}

  refreshButtonPos(offsetX: number, offsetY: number): void {
    const { _pStartPosCredits: credits, _pStartPosAudio: audio, _pStartPosFullscreen: full } = this;
    this._oButCredits.setPosition(credits.x + offsetX, credits.y + offsetY);
    this._oAudioToggle?.setPosition(audio.x - offsetX, audio.y + offsetY);
    this._oButFullscreen?.setPosition(full.x + offsetX, full.y + offsetY);
  }

  resetFullscreenBut(): void {
    this._oButFullscreen?.setActive(globals.s_bFullscreen);
  }

  exitFromCredits(): void {
    this._oCreditsPanel = null;
  }

  unload(): void {
    liveScreens.delete(this);
    this._oMenuContainer.remove();
    if (globals.s_oMenu === this) globals.s_oMenu = null;
  }

  private readScores(): void {
    if (!globals.s_bStorageAvailable) {
      new CMsgBox(texts.TEXT_ERR_LS, this._oMenuContainer);
      return;
    }
    visit.s_iTotalScore = wholeNumber(getItem(TOTAL_SCORE_KEY), 0);
    const best = getItem(BEST_SCORE_KEY);
    visit.s_iBestScore = wholeNumber(best, 0);
    this._oBestScoreText.visible = best !== null;
    this._oBestScoreText.setText(`${texts.TEXT_BEST_SCORE}: ${visit.s_iBestScore}`);
  }

  private _onButPlayRelease(): void {
    // Pressed by another finger before the credits opened.
    if (this._oCreditsPanel) return;
    this.unload();
    main().gotoGame();
  }

  private _onCredits(): void {
    if (this._oCreditsPanel) return;
    this._oCreditsPanel = new CCreditsPanel();
  }
}
