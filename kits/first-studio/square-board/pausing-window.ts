import { InformWindow } from '../board-games/inform-window.ts';

/** A notice or a question with which the game pauses, until the last one that is up has gone. */
export class PausingWindow extends InformWindow {
  /** Whether the game stood still before the first one came. */
  private static wasMainPaused = false;

  constructor(...values: ConstructorParameters<typeof InformWindow>) {
    const isFirst = !InformWindow.isActive;
    super(...values);
    if (isFirst) PausingWindow.wasMainPaused = this.main.paused;
    this.main.paused = true;
  }

  protected override animateClose(): void {
    super.animateClose();
    if (!InformWindow.isActive) this.main.paused = PausingWindow.wasMainPaused;
  }
}
