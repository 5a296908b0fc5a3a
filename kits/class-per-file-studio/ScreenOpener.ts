import type { LaterFiles } from '../../platform/later-files.ts';
import { screenOpened } from '../../platform/pointers.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import { repeatBackground } from './background.ts';
import { Layer } from './Layer.ts';

/** Opens a screen as soon as what it needs is there; until then the last place shows, below a sign that one has to wait. */
export class ScreenOpener {
  private readonly sign = new WaitingSign();
  private place: Layer | undefined;

  constructor(private readonly later: LaterFiles) {}

  /** Of several that are asked for meanwhile, only the last one opens. */
  open(needs: readonly string[], build: () => void): void {
    this.place?.remove();
    this.place = undefined;
    const isReady = this.later.has(needs);
    this.sign.show(!isReady);
    if (isReady) {
      screenOpened();
      build();
      return;
    }
    const place = new Layer();
    repeatBackground(place);
    this.place = place;
    void Promise.all(needs.map((name) => this.later.want(name))).then(() => {
      if (this.place === place) this.open([], build);
    });
  }
}
