import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { drawFlares } from '../../../kits/canvas-studio/flares.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import { quint } from '../../../platform/ease.ts';
import type { PictureName } from '../assets.ts';
import { tables } from '../rules/tables.ts';
import type { Motorbike } from '../world.ts';

/** Draws what a screen shows behind its buttons. */
export type Art = (panel: ScreenPanel) => void;

/** Frames of the colon between minutes and seconds, and of the pale zero in an empty place of a counter. */
const COLON = 10;
const EMPTY = 14;

type Pair = readonly [across: number, down: number];
const ROWS = ['endIconX0', 'endIconX1', 'endIconX2', 'endIconX3', 'endIconX4'] as const;

/** The panel of all screens, with the parts that several screens show. */
export class ScreenPanel extends Panel {
  /** Rotation of the turning lights, in radians. */
  flareRot = 0;
  /** Seconds since the tutorial opened. */
  incTut = 0;
  /** Pixels that the rows of a result, and then its totals, still have to move. */
  endIconX0 = 0;
  endIconX1 = 0;
  endIconX2 = 0;
  endIconX3 = 0;
  endIconX4 = 0;

  constructor(
    readonly game: Motorbike,
    panelType: string,
    aButs: ButtonDescriptor[],
    art: Art,
  ) {
    super(game.studio, panelType, aButs, art);
  }

  override update(): void {
    super.update();
    this.flareRot += this.stage.delta / 3;
  }

  /** The rows of a result fly in one after the other, the totals last. */
  startLevelCompleteTween(): void {
    const { tweens } = this.stage;
    this.startTween1();
    for (const [i, row] of ROWS.entries()) {
      const isLast = i === ROWS.length - 1;
      this[row] = isLast ? this.width : this.width / 2;
      tweens.to<typeof row>(this, { [row]: 0 } as Record<typeof row, number>, 0.3, {
        delay: 0.2 * (i + 1),
        ease: quint.out,
        done: isLast ? () => this.game.studio.audio.playSound('scoreTotal1') : undefined,
      });
    }
  }

  /** Draws two lights behind a point. They turn in opposite directions. */
  flares(x: number, y: number, first: Pair, second?: Pair): void {
    drawFlares(this.stage.ctx, this.game.studio.assetLib.getImg('flare'), x, y, this.flareRot, first, second);
  }

  /** Draws a whole picture around a point. */
  image(id: string, x: number, y: number): void {
    const img = this.game.studio.assetLib.getImg(id);
    this.stage.ctx.drawImage(img, x - img.width / 2, y - img.height / 2);
  }

  digits(value: number, x: number, y: number, scale = 1): void {
    this.game.pictures.number('numbers', value, tables.numberSpace, x, y, { scale });
  }

  /** Draws a number with five places. Empty places show a pale zero. */
  counter(value: number, x: number, y: number, scale: number): void {
    const text = value === 0 ? '' : String(value);
    for (const [i, digit] of [...text.padStart(5)].entries()) {
      const glyph = digit === ' ' ? EMPTY : Number(digit);
      this.game.pictures.glyph('numbers', glyph, x + i * tables.numberSpace * scale, y, scale);
    }
  }

  /** Draws the player's bike, score and coins along the upper edge. */
  displayScoreCoins(): void {
    const { pictures, curBike, totalScore, totalCoins } = this.game;
    const middle = this.width / 2 - this.posY;
    const bike = `bikeIcon${curBike}` as PictureName;
    const { width, height } = pictures.frame(bike);
    pictures.at(bike, middle - 27 - (width * 0.35) / 2, 6, width * 0.35, height * 0.35);
    pictures.at('scoreIcon', middle - 249, 6);
    this.counter(totalScore, middle - 207, 10, 0.9);
    pictures.at('coinsIcon', middle + 10, 6);
    this.counter(totalCoins, middle + 52, 10, 0.9);
  }

  /** Draws the time that was left, at three quarters of its size in the race. */
  displayTime(x: number, y: number): void {
    drawTime(this.game, x, y, 0.75);
  }
}

/** Draws minutes, seconds and small hundredths. (x, y) is the corner of the minutes. */
export function drawTime({ pictures, race }: Motorbike, x: number, y: number, scale: number): void {
  const time = Math.max(0, Math.floor(race?.curTime ?? 0));
  const glyph = (n: number, dx: number, size = scale) => pictures.glyph('numbers', n, x + dx * scale, y, size);
  const two = (n: number, at: readonly [number, number], size?: number) => {
    glyph(Math.floor(n / 10), at[0], size);
    glyph(n % 10, at[1], size);
  };
  glyph(Math.floor(time / 6000), 0);
  glyph(COLON, 29);
  two(Math.floor((time % 6000) / 100), [57, 86]);
  two(time % 100, [125, 139.5], scale / 2);
}
