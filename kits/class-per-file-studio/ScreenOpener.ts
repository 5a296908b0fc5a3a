import type { LaterFiles } from '../../platform/later-files.ts';
import { WaitingSign } from './WaitingSign.ts';

/** Opens a screen as soon as what it needs is there; until then it shows that it waits. */
export class ScreenOpener {
  private sign: WaitingSign | undefined;

  constructor(private readonly later: LaterFiles) {}

  /** Of several that are asked for meanwhile, only the last one opens. */
  open(needs: readonly string[], build: () => void): void {
    this.sign?.remove();
    this.sign = undefined;
    if (this.later.has(needs)) {
      build();
      return;
    }
    const sign = new WaitingSign();
    this.sign = sign;
    void Promise.all(needs.map((name) => this.later.want(name))).then(() => {
      if (this.sign === sign) this.open([], build);
    });
  }
}
