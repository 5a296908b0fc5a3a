import type { LevelsTextField } from '../../../kits/first-studio/levels/levels-text-field.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import { ballMarks, type FrameRecord, runningTotals, winnerOf } from '../rules/scoring.ts';
import { BowlingMode } from './bowling-mode.ts';

interface Frame {
  balls: LevelsTextField[];
  total: LevelsTextField;
  light: MovieClipExt;
}

interface Table {
  light: MovieClipExt;
  frames: Frame[];
}

/** The players' tables: marks of all balls, scores so far, and a light on the frame to bowl. */
export class ScoreTables {
  /** By player and frame. */
  readonly framesScores: number[][] = [];
  private readonly tables: Table[];

  constructor(private readonly match: BowlingMode) {
    const { desk } = match;
    const used = BowlingMode.scoreMode + 1;
    for (let set = 1; set <= BowlingMode.scoresModesValues.length; set++)
      for (const player of [1, 2]) {
        const isShown = set === used && (player === 1 || !BowlingMode.isSinglePlayerMode);
        for (const el of desk.getElementsByFolderName(`Table${set}_${player}`)) {
          if (isShown) desk.deskHelper.keepOffsetEls.push({ el, x: el.x, y: el.y, aligns: ['t'] });
          else {
            desk.levels.forget(el);
            el.removeFromParent();
          }
        }
      }
    this.tables = BowlingMode.playerTypes.map((_, player) => this.bind(`Table${used}_${player + 1}`));
    desk.deskHelper.onResize();
  }

  private bind(folder: string): Table {
    const { desk, numFrames } = this.match;
    const named = <Element extends MovieClipExt>(name: string) =>
      desk.getElementByNameInFolder(name, folder) as Element | null;
    const frames = Array.from({ length: numFrames }, (_, i): Frame => {
      const balls: LevelsTextField[] = [];
      for (let ball = 1; ; ball++) {
        const cell = named<LevelsTextField>(`frame${i + 1}_k_${ball}`);
        if (!cell) break;
        balls.push(cell);
      }
      return { balls, total: named(`frame${i + 1}_totScore`)!, light: named(`frameHighlighter${i + 1}`)! };
    });
    return { light: named('tableHighlighter')!, frames };
  }

  fillTable(): void {
    const { playersResults, players } = this.match;
    playersResults.forEach((round, frame) => {
      round.forEach((record, player) => {
        this.fillFrame(record, frame, player);
      });
    });
    this.calculateFrameResults();
    this.framesScores.forEach((totals, player) => {
      totals.forEach((total, frame) => {
        this.tables[player]?.frames[frame]?.total.set_text(String(total));
      });
    });
    players.updatePlayersTFS();
  }

  private fillFrame(record: FrameRecord, frame: number, player: number): void {
    const marks = ballMarks(record, frame === this.match.maxRound);
    this.tables[player]?.frames[frame]?.balls.forEach((cell, ball) => {
      cell.set_text(marks[ball] ?? '');
    });
  }

  private calculateFrameResults(): void {
    for (const player of this.tables.keys())
      this.framesScores[player] = runningTotals(this.match.playersResults.map((round) => round?.[player]));
  }

  scoreOf(player: number): number {
    return Math.max(0, ...(this.framesScores[player] ?? []));
  }

  winner(): number {
    return winnerOf(this.tables.map((_, player) => this.scoreOf(player)));
  }

  updateTablesHighlighters(): void {
    const { curTurn, curRound } = this.match;
    this.tables.forEach(({ light, frames }, player) => {
      shine(light, player === curTurn);
      frames.forEach((frame, i) => {
        shine(frame.light, player === curTurn && i === curRound);
      });
    });
  }
}

function shine(light: MovieClipExt, isOn: boolean): void {
  light.visible = isOn;
  if (!isOn || !light.hasLabel('animate')) return;
  light.curLabel = '';
  light.playLabel('animate');
}
