import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';
import type { LevelTools } from './level-tools.ts';

/** The object in the player's hand. It follows the finger, and is visible only while the finger is down. */
export class DragObject {
  private readonly element: MovieClipExt | null;

  constructor(
    private readonly tools: LevelTools,
    { dragingObject }: ToolRecord,
  ) {
    this.element = dragingObject ? tools.desk.getElementByName(dragingObject) : null;
    if (this.element && this.element.totalFrames > 1) this.element.play();
  }

  show(isShown: boolean): void {
    const { element, tools } = this;
    if (!element) return;
    if (isShown) element.position.copyFrom(tools.desk.getMouseCoordsInLevels());
    element.visible = isShown;
  }

  get inner(): MovieClipExt | null {
    return this.element;
  }
}
