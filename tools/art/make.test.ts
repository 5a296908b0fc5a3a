import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ROOT } from '../games.ts';

// Each run is a separate process, as on the command line, so the recipes are read again.

let home: string;
beforeAll(() => {
  mkdirSync(join(ROOT, '.cache'), { recursive: true });
  home = mkdtempSync(join(ROOT, '.cache/art-'));
  mkdirSync(join(home, 'art'));
});
afterAll(() => rmSync(home, { recursive: true, force: true }));

const write = (name: string, code: string) => writeFileSync(join(home, 'art', name), code);

/** Runs `npm run art` for the folder; returns what it prints about each file. */
async function art(...words: string[]): Promise<Record<string, string>> {
  const run = spawn(process.execPath, ['--import', 'tsx', 'tools/art/index.ts', home, '--no-sheet', ...words], {
    cwd: ROOT,
  });
  let said = '';
  run.stdout.on('data', (text) => (said += text));
  run.stderr.on('data', (text) => (said += text));
  await new Promise((done) => run.on('close', done));
  const lines = [...said.matchAll(/^(\S+): (the same as before|nobody makes it any more|.*)/gm)];
  return Object.fromEntries(lines.map(([, file, what]) => [file!, what!.replace(/^\d+ kB.*/, 'made')]));
}

const shared = (red: string, blue: string) => `
  import { createCanvas } from '@napi-rs/canvas';
  export const COLOURS = { red: '${red}', blue: '${blue}' };
  export const dot = (colour) => () => {
    const canvas = createCanvas(4, 4);
    const context = canvas.getContext('2d');
    context.fillStyle = colour();
    context.fillRect(0, 0, 4, 4);
    return canvas;
  };`;
const picture = (file: string, draw: string) => `{ kind: 'picture', file: '${file}', w: 4, h: 4, draw: ${draw} }`;
const dots = (...more: string[]) => `
  import { COLOURS, dot } from './shared.ts';
  export default [
    ${picture('red.png', 'dot(() => COLOURS.red)')},
    ${picture('blue.png', 'dot(() => COLOURS.blue)')},
    ${more.join(',\n')}
  ];`;

test('only pictures with a changed recipe are made again; errors and parallel runs damage nothing', async () => {
  write('shared.ts', shared('#f00', '#00f'));
  write('dots.ts', dots());
  expect(await art()).toEqual({ 'red.png': 'made', 'blue.png': 'made' });

  const green = picture('green.png', "dot(() => '#0f0')");
  write('shared.ts', `// Words only.\n\n${shared('#f00', '#00a')}`);
  write('dots.ts', dots(green));
  expect(await art()).toEqual({ 'green.png': 'made', 'blue.png': 'made' });

  // Other code for the same red, and a recipe that moves to another module.
  write('shared.ts', shared('#ff0000', '#00a'));
  write('dots.ts', dots());
  write('more.ts', `import { dot } from './shared.ts'; export default [${green}];`);
  expect(await art()).toEqual({ 'red.png': expect.stringContaining('the same as before') });

  // A module that can't be read doesn't stop the others, and its results are kept.
  write('more.ts', 'export default [');
  write('shared.ts', shared('#ff0000', '#00c'));
  expect(await art()).toMatchObject({ 'blue.png': 'made', 'more.ts': expect.any(String) });
  expect(existsSync(join(home, 'assets/green.png'))).toBe(true);

  // Two runs at the same time, and a recipe that has been removed.
  write('more.ts', `import { dot } from './shared.ts'; export default [${picture('two.png', "dot(() => '#222')")}];`);
  await Promise.all([art('dots.ts'), art('more.ts')]);
  const record = JSON.parse(readFileSync(join(home, 'art/made.json'), 'utf8')) as object;
  expect(Object.keys(record)).toEqual(['blue.png', 'red.png', 'two.png']);
  expect(existsSync(join(home, 'assets/green.png'))).toBe(false);
}, 120_000);
