/*
 * Drops a copy of the score from its place at the top, holds it and fades it out, with a second
 * line for a high score. Meanwhile the real score is hidden and springs back afterwards. `clear`
 * cuts this short when the next kick comes.
 */
import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { back, bounce } from '../../../platform/ease.ts';

/**
 * Seconds that the texts stay before they fade, and seconds that the fade takes.
 */
const SHOWN = 1.4;
const FADES = 0.5;

/** Shows the score of the last try until the next one begins. */
export class Result {
  private readonly result: FontText;
  private readonly best: FontText;
  /** Y where the falling result stops. */
  private lands = 420;

  constructor(
    private readonly screen: GameScreen,
    layer: Layer,
    /** The current score. The result falls down from it. */
    private readonly score: FontText,
  ) {
    const hidden = { visible: false };
    this.result = layer.add(new FontText('result', score.x, 0, { picture: 'sfscore', ...hidden }));
    this.best = layer.add(new FontText('best', score.x, 590, { picture: 'sfhighscore', spacing: -15, ...hidden }));
    this.best.text = 'HIGHSCORE';
  }

  /**
   * Moves the resting places along with the size. A scale of 1 gives 420 and 590, the same as the
   * initial values.
   */
  set scale(scale: number) {
    this.result.scale = this.best.scale = scale;
    this.lands = 350 + 70 * scale;
    this.best.y = this.lands + 170 * scale;
  }

  show(points: number, isBest: boolean): void {
    const { screen, score, result, best } = this;
    result.text = String(points);
    this.appear(result, 1);
    result.place(score.x, score.y);
    screen.time.to(result, { y: this.lands }, 0.55, { ease: bounce.out });
    screen.time.to(result, { zoom: isBest ? 1.5 : 1.25 }, 0.3, { ease: back.out });
    // The score of the next try, a 0, appears after the result has faded.
    screen.time.stop(score);
    // The score returns after 1.4 + 0.5 = 1.9 seconds.
    spring(screen, score, 0, 0.3, SHOWN + FADES);
    if (!isBest) return;
    // Starts at zoom 0, so it stays unseen until its delay of 0.2 seconds is over.
    this.appear(best, 0);
    screen.time.to(best, { zoom: 1.25 }, 0.3, { delay: 0.2, ease: back.out });
  }

  clear(): void {
    this.result.visible = this.best.visible = false;
  }

  private appear(text: FontText, zoom: number): void {
    const { screen } = this;
    // Without this, a fade left from the last result could hide the new one too early.
    screen.time.stop(text);
    Object.assign(text, { visible: true, opacity: 100, zoom });
    fade(screen, text, FADES, { wait: SHOWN });
  }
}
