import { existsSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { findStale, makeFile } from './make.ts';
import { Pool } from './pool.ts';

const art = mkdtempSync(join(tmpdir(), 'art-'));
const assets = join(art, 'assets');
const pool = new Pool(1);
afterAll(() => {
  pool.close();
  rmSync(art, { recursive: true });
});

const write = (name: string, code: string) => writeFileSync(join(art, name), code);
const recipe = (file: string, text = "'text'") => `{ kind: 'data', file: '${file}', make: () => ${text} }`;
const there = (...files: string[]) => files.filter((file) => existsSync(join(assets, file)));

test('what changed is made again, what moved stays, and what nobody makes any more goes', async () => {
  const stale = () => findStale(art, assets);
  const make = async () => {
    for (const name of await stale()) await makeFile(pool, art, assets, name);
  };
  write('one.ts', `export default [${recipe('a.txt')}, ${recipe('b.txt')}];`);
  await make();
  expect(await stale()).toEqual([]);
  write('one.ts', `// Words only.\nexport default [${recipe('a.txt')},\n ${recipe('b.txt')}];`);
  expect(await stale()).toEqual([]);
  write('one.ts', `export default [${recipe('a.txt', "'other text'")}, ${recipe('b.txt')}];`);
  expect(await stale()).toEqual(['one.ts']);
  await make();
  renameSync(join(art, 'one.ts'), join(art, 'two.ts'));
  expect(await stale()).toEqual(['two.ts', 'one.ts']);
  await make();
  expect([await stale(), there('a.txt', 'b.txt')]).toEqual([[], ['a.txt', 'b.txt']]);
  rmSync(join(art, 'two.ts'));
  write('three.ts', `export default [${recipe('b.txt')}];`);
  await make();
  expect([await stale(), there('a.txt', 'b.txt')]).toEqual([[], ['b.txt']]);
});
