import { InformWindow } from '../board-games/inform-window.ts';

/** A notice or a question with which the game pauses. */
export class PausingWindow extends InformWindow {
  private readonly wasMainPaused = this.main.paused;

  constructor(...values: ConstructorParameters<typeof InformWindow>) {
    super(...values);
    this.main.paused = true;
  }

  protected override animateClose(): void {
    this.main.paused = this.wasMainPaused;
    super.animateClose();
  }
}
