import type { MovieClipExt } from '../movie-clip-ext.ts';
import { ToolActions } from '../tool-actions.ts';
import { DragObject } from './drag-object.ts';
import type { LevelTools } from './level-tools.ts';
import { ProgressBarData } from './progress-bar-data.ts';
import type { Tool, Work } from './tool.ts';

/** The player holds the finger on an element until the tool's time is over. */
export class HitZoneWork implements Work {
  readonly blocks = true;
  private readonly zone: MovieClipExt | null;
  private readonly hint: MovieClipExt | null;
  private readonly hand: DragObject;
  private readonly bar: ProgressBarData | null;
  private readonly whole: number;
  private left: number;

  constructor(
    private readonly tools: LevelTools,
    private readonly tool: Tool,
  ) {
    const { desk } = tools;
    const { record } = tool;
    this.bar = record.progressBar ? new ProgressBarData(desk, record) : null;
    this.hand = new DragObject(tools, record);
    this.zone = desk.getElementByName(tool.targets[0]!);
    this.hint = record.noHitTutor ? desk.getElementByName(record.noHitTutor) : null;
    this.hint?.play();
    this.whole = 1000 * (record.hitCounter ?? 0);
    this.left = this.whole;
  }

  update(milliseconds: number): void {
    const { tools, tool, zone, hint } = this;
    const { desk } = tools;
    if (tools.isBlockedAction || this.left <= 0) return;
    const isDown = desk.main.isGamePressed;
    this.hand.show(isDown);
    const isRubbing = isDown && zone !== null && desk.hitsMouse(zone);
    if (hint) hint.visible = !isRubbing;
    if (!isRubbing) {
      tools.setDragSound(null);
      return;
    }
    this.left -= milliseconds;
    tools.setDragSound(tool.record.dragSound ?? null, true);
    this.bar?.setProgress((100 * (this.whole - Math.max(0, this.left))) / this.whole);
    if (this.left <= 0) this.finish();
  }

  destroy(): void {
    this.hand.show(false);
    if (this.hint) this.hint.visible = false;
    this.bar?.onEnd();
  }

  /** If the tool has its own `completeAction`, that script ends the step. */
  private finish(): void {
    const { tools, tool } = this;
    const { completeAction } = tool.record;
    if (!completeAction) {
      tools.finishWork();
      return;
    }
    tools.endWork();
    new ToolActions(tools.desk, completeAction).start();
  }
}
