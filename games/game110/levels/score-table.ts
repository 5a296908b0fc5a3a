// The score table of one player, in units of the levels. It fits on a phone in portrait orientation, which shows a
// width of 480 units.

export const TABLE = { x: 417, w: 466, h: 50, tops: [7, 65] };
/** Width of the field with the player's number. */
export const TAG = 38;
/** Gap between the frames. */
const GAP = 3;

interface TablePart {
  name: string;
  kind: 'ball' | 'total' | 'frame' | 'table';
  /** The part's place within the table. */
  at: readonly [x: number, y: number, w: number, h: number];
}

/** All parts of a table with 5 or 10 frames: 22 or 42 parts. */
export function tableParts(frames: 5 | 10): TablePart[] {
  // The last frame has room for a third ball.
  const unit = (TABLE.w - TAG - GAP) / (frames + 0.28);
  const parts: TablePart[] = [{ name: 'tableHighlighter', kind: 'table', at: [0, 0, TABLE.w, TABLE.h] }];
  for (let n = 1; n <= frames; n++) {
    const x = TAG + (n - 1) * unit;
    const w = unit * (n === frames ? 1.28 : 1) - GAP;
    parts.push({ name: `frameHighlighter${n}`, kind: 'frame', at: [x, GAP + 1, w, TABLE.h - 2 * GAP - 2] });
    parts.push({ name: `frame${n}_totScore`, kind: 'total', at: [x, 23, w, 24] });
    const balls = n === frames ? 3 : 2;
    const ball = Math.min(w / balls, 27);
    for (let b = 1; b <= balls; b++)
      parts.push({ name: `frame${n}_k_${b}`, kind: 'ball', at: [x + w - (balls - b + 1) * ball, 3, ball, 20] });
  }
  return parts;
}
