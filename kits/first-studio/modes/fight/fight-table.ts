import type { ModeKind } from '../../levels/game.ts';
import type { MovieClipExt } from '../../levels/movie-clip-ext.ts';
import { readSetup } from '../../levels/setup.ts';
import { GameMode } from '../game-mode.ts';
import { playersRobot, updateRobotImages } from './robot-choice.ts';

const STEP = 0.7;

/** Shows all opponents, and moves on to the next one. */
class FightTable extends GameMode {
  private readonly tables: MovieClipExt[] = [];
  private readonly marker = this.desk.getElementByName('tableFrame');
  /** Index of the opponent that is in the middle of the screen or moving there. */
  private marked = 0;

  /** `level`: index of the level whose setup contains the opponents. */
  constructor(level: number) {
    super();
    const { desk, main, tables, marker } = this;
    const { fightingData } = readSetup(main.levelsData.levels[level]!.levelSetup);
    const { botsData, humanData } = fightingData!;
    for (let table = desk.getElementByName('table1'); table; table = desk.getElementByName(`table${tables.length + 1}`))
      tables.push(table);
    const own = playersRobot(main);
    tables.forEach((table, i) => {
      const { robotIndex, atrIndex } = botsData[i]!;
      show(table, robotIndex[0] === own);
      updateRobotImages(table, atrIndex);
    });
    if (marker) {
      show(marker, own !== 1);
      updateRobotImages(marker, humanData.atrIndex);
    }
    const fought = Math.min(main.campaign.curFight, tables.length - 1);
    const from = fought === 0 ? tables.length - 1 : fought - 1;
    this.moveBy(this.toCentre(from), 0, from);
    this.moveTables(from, fought);
  }

  override onResize(): void {
    this.moveBy(this.toCentre(this.marked), 0, this.marked);
  }

  /** Moves from one opponent to another, one step at a time. */
  private moveTables(from: number, to: number): void {
    if (from === to) return;
    const next = from + Math.sign(to - from);
    this.moveBy(this.toCentre(next), STEP, next);
    this.desk.tweens.after(STEP, () => this.moveTables(next, to));
  }

  private toCentre(index: number): { x: number; y: number } {
    const { left, right, top, bottom } = this.desk.seen;
    const table = this.tables[index]!;
    return { x: (left + right) / 2 - table.x, y: (top + bottom) / 2 - table.y };
  }

  private moveBy({ x, y }: { x: number; y: number }, seconds: number, marked: number): void {
    const { tweens } = this.desk;
    const { marker, tables } = this;
    this.marked = marked;
    const { x: markedX, y: markedY } = tables[marked]!;
    if (marker) tweens.to(marker, { x: markedX + x, y: markedY + y }, seconds);
    for (const table of tables) tweens.to(table, { x: table.x + x, y: table.y + y }, seconds);
  }
}

/** Each robot has two looks. The second one is the animation "anim1" or the second frame. */
function show(element: MovieClipExt, isSecond: boolean): void {
  if (!isSecond) element.playLabel('anim');
  else if (!element.playLabel('anim1')) element.gotoAndStop(1);
}

export const FIGHT_TABLE: ModeKind = {
  flag: 'isFightTable',
  make: ({ fightLevel }) => new FightTable(fightLevel!),
};
