import { openCollection } from './bed/collection.ts';
import { wayInto } from './bed/way.ts';
import { files } from './trials/files.ts';
import { records } from './trials/records.ts';
import { sdk } from './trials/sdk.ts';
import { storms } from './trials/storm.ts';
import { taps } from './trials/taps.ts';
import { type Trial, triedIn } from './trials/trial.ts';

// npm run try -- game132 [minutes:5] [seed:1] [only:WORD]
// Looks for faults that players would meet: minutes of random touches, pauses by the host at any moment, damaged
// records, and files and host scripts that are missing or late. Prints what went wrong; screenshots are in shots/.

const AT_ONCE = 3;

const [folder = '', ...words] = process.argv.slice(2);
const told = (name: string) => words.find((word) => word.startsWith(`${name}:`))?.slice(name.length + 1);
const only = told('only') ?? '';
const collection = await openCollection((game) => game.folder === folder);
const [game] = collection.games;
const { way, width, height } = await wayInto(game!);
const tried = triedIn(collection, game!, way, width, height);

const all = [
  ...storms(Number(told('seed') ?? 1), Number(told('minutes') ?? 5)),
  taps,
  ...records,
  ...sdk(game!),
  ...files(game!),
];
const waiting = all.filter(({ name }) => name.includes(only));
let failed = 0;

async function tryOne({ name, run }: Trial): Promise<void> {
  const from = Date.now();
  const faults = await run(tried).catch((error: Error) => [error.stack ?? String(error)]);
  console.log(`${faults.length ? '✗' : '✓'} ${name} (${Math.round((Date.now() - from) / 1000)} s)`);
  for (const fault of faults) console.log(`    ${fault}`);
  if (faults.length) failed++;
}
async function tryInTurn(): Promise<void> {
  for (let next = waiting.shift(); next; next = waiting.shift()) await tryOne(next);
}
await Promise.all(Array.from({ length: AT_ONCE }, tryInTurn));
await collection.close();
console.log(failed ? `${failed} trials went wrong` : 'all trials went well');
process.exit(failed ? 1 : 0);
