import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { newCanvas } from '../../art/base/canvas.ts';
import { ROOT } from '../games.ts';
import { type Shown, whole } from './contact-sheet.ts';
import { type Pixels, samplesOf } from './jobs.ts';
import { Pool } from './pool.ts';

/** Draws the samples that `art/samples/*.ts` export, those of all files or only of the given ones. */
export async function drawSamples(asked: string[]): Promise<Shown[]> {
  const folder = join(ROOT, 'art/samples');
  const names = readdirSync(folder).filter((name) => name.endsWith('.ts') && (!asked.length || asked.includes(name)));
  const pool = new Pool();
  const drawn = names.sort().map(async (name) => {
    const file = join(folder, name);
    const samples = (await samplesOf(file)).map(async ([sample]) => {
      const { w, h, data } = (await pool.make({ file, sample }))[0] as Pixels;
      const [canvas, context] = newCanvas(w, h);
      const picture = context.createImageData(w, h);
      picture.data.set(data);
      context.putImageData(picture, 0, 0);
      return whole(`${name.replace(/\.ts$/, '')} ${sample}`, canvas);
    });
    return Promise.all(samples);
  });
  try {
    return (await Promise.all(drawn)).flat();
  } finally {
    pool.close();
  }
}
