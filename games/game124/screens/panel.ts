import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { drawFrame, gridFrame } from '../../../kits/canvas-studio/frames.ts';
import { Panel, type Slide } from '../../../kits/canvas-studio/panel.ts';
import { drawBar } from '../../../kits/canvas-studio/race/bar.ts';
import { levelOf, towardsNextLevel } from '../../../kits/canvas-studio/race/career.ts';
import { drawTime } from '../../../kits/canvas-studio/race/race-hud.ts';
import { quad } from '../../../platform/ease.ts';
import { oImageIds } from '../assets.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import { LOOKS, LOOKS_SHOWN } from '../rules/garage.ts';
import type { RaceData } from '../rules/opponents.ts';
import type { DragRacing } from '../world.ts';
import { CLOCK } from './clock.ts';
import { PANEL_ART } from './panel-art.ts';
import { type Direction, scrollGarage, scrollRims, scrollShop } from './scroll.ts';

const SMALL = 0.55;
/** Slide for panels that don't swing past their place. */
export const CALM_SLIDE: Slide = { from: 550, seconds: 0.5, ease: quad.out, below: true };

/** The panel of all screens, with the parts that several screens show. */
export class DragPanel extends Panel {
  /** Angle of the light behind the title. */
  flareRot = 0;
  /** Pixels from one large digit to the next. */
  readonly number1Space = 18;
  /** The next race, on screens that show it. */
  oRaceData: RaceData | null = null;

  constructor(
    readonly game: DragRacing,
    panelType: string,
    aButs: ButtonDescriptor[],
  ) {
    super(game.studio, panelType, aButs);
  }

  startTween2(): void {
    this.startTween1(CALM_SLIDE);
  }

  protected override renderArt(): void {
    PANEL_ART[this.panelType]?.(this);
  }

  /** An arrow is visible only if a step in its direction is possible. */
  override shows(button: ButtonDescriptor): boolean {
    const [at, last] = this.steps;
    if (button.id === oImageIds.leftBut) return at > 0;
    return button.id !== oImageIds.rightBut || at < last;
  }

  garageScrollEvent(direction: Direction): void {
    scrollGarage(this.game, direction);
  }

  shopScrollEvent(direction: Direction): void {
    scrollShop(this.game, direction);
  }

  customiseScrollEvent(direction: Direction): void {
    scrollRims(this.game, direction);
  }

  /** Current position in the list that the arrows scroll, and the last position. */
  private get steps(): readonly [at: number, last: number] {
    const { panelType, game } = this;
    if (panelType === 'garage') return [game.oUserCareerData.curCarId, game.aUserGarageData.length - 1];
    if (panelType === 'shop') return [game.curShopCarId, aCarBaseData.length - 1];
    return game.customiseTab === 'rims' ? [game.curRimScroll, LOOKS.rims - LOOKS_SHOWN] : [0, 0];
  }

  /** Draws the background picture of the panel. */
  backdrop(sheet: 'panels0' | 'panels1' | 'panels2', frame: number): void {
    const { ctx, assetLib } = this.game.studio;
    const data = assetLib.getData(sheet);
    drawFrame(ctx, data.img, gridFrame(data, frame), 0, this.posY);
  }

  large(value: number, x: number, y: number): void {
    this.game.pictures.number('numbers1', value, this.number1Space, x, y + this.posY);
  }

  /** Draws a small number. `sign` is the frame of a sign that follows it: 10 or 11. */
  small(value: number, x: number, y: number, sign?: number): void {
    const { pictures } = this.game;
    const advance = this.number1Space;
    pictures.number('numbers1', value, advance, x, y + this.posY, { scale: SMALL });
    if (sign === undefined) return;
    const left = x + String(value).length * advance * SMALL;
    pictures.glyph('numbers1', sign, left, y + this.posY, SMALL);
  }

  renderTime(time: number, x: number, y: number): void {
    drawTime(this.game.pictures, CLOCK, time, x, y + this.posY);
  }

  bar(share: number, x: number, y: number, width = 147): void {
    const { pictures } = this.game;
    drawBar(pictures, 'fillBar', x, y + this.posY, share * (width / pictures.frame('fillBar').width));
  }

  /** Draws the player's money and level. */
  status(): void {
    const { cash, levelNum } = this.game.oUserCareerData;
    this.large(cash, 44, 11);
    this.small(levelOf(levelNum), 587, 9);
    this.bar(towardsNextLevel(levelNum) + 0.01, 545, 31.5, 81);
  }
}
