import type { LaterFiles } from '../../platform/later-files.ts';
import { screenOpened } from '../../platform/pointers.ts';
import { WaitingSign } from '../../platform/waiting-sign.ts';
import { repeatBackground } from './background.ts';
import { globals } from './globals.ts';
import { emptyStage, Layer } from './Layer.ts';

/** Opens a screen when its files are loaded. Until then, the last background is visible below a waiting sign. */
export class ScreenOpener {
  private readonly sign = new WaitingSign();
  private place: Layer | undefined;
  /** The last screen that `open` was called for. */
  private last: { needs: readonly string[]; build: () => void } = { needs: [], build() {} };

  constructor(private readonly later: LaterFiles) {}

  /** If several screens are requested before their files arrive, only the last one opens. */
  open(needs: readonly string[], build: () => void): void {
    this.place?.remove();
    this.place = undefined;
    const isReady = this.later.has(needs);
    this.sign.show(!isReady);
    this.last = { needs, build };
    if (isReady) {
      screenOpened();
      build();
      return;
    }
    const place = new Layer();
    repeatBackground(place);
    this.place = place;
    void Promise.all(needs.map((name) => this.later.want(name))).then(() => {
      if (this.place === place) this.open(needs, build);
    });
  }

  /** Call it when files of a group arrive late: a screen that was opened without them is built again. */
  renew(group: string): void {
    const { needs, build } = this.last;
    if (this.place || !needs.includes(group)) return;
    const { s_oGame, s_oSelectPlayers, s_oLevelMenu } = globals;
    for (const screen of [s_oGame, s_oSelectPlayers, s_oLevelMenu]) screen?.unload?.();
    emptyStage();
    this.open(needs, build);
  }
}
