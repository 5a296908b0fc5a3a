import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { scriptsBeside } from '../build.ts';
import type { Game } from '../games.ts';
import { start, type Trial } from './trial.ts';

const KINDS = {
  pictures: /\.(png|jpe?g|webp|svg)$/,
  sounds: /\.(ogg|m4a|mp3|wav)$/,
  tables: /\.(json|xml|txt|csv)$/,
  fonts: /\.(woff2?|ttf)$/,
  scripts: /\/js\/(?!all|inert-sdk)[^/]+\.js$/,
};
const FATES = { missing: 'missing', unanswered: 'unanswered', '20 s late': 20 } as const;

/** Files that a game's page may request. */
function filesOf(game: Game): string[] {
  const assets = join(game.path, 'assets');
  const found = existsSync(assets) ? readdirSync(assets, { recursive: true, encoding: 'utf8' }) : [];
  return [...found.filter((file) => !file.startsWith('tables')), ...scriptsBeside(game).map(({ file }) => `/${file}`)];
}

/** Whether a game starts if one kind of its files is missing or late. */
export const files = (game: Game): Trial[] =>
  Object.entries(KINDS)
    .filter(([, names]) => filesOf(game).some((file) => names.test(file)))
    .flatMap(([kind, names]) =>
      Object.entries(FATES).map(([what, fate]) => ({
        name: `${kind} ${what}`,
        run: (tried) =>
          start(tried, `${kind} ${what}`, {
            fate: (address) => (names.test(new URL(address).pathname) ? fate : undefined),
          }),
      })),
    );
