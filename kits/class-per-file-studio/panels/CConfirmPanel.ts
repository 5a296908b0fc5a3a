/*
 * Slides a question with two buttons over the darkened screen and passes a press on to the
 * callback stored for that button. A press doesn't close the panel, so the owner has to call
 * `unload` itself. The buttons react only between the end of the slide-in and the call of
 * `unload`.
 */
import { linear, quad } from '../../../platform/ease.ts';
import { getSprite, settings } from '../globals.ts';
import { ON_BUT_NO_DOWN, ON_BUT_YES_DOWN, ON_MOUSE_DOWN } from '../settings.ts';
import { GameText, type TextOptions } from '../texts/GameText.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import { SlidingPanel } from './SlidingPanel.ts';

/** A question. The code that creates the panel gets the answer, and closes the panel. */
export class CConfirmPanel {
  private readonly panel: SlidingPanel;
  private readonly buttons: CGfxButton[];
  /**
   * Holds one callback per event, so a second listener for the same event replaces the first. A
   * press without a listener does nothing.
   */
  private readonly answers = new Map<number, () => void>();

  constructor(text: string, style: Partial<TextOptions> = {}) {
    this.panel = new SlidingPanel({
      panel: 'msg_box_small',
      shade: 0.9,
      shadeEase: quad.out,
      restY: settings().CANVAS_HEIGHT / 2 + 50,
      seconds: 0.5,
      ease: quad.out,
      arrived: () => this.setArmed(true),
    });
    const { content } = this.panel;
    content.addChild(new GameText(text, 0, -95, { size: 35, wrap: 520, ...style }));
    const no = new CGfxButton(-180, 70, getSprite('but_no'), content);
    const yes = new CGfxButton(180, 70, getSprite('but_yes'), content);
    no.pulseAnimation();
    no.addEventListener(ON_MOUSE_DOWN, () => this.answers.get(ON_BUT_NO_DOWN)?.());
    yes.addEventListener(ON_MOUSE_DOWN, () => this.answers.get(ON_BUT_YES_DOWN)?.());
    this.buttons = [no, yes];
    // Stays off until `arrived` runs after the slide of 0.5 seconds, so a press on the moving
    // panel gives no answer.
    this.setArmed(false);
  }

  /** `event` is `ON_BUT_NO_DOWN` or `ON_BUT_YES_DOWN`. */
  addEventListener(event: number, callback: (values: never[]) => void, owner?: unknown): void {
    this.answers.set(event, () => callback.call(owner, []));
  }

  /** Does nothing, because the panel appears as soon as it is created. */
  show(): void {}

  unload(): void {
    this.setArmed(false);
    // Takes as long as the shade's fade-out in `leave`, so both end together. A repeated call has
    // no effect there.
    this.panel.leave(undefined, { seconds: 0.5, ease: linear });
  }

  private setArmed(armed: boolean): void {
    for (const button of this.buttons) button.setClickable(armed);
  }
}
