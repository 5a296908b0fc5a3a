import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound, setVolume, soundPlaying } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings } from '../page-names.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
const LOGO = { x: 140, y: 84 };

/** The title screen. */
export class CMenu extends CornerScreen {
  private _oCreditsPanel: CCreditsPanel | null = null;

  constructor() {
    super('s_oMenu');
    setVolume('soundtrack', 1);
    // The crowd waits for the game.
    if (soundPlaying('crowd_cheering')) setVolume('crowd_cheering', 0);
    else playSound('crowd_cheering', 0, true);
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'game_around');
    layer.addChild(createBitmap(getSprite('logo_menu'))).position.set(LOGO.x, LOGO.y);
    const play = new CGfxButton(CANVAS_WIDTH / 2, CANVAS_HEIGHT - 225, getSprite('but_play'), layer);
    play.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    play.pulseAnimation();
    const credits = new CGfxButton(0, 0, getSprite('but_credits'), layer);
    credits.addEventListener(ON_MOUSE_UP, this._onCreditsBut, this);
    this.addCorners({ left: [credits, 'fullscreen'], right: ['audio'] });
    fadeFromBlack(layer);
  }

  exitFromCredits(): void {
    this._oCreditsPanel = null;
  }

  private _onButPlayRelease(): void {
    // Pressed by another finger before the credits opened.
    if (this._oCreditsPanel) return;
    this.unload();
    main().trigger('start_session');
    main().gotoGame();
  }

  private _onCreditsBut(): void {
    this._oCreditsPanel ??= new CCreditsPanel();
  }
}
