import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Game } from '../games.ts';
import { start, type Trial } from './trial.ts';

const KINDS = {
  pictures: /\.(png|jpe?g|webp|svg)$/,
  sounds: /\.(ogg|m4a|mp3|wav)$/,
  tables: /\.(json|xml|txt|csv)$/,
  fonts: /\.(woff2?|ttf)$/,
  workers: /\/js\/(?!all|inert-sdk)[^/]+\.js$/,
};
const FATES = { missing: 'missing', unanswered: 'unanswered', '20 s late': 20 } as const;

/** What the page of a game may ask for. */
function filesOf({ path }: Game): string[] {
  const assets = join(path, 'assets');
  const found = existsSync(assets) ? readdirSync(assets, { recursive: true, encoding: 'utf8' }) : [];
  const workers = readdirSync(path).filter((name) => name.endsWith('.worker.ts'));
  return [
    ...found.filter((file) => !file.startsWith('tables')),
    ...workers.map((name) => `/js/${name.slice(0, -10)}.js`),
  ];
}

/** A game starts without any one kind of its files. */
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
