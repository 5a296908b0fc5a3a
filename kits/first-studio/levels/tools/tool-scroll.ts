/*
 * Puts the tools of a level in the order of their numbers and keeps one of them visible, with
 * `index` as the shared position. The buttons move it either way, and the end of a step moves it
 * forward. Without buttons the series is empty, and scrolling changes nothing.
 */
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { LevelTools } from './level-tools.ts';
import type { Tool } from './tool.ts';

/**
 * The number makes "tool10" come after "tool2", which sorting by text would not.
 */
const numberOf = ({ element }: Tool) => Number.parseInt(element.name.replace('tool', ''), 10);

/** Shows one tool at a time, if the level has buttons to scroll through the tools. */
export class ToolScroll {
  private readonly buttons: readonly { button: MovieClipExt; run: () => void }[];
  private readonly series: readonly Tool[];
  private index = 0;

  constructor(private readonly tools: LevelTools) {
    const ways = [
      ['toolsScrollBtnUP', -1],
      ['toolsScrollBtnDown', 1],
    ] as const;
    this.buttons = ways.flatMap(([name, step]) => {
      const button = tools.desk.getElementByName(name);
      return button ? [{ button, run: () => this.scrollTools(step) }] : [];
    });
    this.series = this.buttons.length ? [...tools.toolsArr].sort((a, b) => numberOf(a) - numberOf(b)) : [];
    this.show();
  }

  buttonAt(isPressed: (button: MovieClipExt) => boolean): { button: MovieClipExt; run: () => void } | null {
    return this.buttons.find(({ button }) => isPressed(button)) ?? null;
  }

  stepEnded(isMoreToDo: boolean): void {
    if (isMoreToDo) this.scrollTools(1, true);
    else for (const { element } of this.series) element.visible = false;
  }

  private scrollTools(step: number, keepsCamera = false): void {
    const { series, tools } = this;
    if (!series.length) return;
    // Adding the length keeps the index from going negative: with three tools, going back from 0
    // gives (0 - 1 + 3) % 3 = 2.
    this.index = (this.index + step + series.length) % series.length;
    this.show();
    const [target = ''] = series[this.index]!.targets;
    // The camera turns to the new tool's target after a button press, but stays where it is after
    // a finished step.
    if (!keepsCamera) tools.desk.scene?.setChangeFrameCam(target.replace('3D:', ''));
    tools.hideHighlighter();
  }

  private show(): void {
    this.series.forEach(({ element }, i) => {
      element.visible = i === this.index;
    });
  }
}
