import { Flash } from '../../../../kits/event-sheet/behaviours/simple.ts';
import { spring } from '../../../../kits/event-sheet/behaviours/spring.ts';
import { teamName } from '../../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { matchKits } from '../../../../kits/event-sheet/cups/rules/match-kits.ts';
import type { Thing } from '../../../../kits/event-sheet/scene/thing.ts';
import { quad } from '../../../../platform/ease.ts';
import { type KeeperMatch, ROW } from '../../rules/keeper-match.ts';
import { SHOTS } from '../../rules/shot.ts';
import { showKit } from './kit.ts';

export const GOLD = 0xffd23c;
const ROSE = 0xffa39a;
const Y = 409;
const PLATES = { x: 344, gap: 56 };
const MARKS = { x: 321, y: 58, gap: 14.4 };
const OUR_SCORE = { x: 222, y: Y };

/** The board: goals of both teams, gloves on the way to the next goal, shots and points. */
export class Board {
  private readonly marks: Thing[];
  private readonly gloves: Thing[] = [];
  private readonly points: Flash;
  private readonly layer;
  /** 1 while a new goal isn't shown yet, because its gloves are still flying to the score. */
  private coming = 0;

  constructor(
    private readonly screen: CupScreen,
    private readonly match: KeeperMatch,
  ) {
    const { cup } = screen;
    const { state, functions } = cup;
    const layer = screen.layer('HUD', { parallax: 0 });
    this.layer = layer;
    layer.picture('scoreboard', 400, Y, 800, 80);
    const kits = matchKits(cup);
    const team = (x: number, score: number, id: () => number, goals: () => number, tint: number) => {
      showKit(screen, layer, kits[x < 400 ? 0 : 1], x, Y - 1, 42);
      const right = score > x;
      screen.write(layer, 'bigtext', x + (right ? 30 : -30), Y, () => teamName(cup, id()), {
        align: right ? 'left' : 'right',
        scale: 1.1,
        most: 104,
        tint,
      });
      screen.write(layer, 'titletext', score, Y + 1, () => String(goals()), { scale: 0.8 });
    };
    team(
      56,
      OUR_SCORE.x,
      () => state.myTeamID,
      () => state.tempResultPlayer - this.coming,
      GOLD,
    );
    team(
      744,
      578,
      () => state.myOpponentId,
      () => state.tempResultCPU,
      0xffffff,
    );
    for (let i = 0; i < ROW; i++) layer.picture('gloveplate', PLATES.x + i * PLATES.gap, Y - 1, 52, 48);

    // In a tall window, the points move up and the board moves down.
    const top = screen.layer('points', { parallax: 0 });
    top.picture('', 0, 0, 0, 0).follows(() => {
      const { y, h } = screen.seen;
      top.y = 0.6 * y;
      layer.y = 0.7 * (y + h - screen.height);
    });
    const text = () => `POINTS: ${functions.thsndSeparator(state.totalPointsInTheCup)}`;
    const points = screen.write(top, 'bigtext', 400, 32, text, { scale: 1.05, tint: GOLD });
    this.points = points.does(new Flash(points));
    this.marks = Array.from({ length: SHOTS }, (_, i) =>
      top.picture('shotstatus', MARKS.x + i * MARKS.gap, MARKS.y, 14, 15),
    );
    const extra = screen.write(top, 'bigtext', 400, MARKS.y, 'EXTRA TIME', { scale: 0.8, tint: ROSE });
    extra.follows(() => {
      extra.visible = match.isExtraTime && match.phase !== 'over';
      for (const mark of this.marks) mark.visible = !match.isExtraTime;
    });
  }

  /** Marks the last shot as saved or as a goal. */
  mark(isGoal: boolean): void {
    const mark = this.marks[this.match.taken];
    if (!mark) return;
    mark.frame = isGoal ? 2 : 1;
    spring(this.screen, mark, 2.4, 0.4);
  }

  /** Gloves fly to the board from the place where they were won. Three of them become a goal. */
  win(count: number, from: { x: number; y: number }, scored: () => void): void {
    const { screen, layer } = this;
    for (let i = 0; i < count; i++) {
      const place = this.gloves.length;
      const glove = layer.picture('glovesign', from.x, from.y - layer.y, 52, 52, { frame: place % 2, visible: false });
      glove.zoom = 1.7;
      // Show first how the ball hits the glove. A fourth glove waits until the other three have left the board.
      const delay = 0.34 + 0.12 * i + (place < ROW ? 0 : 0.45);
      screen.wait(delay, () => {
        glove.visible = true;
      });
      this.gloves.push(glove);
      const to = { x: PLATES.x + (place % ROW) * PLATES.gap, y: Y - 2, zoom: 1 };
      screen.time.to(glove, to, 0.38, {
        delay,
        ease: quad.inOut,
        done: () => this.land(place, scored),
      });
    }
    if (this.gloves.length >= ROW) this.coming = 1;
    this.points.start(0.8);
  }

  /** Removes all gloves after a goal by the other team. */
  lose(): void {
    for (const [i, glove] of this.gloves.splice(0).entries())
      this.screen.time.to(glove, { y: Y + 200, angle: i % 2 ? 70 : -70, opacity: 0 }, 0.5, {
        delay: 0.1 * i,
        ease: quad.in,
        done: () => glove.remove(),
      });
  }

  private land(place: number, scored: () => void): void {
    const { screen, gloves } = this;
    screen.cup.sound.play('ding', { rate: 1 + 0.12 * (place % ROW) });
    if (place !== ROW - 1) return;
    const row = gloves.splice(0, ROW);
    for (const [i, glove] of row.entries())
      screen.time.to(glove, { ...OUR_SCORE, zoom: 0.4, opacity: 30 }, 0.32, {
        delay: 0.18 + 0.06 * i,
        ease: quad.in,
        done: () => {
          glove.remove();
          if (i < ROW - 1) return;
          this.coming = 0;
          scored();
        },
      });
    // The remaining gloves move to the first places.
    for (const [i, glove] of gloves.entries())
      screen.time.to(glove, { x: PLATES.x + i * PLATES.gap }, 0.25, { delay: 0.5 });
  }
}
