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

/** The choices that change how the board looks. */
interface BoardLook {
  readonly inversedColors: boolean;
  readonly hideHints: boolean;
  readonly x2IsOn: boolean;
  readonly curTheme: number;
  readonly curThemeChess: number;
  readonly computerLevel: number;
}

/** Draws the board and knows what lies where on it. */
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
  /** Checkers that fly or wait for it, the next one first: they are drawn above the others. */
  aloft: readonly Chip[] = [];
  /** Wider than high: the trays stand beside the board. */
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

  /** Shows a game: one sprite for each of its checkers. */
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

  /** Puts every checker where its stone lies. */
  settle(): void {
    for (const chip of this.chips) this.land(chip);
  }

  /** Puts one checker on its place, in the look that belongs there. */
  land(chip: Chip): void {
    const { inversedColors, curThemeChess } = this.look;
    chip.dress(curThemeChess, inversedColors, this.trayOf(chip.stone) !== null, this.isHor);
    Object.assign(chip, this.getPosition(chip.stone), { lift: 0 });
  }

  /** Puts the checkers in the trays where those of this layout stand. */
  private updateBearStone(): void {
    for (const chip of this.chips) if (chip.isBear) this.land(chip);
  }

  getChipByStone(stone: Stone): Chip | null {
    return this.chips.find((chip) => chip.stone === stone) ?? null;
  }

  /** The place of a checker's sprite; of one in a tray the place of its foot. */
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

  /** The outer end of a point. */
  pointEnd(index: number): Point {
    return this.cellsCoords[index]!;
  }

  private trayNumber(player: 1 | 2): 0 | 1 {
    return (player === 1) === this.look.inversedColors ? 0 : 1;
  }

  /** Where a checker flies to. One that is borne off keeps its look on the way: its middle ends on its slot. */
  flightTarget(stone: Stone): Point {
    const { x, y } = this.getPosition(stone);
    return this.trayOf(stone) ? { x: x - CHIP / 2, y: y - CHIP / 2 } : { x, y };
  }

  // What lies under the pointer.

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

  /** Lights everything that the checker can reach. */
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

  /** Checkers nearer to the middle of the board cover those nearer to its edge; those on bar and trays come last. */
  private renderChips(): void {
    if (!this.game) return;
    const { bar, endZone1, endZone2 } = this.game.board;
    const aside = [bar, endZone1, endZone2];
    const middle = BOARD.h / 2;
    const onPoints = this.chips.filter((chip) => !aside.some((pile) => pile.stones.contains(chip.stone)));
    onPoints.sort((a, b) => Math.abs(b.y + CHIP / 2 - middle) - Math.abs(a.y + CHIP / 2 - middle));
    const others = aside.flatMap((pile) => pile.stones.h.map((stone) => this.getChipByStone(stone)!));
    const resting = [...onPoints, ...others].filter((chip) => !this.aloft.includes(chip));
    // All shadows first: checkers lie side by side, so none falls on its neighbour.
    for (const chip of resting) if (!chip.isBear) this.chipShadow.renderUnder(chip);
    for (const chip of resting) chip.render();
  }

  /** The points change places when the colours do. */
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
