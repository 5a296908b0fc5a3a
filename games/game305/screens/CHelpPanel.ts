import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { boardLettering } from './lettering.ts';

/** Three lines on the game, before the first one of a visit. A tap anywhere starts play. */
export class CHelpPanel {
  private readonly panel = new SlidingPanel({ panel: 'msg_box' });
  private _bFading = false;

  constructor() {
    this.initText();
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExitHelp(), hand: true };
    listen(this.panel.shade, tap);
    listen(this.panel.content, tap);
  }

  private initText(): void {
    const style = { ...boardLettering(32), baseline: 'middle', wrap: 520 } as const;
    const lines = [texts.TEXT_HELP1, texts.TEXT_HELP2, texts.TEXT_HELP3];
    lines.forEach((line, i) => {
      this.panel.content.addChild(new GameText(line, 0, -125 + 100 * i, style));
    });
  }

  private _onExitHelp(): void {
    if (this._bFading) return;
    this._bFading = true;
    this.unload();
    (globals.s_oGame as CGame | null)?._onExitHelp();
  }

  unload(): void {
    this.panel.leave();
  }
}
