import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { drawFlares } from '../../../kits/canvas-studio/flares.ts';
import { drawFrame, gridFrame } from '../../../kits/canvas-studio/frames.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import { drawBar } from '../../../kits/canvas-studio/race/bar.ts';
import { levelOf, towardsNextLevel } from '../../../kits/canvas-studio/race/career.ts';
import { drawTime } from '../../../kits/canvas-studio/race/race-hud.ts';
import type { UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';
import { back, cubic, expo, quint } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { sheets } from '../assets.ts';
import { aCarBaseData } from '../rules/catalogue.ts';
import type { Pin } from '../rules/map.ts';
import { getDifficulty, type RaceData } from '../rules/opponents.ts';
import type { MonsterTrucks } from '../world.ts';
import { RESULT_CLOCK } from './clock.ts';
import { PANEL_ART } from './panel-art.ts';
import { type Direction, scrollGarage, scrollLooks, scrollShop } from './scroll.ts';

/** X of the map's message before it slides in, and after it has slid out. */
const WAITS = 1400;
const GONE = -700;

/** Middle of the large button at the lower right. */
const MAIN = [604, 411] as const;

/** The panel that all screens of this game use, with the parts that several screens share. */
export class TruckPanel extends Panel {
  /** Rotation of the lights. Pulsing pictures use it, too. */
  flareRot = 0;
  /** Pixels from one large digit to the next. */
  readonly number1Space = 21;
  /** The next race or the last one, on screens that show it. */
  oRaceData: RaceData | null = null;
  /** Distances of the title's words and truck from their final positions. */
  titlePos = { x0: 0, x1: 0, x2: 0, x3: 0, y3: 0 };
  /** Positions of the upgrades' plates on the truck. */
  readonly aUpgradePos: Record<UpgradeTab, readonly [x: number, y: number]> = {
    engine: [227, 122],
    acc: [100, 126],
    wheels: [273, 180],
    weight: [150, 172],
    nitro: [93, 145],
  };
  /** X of the middle of the map's message. */
  messageX = WAITS;
  messageTween: Tween | null = null;
  private readonly grades = new Map<Pin, number>();

  constructor(
    readonly game: MonsterTrucks,
    panelType: string,
    aButs: ButtonDescriptor[],
  ) {
    super(game.studio, panelType, aButs);
  }

  protected override renderArt(): void {
    this.flareRot += this.game.studio.delta / 10;
    PANEL_ART[this.panelType]?.(this);
  }

  /** An arrow is visible only if a step in its direction is possible. */
  override shows({ id }: ButtonDescriptor): boolean {
    const { panelType, game } = this;
    const { oUserCareerData: career, aUserGarageData: garage, curShopCarId } = game;
    if (panelType === 'customise') return id !== sheets.oImageIds.rightMiniBut || game.customiseTab !== 'colour';
    if (panelType !== 'garage' && panelType !== 'shop') return true;
    const [at, length] =
      panelType === 'garage' ? [career.curCarId, garage.length] : [curShopCarId, aCarBaseData.length];
    if (id === sheets.oImageIds.leftBut) return at > 0;
    return id !== sheets.oImageIds.rightBut || at < length - 1;
  }

  garageScrollEvent(direction: Direction): void {
    scrollGarage(this.game, direction);
  }

  shopScrollEvent(direction: Direction): void {
    scrollShop(this.game, direction);
  }

  customiseScrollEvent(direction: Direction): void {
    scrollLooks(this.game, direction);
  }

  /** The same as `startTween1`. Scripts of the page know both names. */
  startTween2(): void {
    this.startTween1();
  }

  /** The words of the title slide in one after the other, then the truck. */
  titleTween(): void {
    const { tweens } = this.game.studio;
    Object.assign(this.titlePos, { x0: -500, x1: -500, x2: -500, x3: -300, y3: 400 });
    this.posY = 700;
    tweens.to(this.titlePos, { x0: 0 }, 0.5, { ease: back.out });
    tweens.to(this.titlePos, { x1: 0 }, 0.5, { ease: back.out, delay: 0.2 });
    tweens.to(this.titlePos, { x2: 0 }, 0.5, { ease: back.out, delay: 0.4 });
    tweens.to(this.titlePos, { x3: 0, y3: 0 }, 1.5, { ease: quint.out });
    tweens.to(this, { posY: 0 }, 0.5, { ease: expo.out, delay: 0.6 });
  }

  newMapMessage(): void {
    this.messageX = WAITS;
    const done = () => this.removeMessageAtEnd();
    this.messageTween = this.game.studio.tweens.to(this, { messageX: 350 }, 0.3, { ease: cubic.out, done });
  }

  removeMessageAtEnd(): void {
    const delay = this.game.gameComplete ? 5 : 2;
    this.messageTween = this.game.studio.tweens.to(this, { messageX: GONE }, 0.3, { ease: cubic.in, delay });
  }

  get showsMessage(): boolean {
    return this.messageTween !== null && this.messageX > GONE;
  }

  /** Difficulty of a pin's race. It stays the same while the panel is visible. */
  gradeOf(pin: Pin): number {
    const known = this.grades.get(pin) ?? getDifficulty(this.game.raceType, pin);
    this.grades.set(pin, known);
    return known;
  }

  /** Draws the board of the panel. Everything else is drawn on it. */
  backdrop(frame: number): void {
    const { ctx, assetLib } = this.game.studio;
    const data = assetLib.getData('panels');
    drawFrame(ctx, data.img, gridFrame(data, frame), 0, this.posY);
  }

  flare(x: number, y: number, scale: number, opacity = 1): void {
    const { ctx, assetLib } = this.game.studio;
    ctx.globalAlpha = opacity;
    drawFlares(ctx, assetLib.getImg('topFlare'), x, y, this.flareRot, [scale, scale]);
    ctx.globalAlpha = 1;
  }

  renderTopFlare(): void {
    this.flare(700, -50, 3, 0.8);
  }

  /** Draws the large button. With `glows` a pulsing light invites the player to press it. */
  mainButton(name: 'raceBut' | 'raceStartBut' | 'largeRestartBut' | 'continueBut' | Offer, glows = true): void {
    const { pictures, studio } = this.game;
    const { ctx } = studio;
    const [x, y] = MAIN;
    pictures.centred(name, x, y + this.posY);
    if (!glows) return;
    ctx.globalAlpha = Math.abs(Math.sin(50 * this.flareRot)) / 2;
    pictures.centred('highlightBut', x, y + this.posY);
    ctx.globalAlpha = 1;
  }

  /** Draws the large button of an offer in the shop. It shows the price unless the player already owns the offer. */
  offer(cost: number, isOwned: boolean): void {
    if (isOwned) {
      this.mainButton('boughtBut', false);
      return;
    }
    const canPay = cost <= this.game.oUserCareerData.cash;
    this.mainButton(canPay ? 'buyBut' : 'cantAffordBut', canPay);
    this.price(cost, 393);
  }

  /** Draws a price on a button. A long price is smaller, so that it fits. */
  price(value: number, y: number): void {
    if (value < 100000) this.number(value, 591, y, 0.8);
    else this.number(value, 591, y + 3, 0.67);
  }

  number(value: number, x: number, y: number, scale = 1): void {
    this.game.pictures.number('numbers1', value, this.number1Space, x, y + this.posY, { scale });
  }

  renderTime(time: number, x: number, y: number): void {
    drawTime(this.game.pictures, RESULT_CLOCK, time, x, y + this.posY);
  }

  bar(name: 'fillBar' | 'levelFillBar', share: number, x: number, y: number): void {
    drawBar(this.game.pictures, name, x, y + this.posY, share);
  }

  /** Draws the player's money and level. */
  status(): void {
    const { cash, levelNum } = this.game.oUserCareerData;
    this.number(cash, 41, 6, 0.8);
    this.number(levelOf(levelNum), 557, 6, 0.4);
    this.bar('levelFillBar', towardsNextLevel(levelNum) + 0.01, 526, 27);
  }
}

type Offer = 'boughtBut' | 'buyBut' | 'cantAffordBut';
