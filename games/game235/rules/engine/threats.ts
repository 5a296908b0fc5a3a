import { type Colour, P4_KING, P4_PAWN } from './board.ts';
import { generateApart, MoveList } from './generate.ts';
import type { EnState } from './state.ts';

// With one ply left, the opponent can answer most moves by a threat that already existed before the move. If this
// threat makes the move worthless, the search needn't make the move and list all replies.

const MOST = 6;

/** The moves with which a side would gain most, best first. */
interface Threats {
  length: number;
  readonly gains: Int32Array;
  readonly from: Uint8Array;
  readonly to: Uint8Array;
}

const threats: Threats = {
  length: 0,
  gains: new Int32Array(MOST),
  from: new Uint8Array(MOST),
  to: new Uint8Array(MOST),
};

/** The step along the line through two squares, by their difference + 128. 0 if no line connects them. */
const STEPS = new Int8Array(256);
for (const step of [1, 9, 10, 11])
  for (let n = 1; n < 8; n++) {
    STEPS[128 + n * step] = step;
    STEPS[128 - n * step] = -step;
  }

const captures = new MoveList();
const quiet = new MoveList();

export function findThreats(state: EnState, colour: Colour): Threats {
  generateApart(state, colour, 0, 0, captures, quiet);
  threats.length = 0;
  for (let i = 0; i < captures.length; i++) note(captures.scores[i]!, captures.from[i]!, captures.to[i]!);
  for (let i = 0; i < quiet.length; i++) {
    const from = quiet.from[i]!;
    const to = quiet.to[i]!;
    // Castling is left out, because the next move may make it illegal. Promotions are left out, too. This does no harm:
    // without a threat, the search lists all replies.
    if (isPlain(state.board, from, to)) note(quiet.scores[i]!, from, to);
  }
  return threats;
}

function note(gain: number, start: number, end: number): void {
  const { gains, from, to, length } = threats;
  if (length === MOST && gain <= gains[MOST - 1]!) return;
  let at = length < MOST ? threats.length++ : MOST - 1;
  for (; at > 0 && gains[at - 1]! < gain; at--) {
    gains[at] = gains[at - 1]!;
    from[at] = from[at - 1]!;
    to[at] = to[at - 1]!;
  }
  gains[at] = gain;
  from[at] = start;
  to[at] = end;
}

/** Whether a move changes only two squares: it isn't castling, an en passant capture or a promotion. */
export function isPlain(board: readonly number[], from: number, to: number): boolean {
  const kind = board[from]! & 14;
  if (kind === P4_KING) return Math.abs(to - from) !== 2;
  return kind !== P4_PAWN || (to > 30 && to < 90 && (board[to] !== 0 || (to - from) % 10 === 0));
}

/** Whether one of the threats still gains at least `least` after a move from `s` to `e`. */
export function isAnswered(
  { length, gains, from, to }: Threats,
  board: readonly number[],
  s: number,
  e: number,
  least: number,
): boolean {
  for (let i = 0; i < length; i++) {
    if (gains[i]! < least) return false;
    const f = from[i]!;
    const t = to[i]!;
    // The threatening piece was taken, or the piece on its target has moved or changed.
    if (f === e || t === e || t === s) continue;
    const line = STEPS[128 + t - f]!;
    if (line !== 0 && STEPS[128 + e - f] === line && Math.abs(e - f) < Math.abs(t - f)) continue;
    return isPlain(board, s, e);
  }
  return false;
}
