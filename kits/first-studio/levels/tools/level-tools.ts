import { back } from '../../../../platform/ease.ts';
import type { Tween } from '../../../../platform/tweens.ts';
import type { Desk } from '../desk.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { SoundRecord } from '../setup.ts';
import { ToolActions } from '../tool-actions.ts';
import { ChangeFrames } from './change-frames.ts';
import { HitZoneWork } from './hit-zone-work.ts';
import { MaskTools } from './mask-tools.ts';
import { RemovalWork } from './removal-work.ts';
import { RubbingWork } from './rubbing-work.ts';
import { collectTools, type Tool, type Work } from './tool.ts';
import { ToolScroll } from './tool-scroll.ts';
import { Zoom } from './zoom.ts';

const PRESS = { scale: 1.3, time: 0.17 };

/** The tools of a level, which the player uses step by step. */
export class LevelTools {
  readonly toolsArr: readonly Tool[];
  readonly scroll: ToolScroll;
  readonly mask: MaskTools;
  /** Number of the current step, beginning with 1. `numUsedTools` counts the steps that are done. */
  currentSequent = 1;
  numUsedTools = 0;
  readonly totalInSequent: number;
  /** Whether the player can't work with the current tool until a script runs "unblockTool". */
  isBlockedAction = false;
  private readonly frames: ChangeFrames;
  private readonly zoom: Zoom;
  private readonly highlighter: MovieClipExt | null;
  private highlighted: MovieClipExt | null = null;
  private mDownTools: Tool[] = [];
  private work: Work | null = null;
  private hidesTutors = false;
  private pressed: Tween[] = [];
  private dragSound: SoundRecord | null = null;

  /** `stood`: the elements of the previous level, by name. */
  constructor(
    readonly desk: Desk,
    stood: ReadonlyMap<string, MovieClipExt>,
  ) {
    this.toolsArr = collectTools(desk);
    this.totalInSequent = this.toolsArr.reduce((sum, { steps }) => sum + steps.length, 0);
    this.highlighter = desk.getElementByName('toolhighlight_hidden');
    this.frames = new ChangeFrames(this, stood);
    this.zoom = new Zoom(desk);
    this.mask = new MaskTools(this);
    this.scroll = new ToolScroll(this);
  }

  /** Called when the level is ready. Prepares the first tool. */
  begin(): void {
    this.prepareTool();
  }

  isCurrent({ steps }: Tool): boolean {
    return steps.includes(this.currentSequent);
  }

  get current(): Tool | null {
    return this.toolsArr.find((tool) => this.isCurrent(tool)) ?? null;
  }

  /** Index of the current step in the list of the tool's own steps. */
  turnOf({ steps }: Tool): number {
    return Math.max(0, steps.indexOf(this.currentSequent));
  }

  /** Prepares the tools for the current step. With `hideAll`, it only hides all hints. */
  prepareTool(hideAll = false): void {
    this.hidesTutors = hideAll;
    this.isBlockedAction = false;
    for (const tool of this.toolsArr) {
      const { element, record, initActions } = tool;
      if (hideAll || !this.isCurrent(tool)) {
        const isUsed = element.curLabel.includes('tutor2') || Math.floor(element.curFrame) === 1;
        if (!record.sequent && element.hasLabel('tutor1') && !isUsed) element.gotoAndStop(0);
        continue;
      }
      if (record.isBlockedAction) this.isBlockedAction = true;
      initActions?.start();
      if (record.isInitActive ?? true) element.playLabel('tutor1');
    }
  }

  /** Plays the hints of the current tools again. */
  activateCurrentTool(): void {
    if (this.hidesTutors) return;
    for (const tool of this.toolsArr) {
      if (!this.isCurrent(tool)) continue;
      if (tool.record.isBlockedAction) this.isBlockedAction = true;
      tool.element.playLabel('tutor1');
    }
  }

  press(): void {
    this.mDownTools = this.toolsArr.filter(({ element }) => this.desk.hitsMouse(element, true));
  }

  release(isCancelled: boolean): void {
    const mDownTools = isCancelled ? [] : this.mDownTools;
    this.mDownTools = [];
    for (const tool of mDownTools)
      if (tool.element.visible && this.desk.hitsMouse(tool.element, true)) this.toolClick(tool);
    this.work?.release?.();
  }

  update(milliseconds: number, isPress: boolean): void {
    if (isPress) this.work?.press?.();
    this.work?.update(milliseconds);
  }

  isUnderPointer(): boolean {
    return this.toolsArr.some(({ element }) => element.visible && this.desk.hitsMouse(element, true));
  }

  toolClick(tool: Tool): void {
    if (this.work?.blocks) return;
    const { record, element } = tool;
    this.endPress();
    this.prepareTool(true);
    if (record.sequent && element.hasLabel('tutor1')) element.gotoAndStop(0);
    if (record.action === 'CHANGE_FRAME') this.frames.use(tool);
    else if (this.isCurrent(tool) || this.desk.main.isControlDown) this.use(tool);
  }

