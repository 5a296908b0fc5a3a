import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { back } from '../../../platform/ease.ts';

const SHOWN = 1.4;

/** What the try that has just ended has brought, until the next one begins. */
export class Result {
  private readonly score: FontText;
  private readonly best: FontText;

  constructor(
    private readonly screen: GameScreen,
    layer: Layer,
  ) {
    const hidden = { visible: false };
    this.score = layer.add(new FontText('result', 360, 420, { picture: 'sfscore', spacing: -8, ...hidden }));
    this.best = layer.add(new FontText('best', 360, 560, { picture: 'sfhighscore', spacing: -15, ...hidden }));
    this.best.text = 'HIGHSCORE';
  }

  show(score: number, isBest: boolean): void {
    this.score.text = String(score);
    this.appear(this.score);
    if (isBest) this.appear(this.best);
  }

  clear(): void {
    this.score.visible = this.best.visible = false;
  }

  private appear(text: FontText): void {
    const { screen } = this;
    screen.time.stop(text);
    Object.assign(text, { visible: true, opacity: 100, zoom: 0.5 });
    screen.time.to(text, { zoom: 1.25 }, 0.3, { ease: back.out });
    fade(screen, text, 0.5, { wait: SHOWN });
  }
}
