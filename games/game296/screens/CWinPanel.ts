import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { CRollingScore } from '../../../kits/class-per-file-studio/texts/CRollingTextController.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { GOLD, lettering } from './lettering.ts';

const RISE = 0.8;
const COUNT = 1;
/** Position measured from the centre of the panel. */
const STRIKER = { x: -248, y: 214, height: 560 };
const COLUMN = 165;
const SCORE_Y = -84;

/** The result of a series, with the striker, and buttons for the menu and a new series. */
export class CWinPanel {
  // The buttons work only after the panel has arrived. The home button lies where the ball was, and a player who swipes
  // once more must not press it.
  private readonly panel = new SlidingPanel({ panel: 'msg_box', seconds: RISE, arrived: () => this.setArmed(true) });
  private readonly buttons: CGfxButton[];

  constructor(score: number, isBest: boolean) {
    const { content, layer } = this.panel;
    const { tweens } = layer;
    const sparks = new Sparks(content, tweens, { hasLight: false });
    // The striker is sad about less than half of the best score.
    const isGlad = isBest || (score > 0 && score >= visit.s_iBestScore / 2);
    new Hero(content, tweens, isGlad ? 'hero_glad' : 'hero_sad', STRIKER, isGlad ? 0.4 : 1.4);
    const heading = isBest ? texts.TEXT_NEW_BEST : texts.TEXT_GAMEOVER;
    const write = (text: string, y: number, size: number, colour?: string) =>
      content.addChild(new GameText(text, COLUMN, y, { ...lettering(size, colour), baseline: 'middle' }));
    write(heading, -202, 50);
    const result = write('0', SCORE_Y, 136, GOLD);
    tweens.after(RISE / 2, () => new CRollingScore().rolling(result, null, score, COUNT * 1000));
    write(`${texts.TEXT_BEST} ${visit.s_iBestScore}`, 30, 38);

    const home = new CGfxButton(COLUMN - 105, 144, getSprite('but_home'), content);
    const restart = new CGfxButton(COLUMN + 85, 138, getSprite('but_restart'), content);
    home.setSize(0.9);
    restart.setSize(1.15);
    home.addEventListener(ON_MOUSE_UP, this._onExit, this);
    restart.addEventListener(ON_MOUSE_UP, this._onRestart, this);
    restart.pulseAnimation();
    this.buttons = [home, restart];
    this.setArmed(false);

    playSound(isBest ? 'new_best' : 'full_time', 1, false);
    if (isBest) tweens.after(RISE / 2 + COUNT, () => sparks.fly({ x: COLUMN, y: SCORE_Y }, true));
    main().trigger('save_score', [score]);
    main().trigger('share_event', [score]);
    this.countForAdvert();
  }

  private countForAdvert(): void {
    if (globals.s_iAdsLevel < settings.NUM_LEVEL_FOR_ADS) globals.s_iAdsLevel++;
    else {
      globals.s_iAdsLevel = 1;
      main().trigger('show_interlevel_ad');
    }
  }

  private setArmed(isArmed: boolean): void {
    for (const button of this.buttons) button.setClickable(isArmed);
  }

  private _onExit(): void {
    globals.s_oGame?.onExit?.();
  }

  private _onRestart(): void {
    this.setArmed(false);
    this.panel.leave();
    (globals.s_oGame as CGame).restartLevel();
  }
}
