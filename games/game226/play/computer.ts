import { Thinker } from '../../../platform/thinker.ts';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { Maths, type Spot, Vector2D } from '../rules/maths.ts';
import { isPlacementBlocked } from '../rules/paths.ts';
import { think } from '../rules/search.ts';
import { HEAD_STRING, REACH } from '../rules/table.ts';
import type { Cue } from './cue.ts';
import type { TableView } from './table-view.ts';

/** The computer places the cue ball at most this far from the table's middle, in the table's units. */
const MIDDLE = { x: 25_000, y: 10_000 };
/** Seconds in which the cue rotates to its aim. The shot follows at once, except for the break. */
const TURN = 1;
/** Seconds from the beginning of that rotation to the break shot. */
const BREAK_AFTER = 2;
/** Seconds in which the cue is drawn back, and seconds of the stroke itself. */
const DRAW = 0.4;
const STROKE = 0.08;

/** All matches share this object. Otherwise each match would start another worker, and the old ones would stay. */
const thinker = new Thinker('js/search.js', think);

/** Plays the computer's turns: it places the ball, chooses a shot in a worker, turns its cue and strikes. */
export class Computer {
  private state: 'waits' | 'thinks' | 'aims' | 'strikes' = 'waits';

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly cue: Cue,
    private readonly strikeYourBall: (velocity: Spot) => void,
  ) {}

  /** Runs in each step before the computer's shot. */
  update(): void {
    const { shotInfo } = this.info;
    if (this.state === 'waits') this.begin();
    else if (this.state === 'thinks' && shotInfo) this.aim(shotInfo.aimVector, TURN);
    // The cue may have reached the ball while the game was paused. Then the computer strikes now.
    else if (this.state === 'strikes' && this.cue.touches) {
      this.state = 'waits';
      if (shotInfo) this.strikeYourBall(shotInfo.aimVector);
    }
  }

  /** Cancels the computer's turn. */
  drop(): void {
    thinker.drop();
    this.state = 'waits';
    this.info.shotInfo = null;
  }

  private begin(): void {
    const { info } = this;
    if (info.shotNum === 0) {
      this.placeForBreak();
      const velocity = this.breakShot();
      info.shotInfo = { aimVector: velocity, calculated: true, bankShot: false, bestShot: 0 };
      this.aim(velocity, BREAK_AFTER);
      return;
    }
    if (info.cueBallInHand) this.placeInMiddle();
    this.state = 'thinks';
    info.shotInfo = null;
    const question = {
      balls: info.ballArray.map(({ active, position: { x, y } }) => (active ? { x, y } : null)),
      target: info.p2TargetType,
      rating: this.game.projectInfo.aiRating,
      seed: Math.random() * 1e9,
    };
    void thinker.ask(question).then((choice) => {
      if (choice) info.shotInfo = choice;
    });
  }

  private placeForBreak(): void {
    const y = (Math.random() < 0.5 ? -1 : 1) * Math.random() * REACH.y;
    this.info.cueBall.position = new Vector2D(HEAD_STRING, y);
    this.put();
  }

  private placeInMiddle(): void {
    const { info } = this;
    let at = { x: 0, y: 0 };
    for (let i = 0; i < 500; i++) {
      const tried = { x: (2 * Math.random() - 1) * MIDDLE.x, y: (2 * Math.random() - 1) * MIDDLE.y };
      if (isPlacementBlocked(info.ballArray, tried)) continue;
      at = tried;
      break;
    }
    info.cueBall.position = at;
    this.put();
  }

  private put(): void {
    this.info.cueBallInHand = false;
    this.cue.place(this.table.placeOf(0));
  }

  /** The break shot: at the first ball of the rack, up to one degree aside. */
  private breakShot(): Vector2D {
    const [cueBall, apex] = this.info.ballArray;
    const { x, y } = apex!.position.minus(cueBall!.position);
    const angle = ((Maths.findBearing(x, y) + 2 * Math.random() - 1) * Math.PI) / 180;
    return new Vector2D(Math.cos(angle), Math.sin(angle)).times(4000 + 500 * Math.random());
  }

  private aim({ x, y }: Spot, seconds: number): void {
    const { tweens } = this.game;
    this.state = 'aims';
    this.cue.turnTo(Maths.findBearing(x, y), TURN);
    const back = 12 + Math.hypot(x, y) / 45;
    const rest = this.cue.x;
    const move = (from: number, to: number, length: number, delay: number) =>
      tweens.value(
        from,
        to,
        length,
        (at) => {
          this.cue.x = at;
        },
        { delay },
      );
    move(rest, rest - back, DRAW, seconds - DRAW - STROKE);
    tweens.after(seconds - STROKE, () => {
      if (this.state !== 'aims') return;
      this.state = 'strikes';
      move(rest - back, rest + 12, STROKE, 0);
    });
  }
}
