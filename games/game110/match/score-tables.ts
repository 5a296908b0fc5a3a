import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import type { LevelsTextField } from '../../../kits/first-studio/levels/levels-text-field.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import { TABLE } from '../levels/score-table.ts';
import { ballMarks, type FrameRecord, runningTotals, winnerOf } from '../rules/scoring.ts';
import { choice } from './choice.ts';

interface Frame {
  balls: LevelsTextField[];
  total: LevelsTextField;
  light: MovieClipExt;
}

interface Table {
  light: MovieClipExt;
  frames: Frame[];
}

/** On a wide screen the tables are side by side, and are enlarged up to this scale. */
const ROW = { gap: 14, largest: 1.3 };

interface Placed {
  el: MovieClipExt;
  player: number;
  x: number;
  y: number;
}

interface Match {
  readonly desk: Desk;
  readonly numFrames: number;
  readonly maxRound: number;
  readonly curTurn: number;
  readonly curRound: number;
  readonly playersResults: readonly FrameRecord[][];
  readonly players: { updatePlayersTFS(): void };
}

/** The players' score tables: the results of all balls, the totals, and a light on the current frame. */
export class ScoreTables {
  /** Scores by player, then by frame. */
  readonly framesScores: number[][] = [];
  readonly tables: readonly Table[];
  private readonly placed: Placed[] = [];

  constructor(private readonly match: Match) {
    const { desk } = match;
    const used = choice.scoreMode + 1;
    for (let set = 1; set <= choice.scoresModesValues.length; set++)
      for (const player of [1, 2]) {
        const isShown = set === used && (player === 1 || !choice.isSinglePlayerMode);
        for (const el of desk.getElementsByFolderName(`Table${set}_${player}`)) {
          if (isShown) this.placed.push({ el, player: player - 1, x: el.x, y: el.y });
          else {
            desk.levels.forget(el);
            el.removeFromParent();
          }
        }
      }
    this.tables = choice.playerTypes.map((_, player) => this.bind(`Table${used}_${player + 1}`));
  }

  /** Places the tables at the upper edge of the screen. */
  onResize(): void {
    const { left, right, top } = this.match.desk.seen;
    const { gap, largest } = ROW;
    const room = (right - left - 3 * gap) / 2 / TABLE.w;
    const isRow = room >= 1;
    const scale = isRow ? Math.min(room, largest) : 1;
    const [middle, upper] = [(left + right) / 2, TABLE.tops[0]!];
    for (const { el, player, x, y } of this.placed) {
      const isAside = isRow && this.tables.length > 1;
      const aside = isAside ? (player - 0.5) * (TABLE.w * scale + gap) : 0;
      const first = isRow ? TABLE.tops[player]! : upper;
      el.scale.set(scale);
      el.position.set(middle + aside + (x - TABLE.x - TABLE.w / 2) * scale, top + upper + (y - first) * scale);
    }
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
    return Math.max(0, ...Object.values(this.framesScores[player] ?? []));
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
