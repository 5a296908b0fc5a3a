import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { CRollingScore } from '../../../kits/class-per-file-studio/texts/CRollingTextController.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings, visit } from '../page-names.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { GOLD, lettering } from './lettering.ts';

const RISE = 0.8;
const COUNT = 1;

/** The result of a series, with the ways on from there. */
export class CWinPanel {
  private readonly panel = new SlidingPanel({ panel: 'msg_box', seconds: RISE });
  private readonly buttons: CGfxButton[];

  constructor(score: number, isBest: boolean) {
    const { content, layer } = this.panel;
    const { tweens } = layer;
    const sparks = new Sparks(content, tweens, { hasLight: false });
    const heading = isBest ? texts.TEXT_NEW_BEST : texts.TEXT_GAMEOVER;
    const write = (text: string, y: number, size: number, colour?: string) =>
      content.addChild(new GameText(text, 0, y, { ...lettering(size, colour), baseline: 'middle' }));
    write(heading, -190, 48);
    const result = write('0', -92, 130, GOLD);
    tweens.after(RISE / 2, () => new CRollingScore().rolling(result, null, score, COUNT * 1000));
    write(`${texts.TEXT_BEST} ${visit.s_iBestScore}`, 2, 40);

    const home = new CGfxButton(-110, 122, getSprite('but_home'), content);
    const restart = new CGfxButton(110, 122, getSprite('but_restart'), content);
    home.addEventListener(ON_MOUSE_UP, this._onExit, this);
    restart.addEventListener(ON_MOUSE_UP, this._onRestart, this);
    restart.pulseAnimation();
    this.buttons = [home, restart];

    playSound(isBest ? 'new_best' : 'full_time', 1, false);
    if (isBest) tweens.after(RISE / 2 + COUNT, () => sparks.fly({ x: 0, y: -100 }, true));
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

  private _onExit(): void {
    globals.s_oGame?.onExit?.();
  }

  private _onRestart(): void {
    for (const button of this.buttons) button.disable();
    this.panel.leave();
    (globals.s_oGame as CGame).restartLevel();
  }
}
