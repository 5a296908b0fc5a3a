import { rgba } from '../../../../art/base/colour.ts';
import { hollow, label, type Paper, type Rect, roundRect, solid, TONES, type Tone } from '../../../../art/ui/index.ts';
import { TABLE, TAG, tableParts } from '../../levels/score-table.ts';

/** An empty score table: a plate with a slot for each frame, and the player's number in the player's colour. */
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

/** Marks the current frame: an amber rim around its slot. */
export function frameLight(paper: Paper, [x, y, w, h]: Rect): void {
  const context = paper.at();
  context.fillStyle = rgba('#FFB422', 0.2);
  context.fill(roundRect(x, y, w, h, 7));
  context.strokeStyle = '#FFC63A';
  context.lineWidth = 2.6;
  context.stroke(roundRect(x + 0.6, y + 0.6, w - 1.2, h - 1.2, 6.5));
}

/** Marks the table of the player whose turn it is: a golden rim around the table. */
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
