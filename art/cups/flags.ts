import { createRequire } from 'node:module';
import { type Image, loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import type { Context } from '../base/canvas.ts';
import type { AtlasFrame } from '../recipe.ts';
import { circle, ellipse, type Paper, pictureOf, polygon, solid } from '../ui/index.ts';

const require = createRequire(import.meta.url);

/** Country codes of the flags, by the numbers of the leagues. The first league is the whole world and has a globe. */
const CODES = ['', 'nl', 'es', 'it', 'br', 'fr', 'de', 'mx', 'ar', 'gb-eng', 'us', 'ru'] as const;

function globe(paper: Paper, k: number): void {
  solid(paper, circle(0, 0, 15), {
    at: [20.5, 17],
    fill: ['#9fe3ff', '#3fa9f5', '#1f6fd0'],
    inkWidth: 2.4,
    edge: 5,
    shadow: 0,
    paint(c) {
      c.fillStyle = '#6cc644';
      for (const [x, y, w, h, turn] of [
        [-6, -5, 6, 4.4, 0.5],
        [-3, 6, 3.2, 5, -0.3],
        [8, -6, 4.6, 5.6, 0.2],
        [9, 5, 3.4, 3.6, 0.4],
      ] as const) {
        c.save();
        c.translate(x, y);
        c.rotate(turn);
        c.fill(ellipse(0, 0, w, h));
        c.restore();
      }
      c.strokeStyle = 'rgba(255,255,255,.4)';
      c.lineWidth = 1.2 / k;
      c.stroke(ellipse(0, 0, 6.5, 15));
      c.stroke(ellipse(0, 0, 15, 5.5));
    },
  });
}

/** A waving flag: how far its cloth is raised at `x`, and its outline. */
const raised = (x: number) => 2.2 * Math.sin((x + 17) * 0.185);
const edge = (from: number, to: number, y: number) =>
  Array.from({ length: 18 }, (_, i) => from + ((to - from) * i) / 17).map((x): [number, number] => [x, y - raised(x)]);
const cloth = polygon([...edge(-17, 17, -12.4), ...edge(17, -17, 12.4)]);

function wave(c: Context, flag: Image): void {
  const STRIPS = 68;
  for (let i = 0; i < STRIPS; i++) {
    const x = -17 + (34 * i) / STRIPS;
    const wide = 34 / STRIPS;
    const from = (flag.width * i) / STRIPS;
    c.drawImage(flag, from, 0, flag.width / STRIPS, flag.height, x, -12.8 - raised(x), wide * 1.15, 25.6);
    // Folds that lean away from the light are darker.
    const slope = Math.cos((x + 17) * 0.185);
    c.fillStyle = slope > 0 ? `rgba(255,255,255,${0.2 * slope})` : `rgba(20,20,60,${-0.26 * slope})`;
    c.fillRect(x, -16, wide, 32);
  }
}

/** The flags of the leagues, 41 × 34 units each. `k`: pixels per unit. */
export const flagFrames = (k: number): Record<string, AtlasFrame> =>
  Object.fromEntries(
    CODES.map((code, i) => {
      const w = Math.round(41 * k);
      const h = Math.round(34 * k);
      const draw = async () => {
        if (!code) return pictureOf(w, h, (paper) => globe(paper, k), k);
        const file = require.resolve(`flag-icons/flags/4x3/${code}.svg`);
        const flag = await loadImage(await sharp(file).resize(480, 360).png().toBuffer());
        const paint = (paper: Paper) =>
          solid(paper, cloth, {
            at: [20.5, 17],
            fill: '#ffffff',
            inkWidth: 2.4,
            edge: 3,
            high: 0.5,
            shadow: 0,
            paint: (c) => wave(c, flag),
          });
        return pictureOf(w, h, paint, k);
      };
      return [`flag/${String(i).padStart(2, '0')}`, { w, h, draw }];
    }),
  );
