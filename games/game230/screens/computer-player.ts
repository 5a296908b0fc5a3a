import type { Random } from '../../../platform/random.ts';
import { Agent } from '../rules/backgammon/ai/agent.ts';
import { LinearAgentLogic } from '../rules/backgammon/ai/linear-agent-logic.ts';
import type { Difficulty } from '../rules/backgammon/model/enum1/difficulty.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import { cubeIsFree } from '../rules/backgammon/scoring.ts';

/** Milliseconds per frame in which the computer may think. This leaves enough time to draw. */
const THINKING_TIME = 8;

/** Lets the computer play one game without slowing down the frames. */
export class ComputerPlayer {
  private readonly agent: Agent;
  private thinking: Generator<void> | null = null;

  constructor(
    private readonly game: Game,
    private readonly random: Random,
    private readonly now: () => number,
  ) {
    this.agent = new Agent(game, new LinearAgentLogic(), random);
  }

  /** Continues to think for a moment. Returns the steps of the turn once the computer has decided, otherwise null. */
  think(level: Difficulty): Move[] | null {
    this.thinking ??= this.agent.viewBoardInSlices();
    const end = this.now() + THINKING_TIME;
    while (!this.thinking.next().done) if (this.now() > end) return null;
    const moves = this.agent.getMoveChain(level).modelMoves();
    this.forget();
    return moves;
  }

  /** Whether the computer offers a double before its roll. */
  proposesDouble(level: Difficulty): boolean {
    return cubeIsFree(this.game) && this.random() > 0.5 && this.agent.shouldProposeDouble(level);
  }

  acceptsDouble(): boolean {
    return this.agent.shouldAcceptDouble();
  }

  /** Drops unfinished thoughts, because the position has changed. */
  forget(): void {
    this.thinking = null;
    this.agent.cleanUp();
  }
}
