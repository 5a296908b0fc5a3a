import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../games.ts';
import type { OpenGame } from './open-game.ts';

/** Runs in the page. Each line of the list is the path of an object, followed by names of its members. */
const missing = (list: string) =>
  list.match(/.+/g)!.flatMap((line) => {
    const [path, ...names] = line.split(' ');
    const object = path!.split('.').reduce((at: object | undefined, name) => at?.[name as never], window);
    return names.filter((name) => object?.[name as never] === undefined).map((name) => `${path}.${name}`);
  });

/** Names in a game's `host-names.txt` that don't exist on its page. Many of them exist only while a match is played. */
export const missingHostNames = (game: OpenGame, folder: string): Promise<string[]> =>
  game.page.evaluate(missing, readFileSync(join(ROOT, 'games', folder, 'host-names.txt'), 'utf8'));
