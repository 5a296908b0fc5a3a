import { getSprite, globals } from '../globals.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import { GameText, type TextOptions } from '../texts/GameText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { SlidingPanel } from './SlidingPanel.ts';

interface AreYouSureOptions {
  text: string;
  style: TextOptions;
  /** Positions relative to the panel's centre. */
  textY: number;
  buttons: { x: number; y: number };
  panel?: string;
  images?: { yes: string; no: string };
  /** Leaves the match. Default: the game screen's `onExit`. */
  yes?: () => void;
}

/** Asks whether the player wants to leave the match. */
export class CAreYouSurePanel {
  private readonly panel: SlidingPanel;
  private readonly buttons: CGfxButton[];

  constructor(private readonly options: AreYouSureOptions) {
    const { text, style, textY, buttons, panel = 'msg_box', images = { yes: 'but_yes', no: 'but_no' } } = options;
    this.panel = new SlidingPanel({ panel });
    const { content } = this.panel;
    content.addChild(new GameText(text, 0, textY, { baseline: 'middle', ...style }));
    const yes = new CGfxButton(buttons.x, buttons.y, getSprite(images.yes), content);
    const no = new CGfxButton(-buttons.x, buttons.y, getSprite(images.no), content);
    yes.addEventListener(ON_MOUSE_UP, this._onButYes, this);
    no.addEventListener(ON_MOUSE_UP, this._onButNo, this);
    this.buttons = [yes, no];
  }

  /** Does nothing, because the panel is visible as soon as it is created. Some games call this method. */
  show(): void {}

  /** Removes the panel at once, and the match continues. */
  unload(): void {
    this.panel.layer.remove();
    globals.s_oGame?.setStartGame?.(true);
  }

  private _onButYes(): void {
    this.leave(() => (this.options.yes ? this.options.yes() : globals.s_oGame?.onExit?.()));
  }

  private _onButNo(): void {
    this.leave();
  }

  private leave(then?: () => void): void {
    for (const button of this.buttons) button.disable();
    this.panel.leave(() => {
      this.unload();
      then?.();
    });
  }
}
