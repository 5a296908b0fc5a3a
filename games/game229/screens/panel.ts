import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { drawFlares } from '../../../kits/canvas-studio/flares.ts';
import { drawTurned } from '../../../kits/canvas-studio/frames.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import { quad } from '../../../platform/ease.ts';
import type { PictureName } from '../assets.ts';
import { writeCentred, writeFrom } from '../play/digits.ts';
import { aLevelData, LEVELS } from '../rules/levels.ts';
import { LOCKED, OPEN } from '../rules/record.ts';
import type { Archery } from '../world.ts';

/** Draws the content of a screen behind its buttons. */
export type Art = (panel: ScreenPanel) => void;

/** The panel that all screens of this game use, with the parts that several screens share. */
export class ScreenPanel extends Panel {
  /** Rotation of the turning lights, in radians. */
  flareRot = 0;
  readonly largeNumberSpace = 41;
  readonly levelNumberSpace = 20;
  /** The hand that flies to the next level: its position on the map, and the phase of its curve from 0 to −π. */
  fingerX = 0;
  fingerY = 0;
  fingerArc = 0;
  fingerLanded: () => void = () => undefined;
  /** Whether the next screen has to wait for the host's answer. */
  waits = false;

  constructor(
    readonly game: Archery,
    panelType: string,
    aButs: ButtonDescriptor[],
    art: Art,
  ) {
    super(game.studio, panelType, aButs, art);
  }

  get middle(): { x: number; y: number } {
    return { x: this.width / 2, y: this.height / 2 };
  }

  /** Draws rays that turn inside an ellipse. */
  flares(x: number, y: number, across: number, down: number): void {
    const { ctx, assetLib } = this.game.studio;
    drawFlares(ctx, assetLib.getImg('flare'), x, y, this.flareRot, [across, down]);
  }

  override update(): void {
    super.update();
    this.flareRot += this.stage.delta / 3;
  }

  /** Draws a spinner while the game waits for the host. */
  spinner(): void {
    const { ctx, preAssetLib, delta } = this.game.studio;
    const img = preAssetLib.getImg('loadSpinner');
    this.incY += 3 * delta;
    drawTurned(
      ctx,
      img,
      { x: 0, y: 0, width: img.width, height: img.height },
      this.width / 2,
      this.height / 2,
      this.incY,
    );
  }

  /** Draws the light behind the green button of a board. */
  buttonLight(): void {
    const { x, y } = this.middle;
    this.flares(x + 140 + this.posY, y + 170, 0.5, 0.3);
  }

  /** Draws the darkened map behind a board. */
  mapBehind(): void {
    this.mapView();
    this.dim(0.5);
  }

  /** Draws the map with its levels. `marks` is called before the levels' signs are drawn. */
  mapView(marks: () => void = () => undefined): void {
    const { map, studio } = this.game;
    map.render(studio.ctx, studio.assetLib.getImg('map'));
    marks();
    this.displayMapIcons();
  }

  /** Draws the light behind the next level. */
  levelLight(level: number): void {
    const { mapX, mapY } = aLevelData[level]!;
    const { x, y } = this.game.map.toCanvas(mapX, mapY);
    this.flares(x, y, 0.5, 0.5);
  }

  displayMapIcons(): void {
    const { game, width, height } = this;
    const { map, pictures, saveDataHandler } = game;
    for (const [level, { mapX, mapY, misc }] of aLevelData.slice(0, LEVELS).entries()) {
      const { levelState } = saveDataHandler.getLevelData(level);
      const [dx, dy] = levelState === LOCKED ? [10, 4] : levelState === OPEN ? [4, 4] : [0, -40];
      const { x, y } = map.toCanvas(mapX + dx, mapY + dy);
      const sign = `mapBut${levelState + (misc.id ? 5 : 0)}` as PictureName;
      pictures.centred(sign, x, y, map.mapScale);
    }
    const bottom = pictures.frame('fadeBorderBottom').height;
    pictures.at('fadeBorderTop', 0, 0, width, pictures.frame('fadeBorderTop').height);
    pictures.at('fadeBorderBottom', 0, height - bottom, width, bottom);
  }

  /** Draws the hand at a position on the map. */
  finger(mapX: number, mapY: number): void {
    const { map, pictures } = this.game;
    const { x, y } = map.toCanvas(mapX + 4, mapY - 100);
    pictures.centred('fingerPoint', x, y, map.mapScale);
  }

  /** Lets the hand fly from the last won level to the next one. */
  tweenFinger(): void {
    const next = Math.max(1, this.game.saveDataHandler.getLastUnlockedLevel());
    const [from, to] = [aLevelData[next - 1]!, aLevelData[next]!];
    Object.assign(this, { fingerX: from.mapX, fingerY: from.mapY, fingerArc: 0 });
    const there = { fingerX: to.mapX, fingerY: to.mapY, fingerArc: -Math.PI };
    this.stage.tweens.to(this, there, 1, { ease: quad.inOut, done: () => this.fingerLanded() });
  }

  displayScore(): void {
    const total = String(this.game.saveDataHandler.getTotalScore()).padStart(6, '0');
    writeCentred(this.game.pictures, 'numbersGreen', total, this.middle.x, 8 - this.posY, 0.7);
  }

  /** Writes the level's number in the corner of the board. */
  levelNumber(): void {
    const { x, y } = this.middle;
    const number = String(this.game.levelNum + 1).padStart(2, '0');
    writeFrom(this.game.pictures, 'numbersLevel', number, x - 201 - this.posY, y - 154);
  }

  /** Draws the three goals of the level. Goals for which `isLit` returns false are half transparent. */
  goals(isLit: (star: number) => boolean = () => true): void {
    const { game } = this;
    const { pictures, row, studio } = game;
    const x = this.middle.x - this.posY;
    const { y } = this.middle;
    for (const star of [0, 1, 2]) {
      const name = `${game.isBalloonLevel ? 'balloon' : 'score'}Target${star}` as PictureName;
      const { width, height } = pictures.frame(name);
      studio.ctx.globalAlpha = isLit(star) ? 1 : 0.4;
      pictures.at(name, x - 113 + 115 * star - width / 2, y + 112 - height);
      writeCentred(pictures, 'numbersBlue', row.aScoreTargs[star]!, x - 118 + 115 * star, y + 42, 0.85);
    }
    studio.ctx.globalAlpha = 1;
  }
}
