import { rgba } from '../../../../art/base/colour.ts';
import { hollow, label, type Paper, type Rect, roundRect, solid, TONES, type Tone } from '../../../../art/ui/index.ts';
import { TABLE, TAG, type TablePart, tableParts } from '../../levels/score-table.ts';

/** The empty table: a moulded plate with a slot for each frame and the player's number in his colour. */
export function tablePlate(paper: Paper, x: number, y: number, frames: 5 | 10, player: number, tone: Tone): void {
  const { indigo } = TONES;
  const { w, h } = TABLE;
  solid(paper, roundRect(0, 0, w, h, 13), {
    at: [x, y],
    fill: [indigo.light, indigo.face, indigo.low],
    wall: indigo.wall,
    depth: 3,
    inkWidth: 3,
    edge: 3,
    shadow: 0.4,
  });
  solid(paper, roundRect(5, 6, TAG - 10, h - 12, 8), {
    at: [x, y],
    fill: [tone.light, tone.face, tone.low],
    wall: tone.wall,
    inkWidth: 2,
    edge: 3,
    shadow: 0,
  });
  label(paper, String(player), x + TAG / 2, y + h / 2, { size: 27, ink: tone.deep });
  for (const { kind, at } of tableParts(frames)) {
    const [left, top, width, height] = at;
    if (kind === 'frame')
      hollow(paper, roundRect(x + left, y + top, width, height, 7), {
        fill: ['#20235E', '#2B2F78'],
        shade: '#05061C',
        strength: 0.6,
        deep: 2,
        lip: '#8C93E8',
      });
    if (kind === 'ball') {
      const context = paper.at([x, y]);
      context.fillStyle = rgba('#7C83F0', 0.32);
      context.fill(roundRect(left + 1, top + 2.5, width - 2, height - 3, 4));
    }
  }
}

/** The frame to bowl: an amber rim over its slot. */
export function frameLight(paper: Paper, [x, y, w, h]: Rect): void {
  const context = paper.at();
  context.fillStyle = rgba('#FFB422', 0.2);
  context.fill(roundRect(x, y, w, h, 7));
  context.strokeStyle = '#FFC63A';
  context.lineWidth = 2.6;
  context.stroke(roundRect(x + 0.6, y + 0.6, w - 1.2, h - 1.2, 6.5));
}

/** The table of the player to bowl: a golden rim around it. */
export function tableLight(paper: Paper, x: number, y: number): void {
  const context = paper.at([x, y]);
  const rim = roundRect(-1, -1, TABLE.w + 2, TABLE.h + 2, 14);
  context.strokeStyle = '#C9620F';
  context.lineWidth = 5;
  context.stroke(rim);
  context.strokeStyle = '#FFD23C';
  context.lineWidth = 3.2;
  context.stroke(rim);
}

/** Strikes are gold, spares sky blue, misses pale: a mark is read by its colour first. */
const MARKS: Record<string, readonly string[]> = {
  x: ['#FFF2A6', '#FFB422'],
  '/': ['#D8FBFF', '#5CC8FF'],
  '-': ['#A9AEE6', '#8C93D8'],
};

/** The text of a part, as the game writes it. */
export function partText(paper: Paper, x: number, y: number, { kind, at }: TablePart, text: string): void {
  const [left, top, w, h] = at;
  const size = kind === 'total' ? Math.min(25, (w * 1.62) / text.length) : Math.min(19, w);
  label(paper, text === 'x' ? 'X' : text, x + left + w / 2, y + top + h / 2, {
    size,
    face: MARKS[text] ?? ['#FFFFFF', '#FFF0CF'],
    inkWidth: size * 0.07,
    depth: [0, 1],
  });
}
