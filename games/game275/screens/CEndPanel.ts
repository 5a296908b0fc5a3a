import type { Texture } from 'pixi.js';
import { globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { TapPanel } from './TapPanel.ts';

const COUNT = 0.9;
/** The batter stands on the slot for the score, and is taller than the panel. */
const BATTER = { x: 0, y: 2, height: 480 };
/** The batter is happy if the score is worth at least this many home runs. */
const PROUD = 3;

/** The result of a game. A tap leads back to the menu. */
export class CEndPanel extends TapPanel {
  constructor(board: Texture) {
    super(board);
    playSound('baseball_buzzer', 1, false);
  }

  show(total: number): void {
    const isGlad = total >= PROUD * settings.AREA_VALUE[2]!;
    this.writePoints(total, 74, COUNT, texts.TEXT_SCORE.trim());
    new Hero(this.content, this.layer.tweens, isGlad ? 'hero_glad' : 'hero_sad', BATTER, isGlad ? 0.4 : 1.4);
    this.write(texts.TEXT_GAMEOVER, 170, 25);
    main().trigger('share_event', [total]);
    main().trigger('save_score', [total]);
    this.open(() => (globals.s_oGame as CGame).onExit());
  }
}
