/*
 * Compares the frames of chosen elements with lists of sets, and rewards the player for those that
 * match. The constructor hides the reward elements, and `activate` later fades them in, counts the
 * stars and puts the icons of earlier sets in place. Stars and a newly earned icon then play one
 * after another through `showInTurn`. The sets earned so far are kept in the saves as a list of
 * set numbers, counted from 0.
 */
import type { Tweens } from '../../../platform/tweens.ts';
import type { LocalSaves } from '../app/local-saves.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import type { LevelSetup } from './setup.ts';

const FOLDER = 'SetupsData';
const SAVED = 'setupsData';
const SHOW = 'animateShow';

interface Level {
  readonly tweens: Tweens;
  readonly main: { readonly saves: LocalSaves };
  readonly scene: { getElFrame(name: string): number } | null;
  getElementByName(name: string): MovieClipExt | null;
  getElementsByFolderName(folder: string): MovieClipExt[];
  getElementByNameInFolder(name: string, folder: string): MovieClipExt | null;
}

/**
 * Shows stars after the last level: one for each chosen element that belongs to the same set. A complete set also gets
 * an icon.
 */
export class SetsForStars {
  private readonly elements: readonly MovieClipExt[];

  constructor(
    private readonly level: Level,
    private readonly entries: NonNullable<LevelSetup['setsForStars']>,
  ) {
    this.elements = level.getElementsByFolderName(FOLDER);
    for (const element of this.elements) element.visible = false;
  }

  activate(): void {
    const { level, entries } = this;
    const { saves } = level.main;
    const stored = saves.getVar(SAVED);
    // Anything in the saves that isn't a list counts as no sets, and entries that aren't whole
    // numbers are dropped. `filter` makes a new array, so the `push` below doesn't change the
    // stored one.
    const earned = Array.isArray(stored) ? stored.filter(Number.isInteger) : [];
    for (const element of this.elements) {
      element.alpha = 0.001;
      element.visible = true;
      level.tweens.to(element, { alpha: 1 }, 0.3);
    }
    // The place of a frame in `indexes` is the number of its set: with `[3, 5]`, frame 5 belongs
    // to set 1. The first entry decides which set counts, so the places 1, 1, 0 give two stars.
    const [set = -1, ...others] = entries.map(({ name, indexes }) => indexes.indexOf(this.frameOf(name)));
    const stars = 1 + others.filter((place) => place === set).length;
    for (const place of earned) {
      const icon = this.iconOf(place);
      if (icon?.hasLabel(SHOW)) icon.gotoAndStopLabel(SHOW);
      else icon?.gotoAndStop(1);
    }
    const shown = Array.from({ length: stars }, (_, i) => level.getElementByNameInFolder(`star${i + 1}`, FOLDER));
    // An icon is added only for a complete set that isn't earned yet. `set >= 0` rules out frames
    // that belong to no set.
    if (stars === entries.length && set >= 0 && !earned.includes(set)) {
      earned.push(set);
      shown.push(this.iconOf(set));
    }
    showInTurn(shown);
    saves.setVar(SAVED, earned);
  }

  private frameOf(name: string): number {
    const { scene } = this.level;
    if (name.startsWith('3D:')) return scene?.getElFrame(name) ?? -1;
    return Math.floor(this.level.getElementByName(name)?.curFrame ?? -1);
  }

  private iconOf(set: number): MovieClipExt | null {
    return this.level.getElementByNameInFolder(`dressIcon${set + 1}`, FOLDER);
  }
}

/**
 * Plays the first element and calls itself with the rest when that animation ends. An element
 * without the label goes to frame 1, and the next one follows at once. A missing element ends the
 * whole chain.
 */
function showInTurn([element, ...rest]: (MovieClipExt | null)[]): void {
  if (!element) return;
  const next = () => {
    element.stop();
    showInTurn(rest);
  };
  if (element.playLabel(SHOW, next)) return;
  element.gotoAndStop(1);
  showInTurn(rest);
}
