import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import type { Aiming } from './aiming.ts';
import type { Result } from './result.ts';
import type { Stroke } from './stroke.ts';
import type { TableView } from './table-view.ts';
import type { Turns } from './turns.ts';

interface Parts {
  table: TableView;
  aiming: Aiming;
  stroke: Stroke;
  turns: Turns;
  result: Result;
}

/** Lets scripts of the page act on the game that is being played, and on none that is over. */
export function publishActions(game: Game, info: GameInfo, { table, aiming, stroke, turns, result }: Parts): void {
  const actions: Record<string, (...values: number[]) => void> = {
    renderScreen: () => table.renderScreen(),
    drawAimingGuide: () => aiming.drawAimingGuide(),
    strikeCueBall: () => {
      // Nobody has let the cue go yet.
      if (!info.beginStrike) {
        info.cueBallInHand = false;
        stroke.letGo();
      }
      stroke.strikeCueBall();
    },
    strikeYourBall: (x = 0, y = 0, screw = 0, english = 0) => {
      if (info.turn === 'p2') stroke.strikeYourBall({ x, y }, screw, english);
    },
    nextTurn: () => turns.nextTurn(),
    resetShotVars: () => turns.resetShotVars(),
    showGameOver: () => result.showGameOver(),
  };
  for (const [name, act] of Object.entries(actions))
    Object.assign(window, {
      [name]: (...values: number[]) => {
        if (game.gameInfo === info) act(...values);
      },
    });
}
