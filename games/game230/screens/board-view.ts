import { AiThinkMC } from '../../../kits/first-studio/board-games/ai-think-mc.ts';
import { BACKGROUND, type BoardMain } from '../../../kits/first-studio/board-games/board-main.ts';
import { stripTiles } from '../../../kits/first-studio/gfx/background-strip.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import type { BgMoveList } from '../rules/backgammon/ai/bg/bg-move-list.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import type { Stone } from '../rules/backgammon/model/places.ts';
import { Chip, ChipShadow } from './chip.ts';
import { Cube } from './cube.ts';
import { Dice } from './dice.ts';
import {
  BOARD,
  CHIP,
  cellsCoords,
  centre,
  chipInTray,
  chipOnBar,
  chipOnPoint,
  isTopRow,
  leftFieldRect,
  lineIndexAt,
  type Point,
  rightFieldRect,
} from './geometry.ts';
import { Lights } from './lights.ts';
import { Trays } from './trays.ts';

/** Settings that change how the board looks. */
interface BoardLook {
  readonly inversedColors: boolean;
  readonly hideHints: boolean;
  readonly x2IsOn: boolean;
  readonly curTheme: number;
  readonly curThemeChess: number;
  readonly computerLevel: number;
}

/** Draws the board, and knows the position of everything on it. */
export class BoardView extends DisplayObjectContainerBatch {
  readonly deskImg: DisplayObjectBatch;
  readonly rollBtn: DisplayObjectBatch;
  readonly x2Btn: DisplayObjectBatch;
  readonly x2Die: Cube;
  readonly dice: Dice;
  readonly lights: Lights;
  readonly aiThinkingMC: AiThinkMC;
  /** One sprite for each checker. */
  chips: Chip[] = [];
  /** Checkers in flight or waiting for their flight, the next one first. They are drawn above the others. */
  aloft: readonly Chip[] = [];
  /** Whether the screen is wider than high. The trays are then beside the board. */
  isHor = true;
  private readonly trays: Trays;
  private readonly chipShadow: ChipShadow;
  private bgsArr: DisplayObjectBatch[] = [];
  private cellsCoords: Point[] = [];
  private game: Game | null = null;

  constructor(
    private readonly main: BoardMain,
    private readonly look: BoardLook,
  ) {
    super();
    const { batch } = main;
    this.deskImg = this.sprite(`desk_${look.curTheme}`);
    this.rollBtn = this.button('RollDiceBtn', centre(leftFieldRect));
    this.x2Btn = this.button('x2Btn', centre(rightFieldRect));
    this.x2Die = new Cube(batch, this);
    this.dice = new Dice(batch, this, main.random);
    this.trays = new Trays(batch, this);
    this.lights = new Lights(batch, this);
    this.chipShadow = new ChipShadow(batch, this);
    this.aiThinkingMC = new AiThinkMC(batch, look);
    Object.assign(this.aiThinkingMC, { parent: this, x: BOARD.w / 2, y: BOARD.h / 2 });
    this.layPoints();
    this.onResize();
  }

  /** Shows a game, with one sprite for each of its checkers. */
  show(game: Game): void {
    this.game = game;
    const { board } = game;
    const stones = [...board.places, board.bar, board.endZone1, board.endZone2].flatMap((pile) => pile.stones.h);
    this.chips = stones.map((stone) => new Chip(this.main.batch, this, stone));
    this.aloft = [];
    this.layPoints();
    this.updateTheme();
    this.settle();
  }

  /** Moves every checker's sprite to the place of its stone. */
  settle(): void {
    for (const chip of this.chips) this.land(chip);
  }

  /** Moves one checker's sprite to the place of its stone, and sets the picture for board or tray. */
  land(chip: Chip): void {
    const { inversedColors, curThemeChess } = this.look;
    chip.dress(curThemeChess, inversedColors, this.trayOf(chip.stone) !== null, this.isHor);
    Object.assign(chip, this.getPosition(chip.stone), { lift: 0 });
  }

  /** Moves the borne-off checkers into the trays of the current layout. */
  private updateBearStone(): void {
    for (const chip of this.chips) if (chip.isBear) this.land(chip);
  }

  getChipByStone(stone: Stone): Chip | null {
    return this.chips.find((chip) => chip.stone === stone) ?? null;
  }

  /** The position of a checker's sprite. In a tray, this is the middle of its bottom edge. */
  getPosition(stone: Stone): Point {
    const { board } = this.game!;
    const { inversedColors } = this.look;
    const tray = this.trayOf(stone);
    if (tray) return chipInTray(this.trays.at(this.isHor, tray.tray), this.isHor, tray.n);
    const place = board.places.find((p) => p.stones.contains(stone));
    if (!place) {
      const before = board.bar.stones.h.filter((s) => s.color === stone.color).indexOf(stone);
      return chipOnBar((stone.color === this.game!.player1.color) !== inversedColors, before);
    }
    const { index, stones } = place;
    const isTop = isTopRow(index, inversedColors);
    return chipOnPoint(this.cellsCoords[index]!, isTop, stones.h.indexOf(stone), stones.length);
  }

  /** The position of a point's outer end. */
  pointEnd(index: number): Point {
    return this.cellsCoords[index]!;
  }

  private trayNumber(player: 1 | 2): 0 | 1 {
    return (player === 1) === this.look.inversedColors ? 0 : 1;
  }

