/*
 * Finds the elements of a progress bar in a level, makes them visible, and then stretches one of
 * them as progress is reported.
 */
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { ToolRecord } from '../setup.ts';

interface Elements {
  getElementByName(name: string): MovieClipExt | null;
  getElementsByNamePrefix_(prefix: string): MovieClipExt[];
}

/**
 * The progress bar of a tool. Its elements' names begin with the bar's name, and the one that grows ends with "_fill".
 */
export class ProgressBarData {
  private readonly parts: readonly MovieClipExt[];
  private readonly fill: MovieClipExt;
  private readonly hides: boolean;

  constructor(level: Elements, { progressBar = '', hideProgressOnEnd = false }: ToolRecord) {
    // The name with "_fill" is tried first, then "_fill_hidden". If neither exists, construction
    // fails, so the other methods can use `fill` without a check.
    const fill = level.getElementByName(`${progressBar}_fill`) ?? level.getElementByName(`${progressBar}_fill_hidden`);
    if (!fill) throw new Error(`Progress Bar with name:${progressBar} doesn't have fill line`);
    this.fill = fill;
    this.parts = [...level.getElementsByNamePrefix_(progressBar), fill];
    this.hides = hideProgressOnEnd;
    this.show(true);
    this.setProgress(0);
  }

  setProgress(percent: number): void {
    // The scale stays between 0.001 and 1: 50 gives 0.5, 130 gives 1, and 0 or less gives 0.001.
    this.fill.scaleX = Math.max(0.001, Math.min(100, percent) / 100);
  }

  onEnd(): void {
    if (this.hides) this.show(false);
  }

  private show(isShown: boolean): void {
    for (const part of this.parts) part.visible = isShown;
  }
}
