import type { Chess } from '../../../kits/first-studio/square-board/chess.ts';
import type { SquareBoard } from '../../../kits/first-studio/square-board/square-board.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

// Animations of pieces, apart from their moves.

const HOP = { height: 10, seconds: 0.11 };
const SHAKE = { width: 5, seconds: 0.05, times: 2 };
/** Seconds until a taken piece has disappeared. This is before the board accepts the next press. */
const VANISH = 0.1;

/** Makes a piece hop, to show that it can move. */
export function hop(chess: Chess, view: SquareBoard, tweens: Tweens): void {
  // A piece that is still hopping begins again.
  const { y } = view.getPosition(chess.pos);
  chess.y = y;
  tweens.to(chess, { y: y - HOP.height }, HOP.seconds, { ease: quad.out, repeat: 1, reflect: true });
}

/** Shakes a piece, to show that it can't move. */
export function shake(chess: Chess, view: SquareBoard, tweens: Tweens): void {
  const { x } = view.getPosition(chess.pos);
  chess.x = x;
  const options = { ease: quad.out, repeat: 2 * SHAKE.times - 1, reflect: true };
  tweens.to(chess, { x: x + SHAKE.width }, SHAKE.seconds, options);
}

/** Shows pieces again that were just taken, and shrinks them until they disappear. */
export function vanish(taken: readonly { type: number; pos: number }[], view: SquareBoard, tweens: Tweens): void {
  const spare = view.chesses.filter((chess) => !chess.isActive);
  taken.forEach(({ type, pos }, i) => {
    const chess = spare[i]!;
    chess.init(type, pos);
    const middle = { x: chess.x + chess.width / 2, y: chess.y + chess.height / 2 };
    const done = () => {
      chess.isActive = false;
    };
    tweens.to(chess, { ...middle, scaleX: 0, scaleY: 0 }, VANISH, { ease: quad.in, done });
  });
}
