import { useFonts } from '../../art/base/fonts.ts';
import { encode } from '../../art/sound/encode.ts';
import { framesOf, type Job, type Made, recipesOf } from './jobs.ts';

// Makes one thing after another, in a process of its own.

async function make({ file, recipe: index, frame }: Job): Promise<Made[]> {
  const recipe = (await recipesOf(file))[index]!;
  if (recipe.kind === 'sound') {
    const channels = await recipe.make();
    return Promise.all(recipe.formats.map((format) => encode(channels, format, { music: recipe.music })));
  }
  if (recipe.kind === 'data') {
    const made = await recipe.make();
    return [typeof made === 'string' ? Buffer.from(made) : made];
  }
  const { name, w, h, draw } = framesOf(recipe)[frame ?? 0]!;
  const canvas = await draw();
  if (canvas.width !== w || canvas.height !== h)
    throw new Error(`${recipe.file} ${name}: ${canvas.width} × ${canvas.height} drawn, ${w} × ${h} wanted`);
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  return [{ w, h, data: new Uint8Array(data.buffer) }];
}

useFonts();
process.on('message', async (job: Job) => {
  try {
    process.send?.({ made: await make(job) });
  } catch (error) {
    process.send?.({ error: error instanceof Error ? error.stack : String(error) });
  }
});
process.on('disconnect', () => process.exit());
