import { Ball } from './Ball.ts';
import { Board } from './Board.ts';
import { firstStart, Match, type MatchEvents, type Scores } from './Match.ts';
import { Star } from './Star.ts';
import { createSettings, readTuning } from './settings.ts';
import { PAGE_TUNING, type TuningRecord } from './tuning.ts';

const TICK = 1000 / 30;

/** A match without a screen. Tests play it with swipes, and `log` records all events. */
export function startMatch(tuning: Partial<TuningRecord> = {}, random = () => 0.99) {
  const settings = createSettings();
  readTuning(settings, { ...PAGE_TUNING, ...tuning });
  const scores: Scores = { s_iBestScore: 0, s_iTotalScore: 0 };
  const log: string[] = [];
  const events = new Proxy({} as MatchEvents, {
    get:
      (_, name) =>
      (...values: unknown[]) =>
        log.push([name, ...values].join(' ')),
  });
  const ball = new Ball(settings, firstStart(settings));
  const board = new Board(settings);
  const createStar = (x: number, y: number) => new Star(x, y, 90, 90);
  const match = new Match({ settings, scores, ball, board, random, createStar, events });
  match.start();

  const swipe = (dx: number, dy: number) => {
    match.press({ x: 384, y: 1050 });
    match.drag({ x: 384 + dx, y: 1050 + dy });
    match.release();
  };
  const wait = (ms: number) => {
    for (let time = 0; time < ms; time += TICK) match.update(TICK);
  };
  /** Throws the ball, and waits until it has arrived at its next starting point. */
  const play = (dx: number, dy: number) => {
    swipe(dx, dy);
    for (let i = 0; i < 300 && match.isLaunched() && !ball.isStopped(); i++) match.update(TICK);
    wait(300);
  };
  return { match, ball, board, settings, scores, log, swipe, wait, play };
}

export const countOf = (log: string[], start: string) => log.filter((line) => line.startsWith(start)).length;
