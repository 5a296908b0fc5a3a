import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { stadium, vignette } from '../../../../art/world/index.ts';

const DEGREE = Math.PI / 180;
/** A picture that is `h` units high has this field of view in degrees. Taller pictures show more above and below. */
const SEEN = { h: 974, fov: 36 };

/**
 * The ground of the levels, seen from high behind the footballer. Objects at the far end look half as large. The
 * picture shows `w` × `h` units around the middle of the screen, with `k` pixels for each unit.
 */
export function field(w: number, h: number, k: number): Canvas {
  const fov = (2 * Math.atan((Math.tan((SEEN.fov / 2) * DEGREE) * h) / SEEN.h)) / DEGREE;
  const size = [Math.round(w * k), Math.round(h * k)] as const;
  const { canvas } = stadium(...size, {
    night: true,
    words: false,
    fine: 2,
    eye: [0, 12, 42.4],
    at: [0, -6.9, 0],
    fov,
  });
  const [lit, g] = newCanvas(...size);
  g.drawImage(canvas, 0, 0);
  const heightAt = (y: number) => (y - 400 + h / 2) * k;
  restStands(g, canvas, heightAt(122), k);
  // A pool of light where the player meets most monsters.
  const [x, y] = [size[0] / 2, heightAt(420)];
  const pool = g.createRadialGradient(x, y, 0, x, y, 480 * k);
  pool.addColorStop(0, 'rgba(255,250,200,.34)');
  pool.addColorStop(0.6, 'rgba(255,250,200,0)');
  g.globalCompositeOperation = 'soft-light';
  g.fillStyle = pool;
  g.fillRect(0, 0, ...size);
  g.globalCompositeOperation = 'source-over';
  vignette(g, ...size, 0.4, '8,10,52');
  return lit;
}

/** Blurs and darkens the spectators behind the goal, so that the objects in front of them stand out. */
function restStands(g: Context, sharp: Canvas, end: number, k: number): void {
  const { width: w, height: h } = sharp;
  const from = (y: number) => end + (y - 1) * 209 * k;
  const fade = (c: Context, stops: readonly (readonly [at: number, colour: string])[]) => {
    const gradient = c.createLinearGradient(0, from(0), 0, end);
    for (const [at, colour] of stops) gradient.addColorStop(at, colour);
    c.fillStyle = gradient;
  };
  const [soft, s] = newCanvas(w, h);
  s.filter = `blur(${2.7 * k}px)`;
  s.drawImage(sharp, 0, 0);
  s.filter = 'none';
  s.globalCompositeOperation = 'destination-in';
  fade(s, [
    [0.72, 'rgba(0,0,0,1)'],
    [0.84, 'rgba(0,0,0,0)'],
  ]);
  s.fillRect(0, 0, w, h);
  g.drawImage(soft, 0, 0);
  fade(g, [
    [0, 'rgba(10,12,60,.82)'],
    [0.7, 'rgba(14,18,76,.56)'],
    [0.88, 'rgba(14,18,76,.5)'],
    [1, 'rgba(14,18,76,0)'],
  ]);
  g.fillRect(0, 0, w, end);
}