  /**
   * The position to which a checker flies. A borne-off checker is drawn from above until it lands, so its centre flies
   * to the place in the tray.
   */
  flightTarget(stone: Stone): Point {
    const { x, y } = this.getPosition(stone);
    return this.trayOf(stone) ? { x: x - CHIP / 2, y: y - CHIP / 2 } : { x, y };
  }

  // Objects under the pointer.

  getLineIndexUnderMouse(): number {
    const { mouseX, mouseY } = this.main;
    return lineIndexAt(mouseX - this.x, mouseY - this.y, this.look.inversedColors);
  }

  isUnderMouse(sprite: DisplayObjectBatch): boolean {
    return sprite.hitTestPointSimple(this.main.mouseX, this.main.mouseY);
  }

  /** The tray into which a player bears off. */
  trayImage(player: 1 | 2): DisplayObjectBatch {
    return this.trays.at(this.isHor, this.trayNumber(player));
  }

  barChipUnderMouse(): Chip | null {
    const bar = this.game!.board.bar.stones;
    return this.chips.filter((chip) => bar.contains(chip.stone) && this.isUnderMouse(chip)).pop() ?? null;
  }

  // Lights.

  resetLegalHighlights(): void {
    this.lights.reset();
    this.trays.light(null);
  }

  /** Lights all points and trays that the checker can reach. */
  showHiglightsForChip(chip: Chip, chains: BgMoveList): void {
    this.resetLegalHighlights();
    for (const chain of chains) {
      for (const move of chain.modelMoves()) {
        if (move.isBearOff) this.trays.light(this.trayNumber(move.player.index));
        else this.lights.lightPoint(move.destIndex);
      }
    }
    this.lights.select(this.getPosition(chip.stone));
  }

  updateTheme(): void {
    const { curTheme, curThemeChess, inversedColors } = this.look;
    this.deskImg.setBatchId(`desk_${curTheme}`);
    this.trays.dress(curTheme);
    for (const chip of this.chips) chip.dress(curThemeChess, inversedColors, chip.isBear, this.isHor);
  }

  onResize(): void {
    const { sWidth, sHeight, bgBatch } = this.main;
    this.isHor = sWidth > sHeight;
    this.x = (sWidth - BOARD.w) / 2;
    this.y = (sHeight - BOARD.h) / 2;
    this.updateBearStone();
    const { scale, xs } = stripTiles(bgBatch.getTexture(BACKGROUND), sWidth, sHeight);
    this.bgsArr = xs.map((x) =>
      Object.assign(new DisplayObjectBatch(bgBatch, BACKGROUND), { x, scaleX: scale, scaleY: scale }),
    );
  }

  render(): void {
    const { look, trays, isHor, aloft } = this;
    for (const tile of this.bgsArr) tile.render();
    this.deskImg.render();
    if (look.x2IsOn) this.x2Die.render();
    trays.render(isHor);
    if (!look.hideHints) this.lights.render();
    this.renderChips();
    for (let i = aloft.length - 1; i >= 0; i--) {
      this.chipShadow.renderUnder(aloft[i]!);
      aloft[i]!.render();
    }
    this.dice.render();
    trays.renderLights(isHor);
    if (aloft.length === 0) {
      this.rollBtn.render();
      this.x2Btn.render();
    }
    this.aiThinkingMC.render();
  }

  /**
   * Draws the checkers: first those near the edge of the board, then those near its middle, and last those on the bar
   * and in the trays.
   */
  private renderChips(): void {
    if (!this.game) return;
    const { bar, endZone1, endZone2 } = this.game.board;
    const aside = [bar, endZone1, endZone2];
    const middle = BOARD.h / 2;
    const onPoints = this.chips.filter((chip) => !aside.some((pile) => pile.stones.contains(chip.stone)));
    onPoints.sort((a, b) => Math.abs(b.y + CHIP / 2 - middle) - Math.abs(a.y + CHIP / 2 - middle));
    const others = aside.flatMap((pile) => pile.stones.h.map((stone) => this.getChipByStone(stone)!));
    const resting = [...onPoints, ...others].filter((chip) => !this.aloft.includes(chip));
    // All shadows are drawn first, so that none covers a neighbouring checker.
    for (const chip of resting) if (!chip.isBear) this.chipShadow.renderUnder(chip);
    for (const chip of resting) chip.render();
  }

  /** Places the points. Their order depends on whether the colours are exchanged. */
  private layPoints(): void {
    const { inversedColors } = this.look;
    this.cellsCoords = cellsCoords(inversedColors);
    this.lights.layPoints(this.cellsCoords, inversedColors);
  }

  private trayOf(stone: Stone): { tray: 0 | 1; n: number } | null {
    const { endZone1, endZone2 } = this.game!.board;
    for (const [player, zone] of [
      [1, endZone1],
      [2, endZone2],
    ] as const) {
      const n = zone.stones.h.indexOf(stone);
      if (n >= 0) return { tray: this.trayNumber(player), n };
    }
    return null;
  }

  private sprite(name: string): DisplayObjectBatch {
    const sprite = new DisplayObjectBatch(this.main.batch, name);
    sprite.parent = this;
    return sprite;
  }

  private button(name: string, middle: Point): DisplayObjectBatch {
    const button = this.sprite(name);
    const { width, height } = button;
    return Object.assign(button, middle, { tx: width / 2, ty: height / 2, visible: false });
  }
}
