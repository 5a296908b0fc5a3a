import type { MovieClipExt } from '../movie-clip-ext.ts';
import { ToolActions } from '../tool-actions.ts';
import type { LevelTools } from './level-tools.ts';
import type { Tool } from './tool.ts';

/** The element that a tool changes. Each press shows its next frame, its next state, or the next frame of one type. */
interface Changed {
  element: MovieClipExt;
  /** Number of the current animated state, or 0 if the element has no such states. */
  state: number;
  range: [first: number, last: number] | null;
}

/** Tools of the kind CHANGE_FRAME. Each press changes the look of an element. */
export class ChangeFrames {
  private readonly changed = new Map<Tool, Changed>();

  constructor(
    private readonly tools: LevelTools,
    stood: ReadonlyMap<string, MovieClipExt>,
  ) {
    for (const tool of tools.toolsArr) {
      if (tool.record.action !== 'CHANGE_FRAME') continue;
      const element = tools.desk.getElementByName(tool.targets[0]!);
      if (!element) continue;
      const changed: Changed = { element, state: element.hasLabel('state1_1') ? 1 : 0, range: null };
      this.changed.set(tool, changed);
      if (changed.state) playBoth(element, 'state1');
      else if (element.getFrameLabels(0)?.includes('type1')) {
        const type = Math.floor(stood.get(element.name)?.curFrame ?? 0) + 1;
        changed.range = rangeOf(element, type);
        element.gotoAndStop(changed.range[0]);
      }
    }
  }

  use(tool: Tool): void {
    const { tools } = this;
    const { element, record } = tool;
    const [target = ''] = tool.targets;
    const changed = this.changed.get(tool);
    if (target.includes('3D:')) tools.desk.scene?.changeFrameClick(target.replace('3D:', ''));
    else if (changed) showNext(changed);

    const isNew = Math.floor(element.curFrame) !== 1 && !element.curLabel.includes('tutor2');
    if (isNew) tools.numUsedTools++;
    if (isNew && element.hasLabel('tutor2_1')) playBoth(element, 'tutor2');
    else element.gotoAndStop(1);
    tools.animateToolClick(element);
    if (tools.numUsedTools >= tools.totalInSequent) tools.showNextBtn();
    if (record.mainAction) new ToolActions(tools.desk, record.mainAction).start();
  }
}

/** Plays an animation in two parts: "NAME_1", then "NAME_2". */
const playBoth = (element: MovieClipExt, name: string) =>
  element.playLabel(`${name}_1`, () => element.playLabel(`${name}_2`));

function showNext(changed: Changed): void {
  const { element, range } = changed;
  if (changed.state) {
    changed.state = element.hasLabel(`state${changed.state + 1}_1`) ? changed.state + 1 : 1;
    playBoth(element, `state${changed.state}`);
    return;
  }
  element.nextFrame();
  const frame = Math.floor(element.curFrame);
  if (range && (frame < range[0] || frame > range[1])) element.gotoAndStop(range[0]);
}

/** Returns the frames of a type: from the last one with the type's label to the one before the next type. */
function rangeOf(element: MovieClipExt, type: number): [first: number, last: number] {
  const lastOf = (label: string) =>
    Math.max(-1, ...element.labels.filter(({ name }) => name === label).map(({ frame }) => frame));
  const next = lastOf(`type${type + 1}`);
  return [Math.max(0, lastOf(`type${type}`)), next >= 0 ? next - 1 : element.totalFrames - 1];
}
