import type { BoardMain } from '../../../kits/first-studio/board-games/board-main.ts';
import type { Shown } from '../../../kits/first-studio/board-games/inform-window.ts';
import { PausingWindow } from '../../../kits/first-studio/square-board/pausing-window.ts';
import type { EnState } from '../rules/engine/state.ts';

/** After this many plies without a capture or a pawn move, the computer wants a draw. */
const QUIET = 40;

interface Game {
  readonly main: BoardMain;
  readonly state: EnState;
  readonly hasComputer: boolean;
  /** Ends the game as a draw. */
  endInDraw(): void;
}

/** Draws by agreement: the offers, and the answers to them. */
export class DrawOffers {
  // After an offer, the computer waits for this many human moves: a random number between the first two values. The
  // third value counts down.
  minDrawAiAskWait = 10;
  maxDrawAiAskWait = 30;
  curDrawAiAskWait = 0;

  constructor(private readonly game: Game) {}

  /** The computer's answer to an offer. */
  aiDrawResponce = (): boolean => this.game.state.draw_timeout >= QUIET;

  /** The side to move offers a draw. */
  offer(): void {
    if (this.game.hasComputer) this.onAiAskDrawResp(this.aiDrawResponce());
    else this.ask('onePlaier', { image: `dig_${this.game.state.to_play + 1}`, scale: 2 });
  }

  /** Whether the computer offers a draw after this human's move. If it wants a draw, it offers one now and then. */
  isDue(): boolean {
    if (!this.aiDrawResponce()) return false;
    if (this.curDrawAiAskWait > 0) {
      this.curDrawAiAskWait--;
      return false;
    }
    const { minDrawAiAskWait: least, maxDrawAiAskWait: most } = this;
    this.curDrawAiAskWait = least + Math.floor(this.game.main.random() * (most - least));
    return true;
  }

  onAiAskDrawResp = (isAccepted: boolean): void => {
    if (isAccepted) this.game.endInDraw();
    else this.show(['flag_1']);
  };

  /** Asks the other player. The pictures show who offers the draw. */
  ask(...offerer: Shown[]): void {
    this.show(['flag_2', ...offerer], this.onAiAskDrawResp);
  }

  private show(images: readonly Shown[], answered: ((answer: boolean) => void) | null = null): void {
    this.game.main.addChild(new PausingWindow('', answered !== null, answered, images));
  }
}
