import type { Game } from '../engine/game.ts';
import type { BallRecord } from '../rules/ball.ts';
import type { GameInfo } from '../rules/game-info.ts';
import type { Spot } from '../rules/maths.ts';
import { isOverlapping, isPathClear, isPlacementBlocked } from '../rules/paths.ts';
import type { ContactEvent } from '../rules/physics.ts';
import type { Pocket } from '../rules/table.ts';
import type { Aiming } from './aiming.ts';
import type { Cue } from './cue.ts';
import type { FoulNotice } from './foul-notice.ts';
import type { GuideView } from './guide.ts';
import type { PlayState } from './play.ts';
import type { Points } from './points.ts';
import type { Result } from './result.ts';
import type { Stroke } from './stroke.ts';
import type { TableView } from './table-view.ts';
import type { Turns } from './turns.ts';

interface Parts {
  play: PlayState;
  table: TableView;
  cue: Cue;
  guide: GuideView;
  aiming: Aiming;
  stroke: Stroke;
  turns: Turns;
  points: Points;
  notice: FoulNotice;
  result: Result;
}

type Thing = Spot | { position: Spot };
const spotOf = (thing: Thing): Spot => ('position' in thing ? thing.position : thing);

/** Publishes functions for scripts of the page. They act on this match only, and do nothing once it is over. */
export function publishActions(game: Game, info: GameInfo, parts: Parts): void {
  const { play, table, cue, guide, aiming, stroke, turns, points, notice, result } = parts;
  const balls = info.ballArray;
  // Scripts find the pictures of the cue and the balls in these objects.
  Object.assign(info, { cue: cue.cue, cueShadow: cue.shadow, guide });
  for (const ball of balls) {
    const { mc, shadow, marker } = table.balls[ball.id]!;
    Object.assign(ball, { mc, shadow, marker }, ball.id === 0 && { mover: table.mover });
  }
  const actions: Record<string, (...values: never[]) => unknown> = {
    renderScreen: () => table.renderScreen(),
    drawAimingGuide: () => aiming.drawAimingGuide(),
    strikeCueBall: () => {
      // The player hasn't released the cue yet, so release it now.
      if (!info.beginStrike) {
        info.cueBallInHand = false;
        stroke.letGo();
      }
      stroke.strikeCueBall();
    },
    strikeYourBall: (x = 0, y = 0, screw = 0, english = 0) => {
      if (info.turn === 'p2') stroke.strikeYourBall({ x, y }, screw, english);
    },
    onContact: (event: ContactEvent) => play.onContact(event),
    resumeGame: () => play.resumeGame(),

    checkShotComplete: () => turns.checkShotComplete(),
    applyRulings: () => turns.applyRulings(),
    setNextTargetType: () => turns.setNextTargetType(),
    checkWhosTurn: () => turns.checkWhosTurn(),
    nextTurn: () => turns.nextTurn(),
    resetShotVars: () => turns.resetShotVars(),
    rerackBalls: () => turns.rerackBalls(),
    showFoulMessage: () => notice.showFoulMessage(),

    awardBonuses: ({ ball, target }: { ball: BallRecord; target: Pocket }) => points.awardBonuses(ball, target),
    updateTimer: () => points.updateTimer(),
    showGameOver: () => result.showGameOver(),
    transferPoints: () => result.transferPoints(),
    recordResult: () => result.recordResult(),

    isPlacementBlocked: (x: number, y: number) => isPlacementBlocked(balls, { x, y }),
    isOverlapping: (x: number, y: number) => isOverlapping(balls, { x, y }),
    isPathClear: (a: Thing, b: Thing) =>
      isPathClear(balls, spotOf(a), spotOf(b), ...balls.filter((ball) => ball === a || ball === b)),
    isLineClear: (from: Spot, to: Spot) => isPathClear(balls, from, to),
  };
  for (const [name, act] of Object.entries(actions))
    Object.assign(window, {
      [name]: (...values: never[]) => (game.gameInfo === info ? act(...values) : undefined),
    });
}