  private use(tool: Tool): void {
    const { desk } = this;
    const { record } = tool;
    const { action } = record;
    const zooms = action !== 'ANIMATION' && action !== 'HIT_HITZONE_ANIMATION';
    if (zooms && record.scaleData) this.zoom.start(record.scaleData);
    if (record.mainAction) new ToolActions(desk, record.mainAction).start();
    if (action !== 'HIT_HITZONE') this.animateToolClick(tool.element);
    if (action === 'MASK_DRAW' || action === 'MASK_ERASE') this.begins(this.mask.start(tool));
    else if (action === 'OBJECTS_REMOVE') this.begins(new RemovalWork(this, tool));
    else if (action === 'ANIMATION') this.playAnimation(tool);
    else if (action === 'HIT_HITZONE') this.begins(new HitZoneWork(this, tool));
    else if (action === 'HIT_HITZONE_ANIMATION') this.begins(new RubbingWork(this, tool));
  }

  private begins(work: Work | null): void {
    this.work?.destroy?.();
    this.work = work;
  }

  /** Ends the work of a tool, but not the step. */
  endWork(): void {
    this.begins(null);
  }

  /** Ends the work of a tool and the step. */
  finishWork(): void {
    this.endWork();
    this.changeToNextTool();
  }

  /** Shows an element, plays it once and hides it. */
  private playAnimation({ targets }: Tool): void {
    const element = this.desk.getElementByName(targets[0]!);
    this.begins({ blocks: true, update() {} });
    const end = () => {
      if (element) element.visible = false;
      this.finishWork();
    };
    if (element) {
      element.visible = true;
      element.playThrough(end);
    } else end();
  }

  /** Ends the current step. */
  changeToNextTool(): void {
    const { desk } = this;
    this.setDragSound(null);
    const tool = this.current;
    tool?.endActions?.start();
    // The tool's end script may have opened another level.
    if (desk.tools !== this) return;
    if (tool?.record.scaleData?.scaleBack !== false) this.zoom.end();
    this.currentSequent++;
    this.numUsedTools++;
    if (this.numUsedTools >= this.totalInSequent) {
      this.showNextBtn();
      if (desk.setup.completeAction) new ToolActions(desk, desk.setup.completeAction).start();
      if (desk.tools !== this) return;
    }
    this.prepareTool();
    this.hideHighlighter();
    if (tool?.record.sequent) this.scroll.stepEnded(this.numUsedTools < this.totalInSequent);
  }

  showNextBtn(): void {
    const { buttons } = this.desk;
    if (buttons.nextBtn && !buttons.nextBtn.visible) buttons.animateBtnApear(buttons.nextBtn);
  }

  /** Excludes a removed object from the zoom. Otherwise the end of the zoom would move it back to its place. */
  removeFromScaled(element: MovieClipExt): void {
    this.zoom.forget(element);
  }

  /** Plays a sound while the finger works. Null ends the sound. */
  setDragSound(sound: SoundRecord | null, keep = false): void {
    if (sound) this.desk.playSoundData(sound, keep);
    else if (this.dragSound) this.desk.stopSoundData(this.dragSound);
    this.dragSound = sound;
  }

  /** Ends the press animation of a tool, during which the tool shows its first frame. */
  private endPress(): void {
    for (const tween of this.pressed.splice(0)) tween.stop(true);
  }

  animateToolClick(element: MovieClipExt): void {
    const { desk } = this;
    this.endPress();
    const shadow = desk.getElementByName(`${element.name}_shaddow`);
    element.forcedRenderFrame = 0;
    for (const part of [shadow, element]) {
      if (!part) continue;
      const { scaleX, scaleY } = part;
      const done = () => {
        part.scale.set(scaleX, scaleY);
        part.forcedRenderFrame = -1;
      };
      const to = { scaleX: scaleX * PRESS.scale, scaleY: scaleY * PRESS.scale };
      this.pressed.push(desk.tweens.to(part, to, PRESS.time, { ease: back.in, repeat: 1, reflect: true, done }));
    }
    this.highlight(element);
    desk.main.playSpriteSound('click1');
  }

  private highlight(element: MovieClipExt): void {
    const { highlighter, desk } = this;
    if (!highlighter) return;
    highlighter.visible = true;
    if (this.highlighted === element) return;
    this.highlighted = element;
    this.alignHighlighter();
    highlighter.scale.set(0.01);
    desk.tweens.to(highlighter, { scaleX: 1, scaleY: 1 }, 0.3, { ease: back.out });
    highlighter.removeFromParent();
    element.parent?.addChildAt(highlighter, element.parent.getChildIndex(element));
  }

  alignHighlighter(): void {
    if (this.highlighted) this.highlighter?.position.copyFrom(this.highlighted.position);
  }

  hideHighlighter(): void {
    this.highlighted = null;
    if (this.highlighter) this.highlighter.visible = false;
  }

  destroy(): void {
    this.endWork();
    this.mask.destroy();
    this.setDragSound(null);
  }
}
