import type { Context } from '../../../../../art/base/canvas.ts';
import { drawFine, newCanvas } from '../../../../../art/base/canvas.ts';
import { chance } from '../../../../../art/base/chance.ts';
import { mix, rgba } from '../../../../../art/base/colour.ts';
import { polygon } from '../../../../../art/ui/path.ts';
import { LANE } from '../../../scene/measures.ts';

const MAPLE = ['#F7BF74', '#F2B264', '#FBC984', '#EDA658', '#F5B96C'];
const PINE = ['#EFA352', '#EA9A48', '#F3AC5C', '#E59242', '#EC9E4C'];
const MARK = '#5E1420';

/** One long board with its grain, from top to bottom. */
function board(context: Context, x: number, y: number, w: number, h: number, colour: string, seed: string) {
  const next = chance(seed);
  context.fillStyle = colour;
  context.fillRect(x, y, w + 0.5, h);
  for (let i = 0; i < 5; i++) {
    context.fillStyle = rgba(i % 2 ? '#FFEBC4' : '#A85F2A', next.range(0.04, 0.11));
    context.fillRect(x + next() * w, y, next.range(0.6, 2.4), h);
  }
  context.fillStyle = rgba('#8A4A20', 0.34);
  context.fillRect(x, y, 0.9, h);
  context.fillStyle = rgba('#8A4A20', 0.28);
  context.fillRect(x, y, w, 1.2);
}

/**
 * A lane from the pins (top) to the foul line (bottom). It has 39 boards, which are light where the ball lands and
 * under the pins.
 */
export function laneBoards(w = 1024, h = 2048) {
  const [canvas, context] = newCanvas(w, h);
  const next = chance('lane');
  const width = w / 39;
  const at = (ahead: number) => h * (1 - ahead / LANE.end);
  for (let i = 0; i < 39; i++) {
    let y = -next() * 300;
    while (y < h) {
      const length = next.range(240, 460);
      const light = y + length / 2 < at(1770) || y + length / 2 > at(480);
      board(context, i * width, y, width, length, next.pick(light ? MAPLE : PINE), `${i} ${y}`);
      y += length;
    }
  }
  // Marks for aiming: seven arrows, and the dots in front of them.
  context.fillStyle = MARK;
  for (let i = -3; i <= 3; i++) {
    const x = (19.5 + i * 5) * width;
    const tip = at(470 - Math.abs(i) * 32);
    context.fill(
      polygon([
        [x, tip - 24],
        [x + width * 0.62, tip + 26],
        [x, tip + 14],
        [x - width * 0.62, tip + 26],
      ]),
    );
    if (i) {
      context.beginPath();
      context.ellipse(x, at(215), width * 0.3, 6, 0, 0, 7);
      context.fill();
    }
  }
  return canvas;
}

/** The approach, the floor in front of the foul line: wide boards with little contrast. */
export function approachBoards(size = 512) {
  return drawFine(
    size,
    size,
    (context) => {
      const next = chance('approach');
      for (let i = 0; i < 16; i++)
        board(context, (i * size) / 16, 0, size / 16, size, mix(next.pick(PINE), '#B9733A', 0.35), `approach ${i}`);
    },
    1,
  );
}
