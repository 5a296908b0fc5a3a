import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { addGoSign } from '../../../kits/class-per-file-studio/panels/go-sign.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { GameText, type TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { quad, quart } from '../../../platform/ease.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { settings } from '../globals.ts';
import { course } from '../rules/shots.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { CSkeet } from './CSkeet.ts';
import { GOLD, lettering } from './lettering.ts';

const PANEL = 'general_panel';
/** The player gets praise for more hits than this. */
const GOOD = 15;
/** Positions measured from the centre of the panel: the shooter, and the texts beside her. */
const SHOOTER = { x: -242, y: 196, height: 500 };
const COLUMN = 112;
const ROWS = { title: -188, total: -134, score: -58, hits: 52, ratio: 112 };
const SIGN_X = COLUMN - 78;
const NUMBER_X = COLUMN - 26;
const COUNT = 0.8;

/** The result of a game. A tap anywhere leads back to the menu. */
export class CEndPanel {
  private readonly panel = new SlidingPanel({
    panel: PANEL,
    seconds: 0.5,
    ease: quart.in,
    // Ignore earlier taps, because the player may still be shooting.
    arrived: () => this.takeTaps(),
  });
  private isPressed = false;

  constructor(score: number, hits: number, shots: number) {
    const { content } = this.panel;
    const isGood = hits > GOOD;
    playSound(isGood ? 'applauses' : 'game_over', 1, false);
    const { tweens } = this.panel.layer;
    new Hero(content, tweens, isGood ? 'hero_glad' : 'hero_sad', SHOOTER, isGood ? 0.4 : 1.4);
    const write = (text: string, x: number, y: number, style: TextOptions) =>
      content.addChild(new GameText(text, x, y, { ...style, baseline: 'middle' }));
    write(isGood ? texts.TEXT_CONGRATULATIONS : texts.TEXT_BADSCORE, COLUMN, ROWS.title, lettering(38));
    write(texts.TEXT_TOTAL_SCORE, COLUMN, ROWS.total, lettering(26));
    content.addChild(createCentred(getSprite('score_slot'), COLUMN, ROWS.score));
    const total = write('0', COLUMN, ROWS.score, lettering(100, GOLD));
    const count = (value: number) => total.setText(String(Math.round(value)));
    tweens.value(0, score, COUNT, count, { delay: COUNT / 2, ease: quad.out });

    new CSkeet(SIGN_X, ROWS.hits, content, SIGN_X, ROWS.hits, settings.SKEET_LINEAR, 0, -1);
    write(`${hits} / ${course.SHOT.length}`, NUMBER_X, ROWS.hits, { ...lettering(34), align: 'left' });
    content.addChild(createCentred(getSprite('scope'), SIGN_X, ROWS.ratio)).scale.set(0.4);
    write(ratio(hits, shots), NUMBER_X, ROWS.ratio, { ...lettering(34), align: 'left' });

    addGoSign(content, tweens, getSprite(PANEL));
    main().trigger('save_score', [score, 'standard']);
    main().trigger('share_event', [score]);
  }

  unload(): void {
    this.panel.layer.remove();
  }

  private takeTaps(): void {
    const { shade, content } = this.panel;
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExit(), hand: true };
    for (const part of [shade, content]) listen(part, tap);
  }

  private _onExit(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    main().trigger('show_interlevel_ad');
    this.panel.leave(() => (globals.s_oGame as CGame | null)?.onExit());
  }
}

/** Percentage of shots that have hit. */
const ratio = (hits: number, shots: number) => (shots === 0 ? '0%' : `${((hits / shots) * 100).toFixed(1)}%`);
