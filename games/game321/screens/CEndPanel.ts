import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { addGoSign } from '../../../kits/class-per-file-studio/panels/go-sign.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { settle } from '../../../kits/class-per-file-studio/settle.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { GameText, type TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { quart } from '../../../platform/ease.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { settings } from '../page-names.ts';
import { course } from '../rules/shots.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { CSkeet } from './CSkeet.ts';
import { GOLD, lettering } from './lettering.ts';

/** More hits than these earn praise. */
const GOOD = 15;
/** From the panel's upper edge; the rest from there. */
const TITLE = 62;
const LINES = { hits: 66, ratio: 122, total: 196 };
const SIGN_X = -52;
const NUMBER_X = 4;

/** The result: a tap anywhere leads back to the menu. */
export class CEndPanel {
  private readonly panel = new SlidingPanel({ panel: 'small_panel', seconds: 0.5, ease: quart.in });
  private isPressed = false;

  constructor(score: number, hits: number, shots: number) {
    const { content } = this.panel;
    const isGood = hits > GOOD;
    playSound(isGood ? 'applauses' : 'game_over', 1, false);
    const top = TITLE - getSprite('small_panel').height / 2;
    const write = (text: string, x: number, y: number, style: TextOptions) =>
      content.addChild(new GameText(text, x, y, { ...style, baseline: 'middle' }));
    write(isGood ? texts.TEXT_CONGRATULATIONS : texts.TEXT_BADSCORE, 0, top, { ...lettering(42), wrap: 480 });

    const target = { x: SIGN_X, y: top + LINES.hits };
    new CSkeet(target.x, target.y, content, target.x, target.y, settings.SKEET_LINEAR, 0, -1);
    write(`${hits} / ${course.SHOT.length}`, NUMBER_X, target.y, { ...lettering(34), align: 'left' });
    content.addChild(createCentred(getSprite('scope'), SIGN_X, top + LINES.ratio)).scale.set(0.4);
    write(ratio(hits, shots), NUMBER_X, top + LINES.ratio, { ...lettering(34), align: 'left' });
    write(`${texts.TEXT_TOTAL_SCORE} ${score}`, 0, top + LINES.total, { ...lettering(42, GOLD), wrap: 500 });

    addGoSign(content, this.panel.layer.tweens, getSprite('small_panel'));
    main().trigger('save_score', [score, 'standard']);
    main().trigger('share_event', [score]);
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExit(), hand: true };
    listen(this.panel.shade, tap);
    listen(content, tap);
    settle(this.panel.layer);
  }

  unload(): void {
    this.panel.layer.remove();
  }

  private _onExit(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    main().trigger('show_interlevel_ad');
    this.panel.leave(() => (globals.s_oGame as CGame | null)?.onExit());
  }
}

/** Shots that hit, of a hundred. */
const ratio = (hits: number, shots: number) => (shots === 0 ? '0%' : `${((hits / shots) * 100).toFixed(1)}%`);
