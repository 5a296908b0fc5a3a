import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { MOODS, standIn, sway } from '../../../../art/figures/index.ts';
import { bulge, circle, glyphs, INK, letters, pictureOf } from '../../../../art/ui/index.ts';
import { ball, football, stadium } from '../../../../art/world/index.ts';
import { around, blendOut, type Frame, widerFov } from '../../../../art/world/places/around.ts';
import { KEEPER } from './kits.ts';

const W = 1280;
const H = 768;
const FOV = 38;
/** Out of focus nobody misses the pixels that aren't drawn. */
const COARSE = 0.5;
const TITLE = { x: W / 2, foot: 216, size: 134 };
/** Where the keeper stands, and how large. */
const FEET = 656;
const METRE = 250;

/** The goal at night, out of focus: quiet behind the title and the buttons. */
function goalmouth({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  const drawn = Math.min(1, COARSE / k);
  const place = stadium(w * drawn, h * drawn, {
    night: true,
    words: false,
    eye: [0, 1.7, 8.6],
    at: [0, 1.35, 0],
    fov: widerFov(FOV, h / (H * k)),
  });
  const [canvas, g] = newCanvas(w, h);
  g.filter = `blur(${3.4 * k}px)`;
  const rim = 12 * k;
  g.drawImage(place.canvas, -rim, -rim, w + 2 * rim, h + 2 * rim);
  g.filter = 'none';
  g.fillStyle = 'rgba(14,16,60,.34)';
  g.fillRect(0, 0, w, h);
  return canvas;
}

export const HERO = { w: W, h: H, beyondX: 260, beyondY: 820, draw: goalmouth };
export const heroAround = (): Canvas => around(HERO);

/** The title; the ball stands for its first O. */
function title(): Canvas {
  return pictureOf(W, H, (paper) => {
    const { x, foot, size } = TITLE;
    const line = glyphs('GLOVES ON', { size, track: 3, warp: bulge(0.1) });
    const start = x - line.width / 2;
    const round = line.shapes[2]!;
    letters(
      paper,
      line.shapes.filter((shape) => shape !== round),
      start,
      foot,
      { keyWidth: 4, inkWidth: 6, edge: 6, depth: [0, 12], body: ['#1f5cc8', '#152a70'] },
    );
    const [left, top, right, bottom] = round.getBounds();
    const r = Math.max(right - left, bottom - top) / 2 - 5;
    const g = paper.at([start + (left + right) / 2, foot + (top + bottom) / 2 + 2]);
    g.fillStyle = INK;
    g.fill(circle(0, 10, r + 6));
    g.fill(circle(0, 0, r + 6));
    g.drawImage(ball(football(), 300), -r, -r, 2 * r, 2 * r);
  });
}

/** Before it the keeper waits for the ball, both palms to us. */
export function hero(): Canvas {
  const canvas = blendOut(goalmouth({ beyondX: 0, beyondY: 0, k: 1 }), heroAround(), { sides: 50, ends: 60 });
  const g = canvas.getContext('2d');
  const light = g.createRadialGradient(W / 2, 390, 40, W / 2, 390, 370);
  light.addColorStop(0, 'rgba(150,200,255,.42)');
  light.addColorStop(1, 'rgba(150,200,255,0)');
  g.fillStyle = light;
  g.fillRect(0, 0, W, H);
  const ground = { project: () => ({ x: W / 2, y: FEET, scale: METRE }) };
  const keeper = { who: KEEPER, mood: MOODS.happy, start: [0, 0] as const };
  g.drawImage(standIn(ground, keeper, sway.at(0), [0, 0, W, H]), 0, 0);
  g.drawImage(title(), 0, 0);
  return canvas;
}
