import { buildAll } from './build.ts';

const from = Date.now();
const games = await buildAll();
console.log(`${games.length} games in dist/, ${((Date.now() - from) / 1000).toFixed(1)} s`);
