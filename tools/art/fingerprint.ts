import { createHash } from 'node:crypto';
import { build, type Plugin } from 'esbuild';

/** Nothing in the drawing library does anything by being imported, so what a recipe doesn't use doesn't count. */
const onlyWhatIsUsed: Plugin = {
  name: 'only-what-is-used',
  setup(build) {
    build.onResolve({ filter: /^\./ }, async ({ path, kind, ...from }) => {
      if (from.pluginData === 'asked') return undefined;
      const found = await build.resolve(path, { kind, ...from, pluginData: 'asked' });
      return { ...found, sideEffects: false };
    });
  },
};

/** Changes when the code that a recipe file runs does, but not with comments, layout or code that it doesn't use. */
export async function fingerprint(file: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    minify: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    logLevel: 'silent',
    plugins: [onlyWhatIsUsed],
  });
  return createHash('sha256').update(outputFiles[0]!.text).digest('hex').slice(0, 16);
}
