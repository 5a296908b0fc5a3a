import { type Colour, P4_KING, P4_PAWN } from './board.ts';
import { generateApart, MoveList } from './generate.ts';
import type { EnState } from './state.ts';

// Most moves of the last ply but one are answered by something that the other side could do anyway. Where that is enough
// to make a move worthless, nobody has to make it and list all answers.

const MOST = 6;

/** What a side would gain most by, the best first. */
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

/** The step on a line by the distance between two of its squares; 0 where there is no line. */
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
    // Whether castling is safe may change.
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

/** Whether a move changes nothing but its two squares: no castling, no pawn that is taken in passing or promoted. */
export function isPlain(board: readonly number[], from: number, to: number): boolean {
  const kind = board[from]! & 14;
  if (kind === P4_KING) return Math.abs(to - from) !== 2;
  return kind !== P4_PAWN || (to > 30 && to < 90 && (board[to] !== 0 || (to - from) % 10 === 0));
}

/** Whether after a move one of the threats still gains its side at least so much. */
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
    // It has been taken, or its target has gone or is another now.
    if (f === e || t === e || t === s) continue;
    const line = STEPS[128 + t - f]!;
    if (line !== 0 && STEPS[128 + e - f] === line && Math.abs(e - f) < Math.abs(t - f)) continue;
    return isPlain(board, s, e);
  }
  return false;
}
