import type { BoardMain } from '../../../kits/first-studio/board-games/board-main.ts';
import type { Shown } from '../../../kits/first-studio/board-games/inform-window.ts';
import { PausingWindow } from '../../../kits/first-studio/square-board/pausing-window.ts';
import type { EnState } from '../rules/engine/state.ts';

/** After this many plies without a capture or a pawn's move, the computer would have a draw. */
const QUIET = 40;

interface Game {
  readonly main: BoardMain;
  readonly state: EnState;
  readonly hasComputer: boolean;
  /** Ends the game as a draw. */
  endInDraw(): void;
}

/** Draws by agreement: who offers one, and what comes of it. */
export class DrawOffers {
  // How many of the human's moves the computer waits after it has offered one.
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

  /** After a human's move: in a game that leads nowhere the computer wants to offer a draw, now and then. */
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

  /** Asks the other player; the pictures tell who offers. */
  ask(...offerer: Shown[]): void {
    this.show(['flag_2', ...offerer], this.onAiAskDrawResp);
  }

  private show(images: readonly Shown[], answered: ((answer: boolean) => void) | null = null): void {
    this.game.main.addChild(new PausingWindow('', answered !== null, answered, images));
  }
}
