/*
 * Lets animations advance under the finger and ends the work when all of them have finished. The
 * constructor starts each one and pauses it at once; from then on `update` switches them on and
 * off in every frame. A callback puts finished elements into `done`, and the next `update` drops
 * them from `targets`. After a time without rubbing, a hint appears on one that is left.
 */
import { pick } from '../../../../platform/random.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import { DragObject } from './drag-object.ts';
import type { LevelTools } from './level-tools.ts';
import { pointAt } from './removal-work.ts';
import type { Tool, Work } from './tool.ts';

const PATIENCE = 1000;

/** The player rubs elements. An element plays its animation only while the finger is on it. */
export class RubbingWork implements Work {
  readonly blocks = false;
  private targets: readonly MovieClipExt[];
  private readonly done = new Set<MovieClipExt>();
  private readonly hand: DragObject;
  private readonly hint: MovieClipExt | null;
  private idle = 0;

  constructor(
    private readonly tools: LevelTools,
    private readonly tool: Tool,
  ) {
    const { desk } = tools;
    const turn = tools.turnOf(tool);
    const label = tool.labels[turn] ?? '';
    this.hand = new DragObject(tools, tool.record);
    this.hint = tool.record.tutorName ? desk.getElementByName(tool.record.tutorName) : null;
    this.targets = desk.getTargets(tool.targets[turn] ?? '').filter((element) => element.hasLabel(label));
    for (const element of this.targets) {
      // Starting registers the callback for the end of the label, and `stop` then holds the
      // animation until the first rub.
      element.playLabel(label, () => this.done.add(element));
      element.stop();
    }
  }

  update(milliseconds: number): void {
    const { tools, hint } = this;
    const { desk } = tools;
    const isDown = desk.main.isGamePressed;
    this.hand.show(isDown);
    tools.setDragSound(isDown ? (this.tool.record.dragSound ?? null) : null, true);
    // Finished elements go first, or the next line could set them playing again.
    this.targets = this.targets.filter((element) => !this.done.has(element));
    for (const element of this.targets) element.isPlaying = isDown && desk.hitsMouse(element);
    if (!this.targets.length) tools.finishWork();
    else if (this.targets.some(({ isPlaying }) => isPlaying)) {
      this.idle = 0;
      if (hint) hint.visible = false;
    } else if (hint && !hint.visible) {
      this.idle += milliseconds;
      // Time adds up over frames while nothing is rubbed and the hint is hidden: 600 + 400 is
      // still too early, 990 + 16 shows it.
      if (this.idle <= PATIENCE) return;
      this.idle = 0;
      pointAt(hint, pick(desk.main.random, this.targets));
    }
  }

  destroy(): void {
    this.hand.show(false);
    if (this.hint) this.hint.visible = false;
  }
}
