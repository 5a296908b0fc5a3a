// One player's table over the picture, in the level's units. An upright phone shows 480 of them: it fits.

export const TABLE = { x: 417, w: 466, h: 50, tops: [7, 65] };
/** Where the player's number stands. */
export const TAG = 38;
/** Between frames. */
const GAP = 3;

interface TablePart {
  name: string;
  kind: 'ball' | 'total' | 'frame' | 'table';
  /** Within the table. */
  at: readonly [x: number, y: number, w: number, h: number];
}

/** Every named part of a table of 5 or 10 frames: 22 or 42 of them. */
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
