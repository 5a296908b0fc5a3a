import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  button,
  circle,
  drawing,
  grow,
  ICONS,
  label,
  moved,
  type Paper,
  type Place,
  panel,
  polygon,
  roundRect,
  solid,
  TONES,
} from '../../../../art/ui/index.ts';
import { key } from '../../../../art/ui/keyboard-key.ts';

const WHITE = { fill: ['#FFFFFF', '#FFF0CF'], inkWidth: 2.6, edge: 3, depth: 2 } as const;

/** A phone that lies on its side, 64 × 36. */
function phone(paper: Paper, at: Place): void {
  solid(paper, roundRect(-32, -18, 64, 36, 7), { at, ...WHITE });
  solid(paper, roundRect(-25, -13, 50, 26, 3), { at, fill: ['#5A68C9', '#343A78'], inkWidth: 0, edge: 2, shadow: 0 });
}

/** An arrow head that points to a side. */
const head = (side: number) =>
  grow(
    polygon([
      [side * 8, 0],
      [side * -4, -9],
      [side * -4, 9],
    ]),
    2,
  );

/** Marks the place of a finger on the screen. */
function touch(paper: Paper, x: number, y: number): void {
  const g = paper.at([x, y]);
  g.strokeStyle = 'rgba(255,255,255,.75)';
  g.lineWidth = 2.5;
  g.stroke(circle(0, 0, 14));
  solid(paper, circle(0, 0, 8.5), { at: [x, y], fill: ['#FFF2A6', '#FFD23C', '#FFA820'], inkWidth: 2.4, edge: 3 });
}

const SIGNS: readonly ((paper: Paper, x: number, y: number) => void)[] = [
  // The player tilts the phone.
  (paper, x, y) => {
    phone(paper, [x, y, 0.92, -0.32]);
    for (const side of [-1, 1]) solid(paper, head(side), { at: [x + side * 45, y + side * -8], ...WHITE });
  },
  // The player touches one half of the screen.
  (paper, x, y) => {
    phone(paper, [x, y, 1.25]);
    const g = paper.at([x, y]);
    g.fillStyle = 'rgba(255,255,255,.6)';
    g.fillRect(-1, -15, 2, 30);
    for (const side of [-1, 1]) {
      touch(paper, x + side * 17, y + 2);
      solid(paper, head(side), { at: [x + side * 50, y], ...WHITE });
    }
  },
  // The player drags a finger.
  (paper, x, y) => {
    phone(paper, [x, y, 1.25]);
    for (const side of [-1, 1]) solid(paper, moved(head(side), 0, 0, 0.8), { at: [x + side * 24, y], ...WHITE });
    touch(paper, x, y);
  },
];

const NAMES = ['TILT', 'TAP', 'SLIDE'] as const;

/** Button for a way to steer. The chosen one is green and taller. */
export const control = (method: 0 | 1 | 2, isOn: boolean): Draw => {
  const h = isOn ? (method === 2 ? 116 : 115) : 87;
  return drawing(135, h, (paper) => {
    const body = { w: 124, h: h - 14 };
    button(paper, 67.5, h / 2 - 3, body, { tone: isOn ? TONES.green : TONES.blue, corner: 0.26, dish: 0.4 });
    SIGNS[method]!(paper, 67.5, isOn ? 43 : 32);
    label(paper, NAMES[method], 67.5, h - 26, { size: isOn ? 25 : 20 });
  });
};

/** The arrow keys, one of them pressed, and a bike that leans to the same side. */
export const keys = (way: -1 | 1, w: number, bike: Canvas): Draw =>
  drawing(w, 316, (paper) => {
    const middle = w / 2;
    panel(paper, [9, 8, w - 18, 290], { board: ['#8a90aa', '#666c86'], corner: 30 });
    const g = paper.at();
    g.fillStyle = '#fcf7eb';
    for (const x of [44, w - 44]) for (const y of [34, 106]) g.fill(roundRect(x - 4, y, 8, 44, 3));
    g.save();
    g.clip(roundRect(20, 19, w - 40, 268, 22));
    paper.at([middle + way * 12, 216, 1, way * 0.2]).drawImage(bike, -96, -196, 192, (192 * bike.height) / bike.width);
    g.restore();
    for (const side of [-1, 1]) {
      const isDown = side === way;
      const x = middle + side * 46;
      const y = isDown ? 241 : 235;
      paper.inset((cap) => key(cap, 92, 92, side < 0 ? ICONS.back : ICONS.forward), { w: 92, h: 92 }, x, y, 0.92);
      if (!isDown) continue;
      const light = paper.at([x, y - 4]);
      light.strokeStyle = '#FFD23C';
      light.lineWidth = 6;
      light.stroke(roundRect(-40, -40, 80, 80, 16));
    }
  });
