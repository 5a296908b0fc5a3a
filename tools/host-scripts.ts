import { join } from 'node:path';
import { build } from 'esbuild';
import { bundleOptions } from './build.ts';
import { ROOT } from './games.ts';

/** Builds the host's own scripts, which don't belong to the collection; returns their folder. */
export async function buildHostScripts(folder: string): Promise<string> {
  await Promise.all([
    build(bundleOptions(join(ROOT, 'host/sdk/index.ts'), join(folder, 'sdk.js'), false)),
    build(bundleOptions(join(ROOT, 'host/page/index.ts'), join(folder, 'page.js'), false)),
  ]);
  return folder;
}
