import type { Game } from '../engine/game.ts';
import type { GameInfo, RackName } from '../rules/game-info.ts';
import { Vector2D } from '../rules/maths.ts';
import { judge } from '../rules/rulings.ts';
import { givesGroups, otherPlayer, targetOnTable } from '../rules/turns.ts';
import type { Aiming } from './aiming.ts';
import type { Computer } from './computer.ts';
import type { Cue } from './cue.ts';
import type { BallInHand } from './hand.ts';
import type { Hud } from './hud.ts';
import type { Markers } from './markers.ts';
import type { PowerBar } from './power-bar.ts';
import type { SpinSetter } from './spin-setter.ts';

const RERACK_AFTER = 0.5;
const COMPUTER_POWER = 4000;

/** The parts of the game that `Turns` controls. */
interface TurnParts {
  game: Game;
  info: GameInfo;
  cue: Cue;
  aiming: Aiming;
  hand: BallInHand;
  spin: SpinSetter;
  markers: Markers;
  hud: Hud;
  computer: Computer;
  bar: PowerBar | null;
}

/** Leads from one shot to the next: it judges the shot, passes the turn and resets everything. */
export class Turns {
  constructor(
    private readonly parts: TurnParts,
    private readonly showFoulMessage: () => void,
  ) {}

  checkShotComplete(): void {
    const { info } = this.parts;
    const isOver = info.cueTweenComplete && info.ballArray.every((ball) => ball.pocketTweenComplete && !ball.moves);
    if (!isOver) return;
    info.shotRunning = false;
    info.shotComplete = true;
  }

  /** Judges a shot once all balls have stopped. */
  applyRulings(): void {
    const { info, game } = this.parts;
    if (!info.shotComplete || info.shotRunning || info.rulingsApplied) return;
    info.rulingsApplied = true;
    const isBreak = info.shotNum === 1;
    const {
      ends,
      rating: _,
      ...found
    } = judge({
      balls: info.ballArray,
      target: info.target,
      isBreak,
      scratched: info.scratched,
    });
    Object.assign(info, found);
    info.cueBallInHand = found.fouled;
    // After a foul on the break there is always a new break, whatever balls have dropped.
    info.rerack = found.fouled && isBreak;
    if (ends && !info.rerack) {
      info.gameOver = true;
      info.winner = ends === 'won' ? info.turn : otherPlayer(info.turn);
    }
    if (info.rerack) info.gameRunning = false;
    if (found.fouled) this.showFoulMessage();
    else {
      game.projectInfo.lastBreaker = 'none';
      this.nextTurn();
    }
  }

  nextTurn(): void {
    const { info, game } = this.parts;
    if (info.gameRunning && !info.gameOver) {
      this.setNextTargetType();
      this.checkWhosTurn();
      this.resetShotVars();
    }
    if (info.rerack) game.tweens.after(RERACK_AFTER, () => this.rerackBalls());
  }

  /** Prepares the next shot. */
  resetShotVars(): void {
    const { info, computer, spin, hand, bar, cue, markers } = this.parts;
    if (bar) bar.pull = 0;
    if (!info.ballPotted || info.fouled) info.multiplier = 1;
    info.readyShot();
    cue.view.visible = false;
    computer.drop();
    spin.reset();
    hand.reset();
    markers.hide();
    if (info.cueBallInHand) this.bringCueBall();
    if (this.isHuman) this.prepareHuman();
    else {
      info.power = COMPUTER_POWER;
      // The computer's turn ends the player's series, so the multiplier is 1 again.
      if (info.shotNum > 0) info.multiplier = 1;
    }
    if (!info.rerack) info.shotReset = true;
  }

  /** Whether it is the turn of a person, not of the computer. */
  get isHuman(): boolean {
    const { info, game } = this.parts;
    return info.turn === 'p1' || game.projectInfo.mode === 2;
  }

  private prepareHuman(): void {
    const { info, game, markers, aiming } = this.parts;
    if (info.shotNum > 0 && !info.rerack) markers.announce(info.ballArray, info.target);
    // On a touch screen no mouse points the cue, so the cue needs a first direction.
    if (!game.touch) return;
    if (info.cueBallInHand) aiming.point(0);
    else aiming.faceMiddle();
  }

  private bringCueBall(): void {
    Object.assign(this.parts.info.cueBall, { active: true, velocity: new Vector2D(), ySpin: 0 });
  }

  setNextTargetType(): void {
    const { info } = this.parts;
    if (givesGroups(info.target, info.shotNum <= 1, info)) {
      const own = info.typesPotted === 'STRIPES' ? 'STRIPES' : 'SOLIDS';
      const others = own === 'STRIPES' ? 'SOLIDS' : 'STRIPES';
      const isFirst = info.turn === 'p1';
      info.p1TargetType = isFirst ? own : others;
      info.p2TargetType = isFirst ? others : own;
      info.p1Rack = info.p1TargetType.toLowerCase() as RackName;
      info.p2Rack = info.p2TargetType.toLowerCase() as RackName;
    }
    info.p2TargetType = targetOnTable(info.p2TargetType, info.ballArray);
    info.p1TargetType = targetOnTable(info.p1TargetType, info.ballArray);
  }

  checkWhosTurn(): void {
    const { info } = this.parts;
    if (!info.turnExtended || info.fouled) info.turn = otherPlayer(info.turn);
  }

  /** Starts a new match in which the other player breaks. `turn` is still the player who has broken now. */
  rerackBalls(): void {
    const { info, game } = this.parts;
    game.projectInfo.lastBreaker = info.turn;
    game.state.start('play');
  }
}
