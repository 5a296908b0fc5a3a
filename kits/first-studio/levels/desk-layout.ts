import { Texture } from 'pixi.js';
import { back } from '../../../platform/ease.ts';
import { boxIn } from '../gfx/bounds.ts';
import type { Desk } from './desk.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import type { LevelRecord } from './pack.ts';
import type { LevelSetup } from './setup.ts';

/** The screen size for which levels are designed. */
export const BASE = { width: 1300, height: 600 };
const MIDDLE = BASE.width / 2;
/** Screens whose width divided by height is less than this show the level smaller. */
const LEAST_SHAPE = 0.8;
const NARROW = 1.2;
/** Game units by which an element that covers the screen extends beyond each edge. */
const BEYOND = 10;
const SLIDE = { way: 200, wait: 0.03, time: 0.4 };

interface OnSide {
  element: MovieClipExt;
  x: number;
  y: number;
  isLeft: boolean;
}

/** Fits a level to the screen: in the middle, and with its bottom at the screen's bottom. */
export class DeskLayout {
  /** Distance that the tools at the sides have moved outwards, to make room for the result. */
  addonPanelsOffsetX = 0;
  private sides: OnSide[] = [];
  private isAligned = false;
  private offsetX = 0;
  private logo: { element: MovieClipExt; x: number; y: number } | null = null;

  constructor(private readonly desk: Desk) {}

  setBackground({ i, x, y }: LevelRecord['bg']): void {
    const { bg, main } = this.desk;
    bg.texture = main.game.background(i) ?? Texture.EMPTY;
    bg.position.set(x, y);
    this.desk.refitFor(bg.texture);
  }

  /** Stores the original places of the logo and of the tools at the sides, before anything moves. */
  levelBegins({ autoAlignTools = false, offsetToolsXOnSides = 0 }: LevelSetup): void {
    const { desk } = this;
    this.isAligned = autoAlignTools;
    this.offsetX = offsetToolsXOnSides;
    this.addonPanelsOffsetX = 0;
    const onSides = new Set([...desk.getElementsByLayerName('UI'), ...desk.getElementsByFolderName('UI')]);
    this.sides = [...onSides].map((element) => ({ element, x: element.x, y: element.y, isLeft: element.x < MIDDLE }));
    const logo = desk.getElementByName('gameLogo');
    this.logo = logo && { element: logo, x: logo.x, y: logo.y };
  }

  onResize(): void {
    const { desk } = this;
    const { sWidth, sHeight } = desk.main;
    const { levels } = desk;
    const scale = Math.min(1, sWidth / sHeight / LEAST_SHAPE);
    levels.scale.set(scale);
    levels.position.set((sWidth - BASE.width * scale) / 2, sHeight - BASE.height * scale);
    if (this.isAligned) this.alignSides(scale);
    this.fitBackground();
    desk.tools.alignHighlighter();
    const { seen } = desk;
    desk.buttons.onResize(seen);
    if (desk.pauseWindow.fill) this.cover(desk.pauseWindow.fill);
    if (this.logo) this.placeLogo(this.logo, scale);
    for (const element of desk.getElementsByName('topHalfCentre'))
      element.y = sWidth < sHeight ? seen.top + (seen.bottom - seen.top) / 4 : element.height / 2 - seen.top;
  }

  /** Scales and moves an element so that it covers the whole screen. */
  cover(element: MovieClipExt): void {
    const { left, top, right, bottom } = this.desk.seen;
    const beyond = BEYOND / this.desk.levels.scale.x;
    const own = boxIn(element, element);
    element.scale.set((right - left + 2 * beyond) / own.width, (bottom - top + 2 * beyond) / own.height);
    element.position.set(left - beyond - own.x * element.scaleX, top - beyond - own.y * element.scaleY);
  }

  /** Moves the tools at the sides into the screen, one after the other. */
  slideIn(): void {
    const waits = { left: 0, right: 0 };
    for (const element of this.desk.getElementsByLayerName('UI')) {
      if (element.name.includes('no_apear') || element.x === MIDDLE) continue;
      const side = element.x < MIDDLE ? 'left' : 'right';
      waits[side] += SLIDE.wait;
      const { x } = element;
      element.x += side === 'left' ? -SLIDE.way : SLIDE.way;
      this.desk.tweens.to(element, { x }, SLIDE.time, { ease: back.out, delay: waits[side] });
    }
  }

  /** Moves the tools at the sides outwards, to make room for the result. */
  slideOut(): void {
    this.addonPanelsOffsetX = SLIDE.way;
    for (const element of this.desk.getElementsByLayerName('UI')) {
      const x = element.x + (element.x < MIDDLE ? -SLIDE.way : SLIDE.way);
      this.desk.tweens.to(element, { x }, SLIDE.time, { ease: back.out });
    }
  }

  private alignSides(scale: number): void {
    const { desk, offsetX, addonPanelsOffsetX } = this;
    const sides = this.sides.filter(({ element }) => element.layerName === 'UI');
    if (!sides.length) return;
    for (const { element, x, y } of sides) {
      desk.tweens.stop(element);
      element.position.set(x, y);
    }
    const boxes = sides.map(({ element }) => boxIn(element, element.parent));
    const left = Math.min(...boxes.map((box) => box.left)) + offsetX;
    const right = Math.max(...boxes.map((box) => box.right)) - offsetX;
    const top = Math.min(...boxes.map((box) => box.top));
    const { seen } = desk;
    for (const { element, x, y, isLeft } of sides) {
      element.x = isLeft ? x + seen.left - left - addonPanelsOffsetX : x + seen.right - right + addonPanelsOffsetX;
      element.y = Math.max(y + seen.top - top, y + 1500 * (scale - 1));
    }
  }

  private fitBackground(): void {
    const { bg, main } = this.desk;
    // A background that is missing or still loading counts as wide as a level.
    const width = bg.texture.width > 1 ? bg.texture.width : BASE.width;
    bg.scale.set(Math.max(1, main.sWidth / width));
    bg.x = (main.sWidth - width * bg.scale.x) / 2;
  }

  /** On a narrow screen, moves the logo to the middle of the upper edge. */
  private placeLogo({ element, x, y }: NonNullable<DeskLayout['logo']>, scale: number): void {
    const { sWidth, sHeight } = this.desk.main;
    element.scale.set(scale === 1 ? 1 : 0.9 / scale);
    element.position.set(x, y);
    const narrow = NARROW - sWidth / sHeight;
    if (narrow <= 0) return;
    element.x += (MIDDLE - x) * Math.min(1, 2 * narrow);
    element.y += this.desk.seen.top - boxIn(element, element.parent).top;
  }
}
