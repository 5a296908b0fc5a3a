import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { findGames } from '../games.ts';
import { openCollection } from './collection.ts';
import { wayInto } from './way.ts';

const listOf = ({ path }: { path: string }) => join(path, 'host-names.txt');
const known = (await findGames()).filter((game) => existsSync(listOf(game)));

/** Runs in the page: what it doesn't find. Each line has the path of an object and names that belong to it. */
const lost = (list: string) =>
  list.match(/.+/g)!.flatMap((line) => {
    const [path, ...names] = line.split(' ');
    const object = path!.split('.').reduce((at: object | undefined, name) => at?.[name as never], window);
    return names.filter((name) => object?.[name as never] === undefined).map((name) => `${path}.${name}`);
  });

test.each(known)('scripts of a host’s page find all that they know of $name', async (game) => {
  const games = await openCollection(({ folder }) => folder === game.folder);
  onTestFinished(() => games.close());
  const { way, width, height } = await wayInto(game);
  const open = await games.open(game.folder, { width, height, query: 'ads=none', frame: 0.1 });
  await open.until(way.ready);
  await way.toPlay(open);
  expect(await open.page.evaluate(lost, readFileSync(listOf(game), 'utf8'))).toEqual([]);
  await open.close();
});
