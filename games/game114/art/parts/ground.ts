import type { Canvas } from '../../../../art/base/canvas.ts';
import { glyphs, together } from '../../../../art/ui/index.ts';
import { goalPicture, pitchLines, stadium } from '../../../../art/world/index.ts';
import { AREA, areaPlan, GOAL, plan, VIEW } from './view.ts';

const LAWN = { light: '#79c23f', dark: '#58a932' };
const BOARDS = 4.9;
/** x of the two words beside the goal. Even a narrow window shows them whole. */
const WORDS = [103, 751];

/** The pitch under floodlights, and the boards behind it. The game adds the spectators above the boards. */
export function ground(w: number, h: number): Canvas {
  const { canvas } = stadium(w, h, {
    ...areaPlan(w, h),
    goal: false,
    lines: pitchLines,
    lawn: LAWN,
    behind: 5.4,
    boards: BOARDS,
    words: false,
    night: true,
  });
  const k = h / AREA.h;
  const g = canvas.getContext('2d');
  const [top, foot] = [0.95, 0].map((y) => (VIEW.project(0, y, -BOARDS).y - AREA.y) * k) as [number, number];
  g.fillStyle = '#141a52';
  g.fillRect(0, 0, w, top);

  // The light is brightest around the penalty spot.
  const pool = g.createRadialGradient(w / 2, h * 0.58, h * 0.2, w / 2, h * 0.58, w * 0.6);
  pool.addColorStop(0, 'rgba(255,252,180,.13)');
  pool.addColorStop(0.4, 'rgba(255,252,190,0)');
  pool.addColorStop(1, 'rgba(2,34,44,.4)');
  g.fillStyle = pool;
  g.fillRect(0, 0, w, h);

  // The boards face the viewer, so their words need no perspective.
  const line = glyphs('SHOOT-OUT', { size: (foot - top) * 0.62, track: 1.5 * k });
  const words = together(line.shapes);
  for (const x of WORDS) {
    g.save();
    g.translate((x - AREA.x) * k - line.width / 2, foot - (foot - top) * 0.28);
    g.fillStyle = 'rgba(214,226,255,.6)';
    g.fill(words);
    g.restore();
  }
  return canvas;
}

export const goal = (w: number, h: number): Canvas => goalPicture(plan(w, h), GOAL, { night: true });
