import { cornerOf } from '../../../kits/first-studio/square-board/cells.ts';
import type { Chess } from '../../../kits/first-studio/square-board/chess.ts';
import { bounce, quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const HOP = { height: 12, seconds: 0.11, times: 2 };
/** Height at which the foot of a piece is in its picture, as a share of the picture's height. */
const FOOT = 0.88;
const SHAKE = { way: 14, seconds: 0.07, times: 3 };
const FALL = { angle: 1.45, seconds: 0.45 };

/** Makes a king in check hop, to warn the player. */
export function hop(king: Chess, tweens: Tweens): void {
  const options = { ease: quad.out, repeat: 2 * HOP.times - 1, reflect: true };
  // A king that is still hopping begins again.
  king.y = cornerOf(king.pos).y;
  tweens.to(king, { y: king.y - HOP.height * king.scaleY }, HOP.seconds, options);
}

/** Shakes the king after a stalemate. */
export function shake(king: Chess, tweens: Tweens): void {
  const options = { ease: quad.out, repeat: 2 * SHAKE.times - 1, reflect: true };
  tweens.to(king, { x: king.x + SHAKE.way * king.scaleX }, SHAKE.seconds, options);
}

/** Makes the king fall after a mate. */
export function fall(king: Chess, tweens: Tweens): void {
  const width = Math.abs(king.width);
  const foot = { tx: width / 2, ty: Math.abs(king.height) * FOOT };
  king.x += (foot.tx - king.tx) * king.scaleX;
  king.y += (foot.ty - king.ty) * king.scaleY;
  Object.assign(king, foot);
  tweens.to(king, { rotation: FALL.angle }, FALL.seconds, { ease: bounce.out });
}
