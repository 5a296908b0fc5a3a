import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { listen, unlisten } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { screenOpened, type Touch } from '../../../platform/pointers.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { boardLettering } from './lettering.ts';

const SIGN = 66;

/** Explains the rules in three lines, in the first game after the menu. A tap anywhere starts play. */
export class CHelpPanel {
  private readonly panel = new SlidingPanel({ panel: 'msg_box' });
  private _bFading = false;

  constructor() {
    this.initText();
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExitHelp(), hand: true };
    for (const part of [this.panel.shade, this.panel.content]) listen(part, tap);
  }

  /** The instruction is large. The lines about the star and the lives are smaller. */
  private initText(): void {
    const { content } = this.panel;
    content.addChild(new GameText(texts.TEXT_HELP1, 0, -124, { ...boardLettering(38), baseline: 'middle', wrap: 560 }));
    const lines = [
      { text: texts.TEXT_HELP2, sign: 'bonus', y: 2 },
      { text: texts.TEXT_HELP3, sign: 'player_life', y: 92 },
    ];
    for (const { text, sign, y } of lines) {
      const picture = content.addChild(createCentred(getSprite(sign), -240, y + 14));
      picture.scale.set(SIGN / picture.width);
      content.addChild(
        new GameText(text, -190, y, { ...boardLettering(30), baseline: 'middle', align: 'left', wrap: 460 }),
      );
    }
  }

  private _onExitHelp(): void {
    if (this._bFading) return;
    this._bFading = true;
    this.unload();
    (globals.s_oGame as CGame | null)?._onExitHelp();
  }

  /** The player can throw the ball while the panel still moves away. */
  unload(): void {
    screenOpened();
    for (const part of [this.panel.shade, this.panel.content]) unlisten(part);
    this.panel.leave();
  }
}
