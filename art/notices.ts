import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { devDependencies } from '../package.json';
import { SOUND_BANK } from './sound/synth/recorded.ts';

const require = createRequire(import.meta.url);
const RULE = `\n\n${'='.repeat(80)}\n\n`;

/** What the owners of the faces and of the sound bank want to be told wherever pictures and sounds made with them go. */
export function notices(): string {
  const faces = Object.keys(devDependencies).filter((name) => name.startsWith('@fontsource/'));
  const files = [
    ...faces.map((name) => join(dirname(require.resolve(`${name}/package.json`)), 'LICENSE')),
    require.resolve(SOUND_BANK.replace('.sf3.wasm', '.copyright')),
  ];
  return `${files.map((file) => readFileSync(file, 'utf8').trim()).join(RULE)}\n`;
}
