import { Rectangle } from 'pixi.js';
import type { Ease } from '../../../platform/ease.ts';
import { getSprite, globals } from '../globals.ts';
import { listen } from '../input/StagePointers.ts';
import { createCentred } from '../motion/sprites.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import { GameText, type TextOptions } from '../texts/GameText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { SlidingPanel } from './SlidingPanel.ts';

/** All positions are relative to the panel's centre. */
interface CreditsOptions {
  panel: string;
  title: TextOptions & { text: string; y: number };
  logo: { image: string; y: number };
  /** The button's touch area extends to `reach`, because players also tap there. */
  exit: { x: number; y: number; reach?: { x: number; y: number } };
  /** Place of the studio's web address, and what opens the site: the logo, a press anywhere, or nothing. */
  site: { y: number; opensFrom?: 'logo' | 'anywhere' };
  restY?: number;
  seconds?: number;
  ease?: Ease;
}

/** Shows the studio's name over the darkened menu. */
export class CCreditsPanel {
  private readonly panel: SlidingPanel;
  private readonly _oButExit: CGfxButton;

  constructor({ panel, title, logo, exit, site, restY, seconds, ease }: CreditsOptions) {
    this.panel = new SlidingPanel({ panel, restY, seconds, ease });
    const { content } = this.panel;
    content.addChild(new GameText(title.text, 0, title.y, title));
    const _oLogo = content.addChild(createCentred(getSprite(logo.image), 0, logo.y));
    if (globals.TEXT_LINK) {
      content.addChild(
        new GameText(globals.TEXT_LINK.replace(/^https?:\/\//, ''), 0, site.y, { ...title, size: 0.75 * title.size }),
      );
      const targets = { logo: [_oLogo], anywhere: [this.panel.shade, content] };
      for (const target of site.opensFrom ? targets[site.opensFrom] : [])
        listen(target, { release: (_, cancelled) => cancelled || this._onLogoButRelease(), hand: true });
    }
    this._oButExit = new CGfxButton(exit.x, exit.y, getSprite('but_exit'), content);
    this._oButExit.addEventListener(ON_MOUSE_UP, this.unload, this);
    if (exit.reach) {
      const [x, y] = [exit.reach.x - exit.x, exit.reach.y - exit.y];
      const { width, height } = getSprite('but_exit');
      this._oButExit.getButtonImage().hitArea = new Rectangle(
        Math.min(0, x) - width / 2,
        Math.min(0, y) - height / 2,
        Math.abs(x) + width,
        Math.abs(y) + height,
      );
    }
  }

  unload(): void {
    this._oButExit.setClickable(false);
    this.panel.leave(() => globals.s_oMenu?.exitFromCredits?.());
  }

  private _onLogoButRelease(): void {
    const { TEXT_LINK: address } = globals;
    // The site gets no access to the game's window.
    if (address && !this.panel.leaving)
      window.open(/^https?:/.test(address) ? address : `https://${address}`, '_blank', 'noopener,noreferrer');
  }
}
