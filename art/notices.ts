import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { devDependencies } from '../package.json';
import { SOUND_BANK } from './sound/synth/recorded.ts';

const require = createRequire(import.meta.url);
const RULE = `\n\n${'='.repeat(80)}\n\n`;
const PACKAGE = /^.*node_modules\/((?:@[^/]+\/)?[^/]+)\//;

/** The licence of a package, below the package's name. */
function licence(folder: string): string {
  const file = existsSync(folder) && readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
  if (!file) throw new Error(`no licence in ${folder}`);
  return `${folder.replace(PACKAGE, '$1')}\n\n${readFileSync(join(folder, file), 'utf8').trim()}`;
}

/**
 * Texts that must come with every copy of the games: the licences of libraries, fonts and flags, and the copyright
 * notice of the sound bank. `sources`: paths of the files that the scripts were built from.
 */
export function notices(sources: readonly string[]): string {
  const libraries = sources.flatMap((file) => PACKAGE.exec(file)?.[0] ?? []);
  const drawn = Object.keys(devDependencies)
    .filter((name) => name.startsWith('@fontsource/') || name === 'flag-icons')
    .map((name) => join(dirname(require.resolve(`${name}/package.json`)), '/'));
  const sounds = readFileSync(require.resolve(SOUND_BANK.replace('.sf3.wasm', '.copyright')), 'utf8').trim();
  return `${[...[...new Set([...libraries, ...drawn])].sort().map(licence), sounds].join(RULE)}\n`;
}
