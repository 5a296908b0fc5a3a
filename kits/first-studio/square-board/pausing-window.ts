import { InformWindow } from '../board-games/inform-window.ts';

/** A notice or a question that pauses the game. The game continues when the last such window closes. */
export class PausingWindow extends InformWindow {
  /** Whether the game was already paused when the first window opened. */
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
