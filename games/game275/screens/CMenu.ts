import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound, setVolume, soundPlaying } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { later } from '../assets.ts';
import { settings } from '../globals.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
/** Pixels per canvas unit in the pictures of title and ball. */
const FINE = 1.5;
const LOGO = { image: 'logo_menu', x: 140, y: 84 };
const BALL = { image: 'menu_ball', x: 446, y: 396 };
/** The batter stands above the button, which would otherwise hide the legs. */
const BATTER = { x: 292, y: 664, height: 500 };

/** The title screen. */
export class CMenu extends CornerScreen {
  private _oCreditsPanel: CCreditsPanel | null = null;

  constructor() {
    super('s_oMenu');
    setVolume('soundtrack', 1);
    // The crowd is silent until a game starts.
    if (soundPlaying('crowd_cheering')) setVolume('crowd_cheering', 0);
    else playSound('crowd_cheering', 0, true);
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'game_around');
    new Hero(layer, layer.tweens, 'menu_batter', BATTER, 0.9);
    for (const { image, x, y } of [BALL, LOGO]) {
      const picture = layer.addChild(createBitmap(getSprite(image)));
      picture.position.set(x, y);
      picture.scale.set(1 / FINE);
    }
    const play = new CGfxButton(CANVAS_WIDTH / 2, CANVAS_HEIGHT - 225, getSprite('but_play'), layer);
    play.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    play.pulseAnimation();
    const credits = new CGfxButton(0, 0, getSprite('but_credits'), layer);
    credits.addEventListener(ON_MOUSE_UP, this._onCreditsBut, this);
    this.addCorners({ left: [credits, 'fullscreen'], right: ['audio'] });
    fadeFromBlack(layer);
    warmUp(layer, [...later.play, ...later.stadium]);
  }

  exitFromCredits(): void {
    this._oCreditsPanel = null;
  }

  private _onButPlayRelease(): void {
    // Another finger may have opened the credits while this one held the button.
    if (this._oCreditsPanel) return;
    this.unload();
    main().trigger('start_session');
    main().gotoGame();
  }

  private _onCreditsBut(): void {
    this._oCreditsPanel ??= new CCreditsPanel();
  }
}
