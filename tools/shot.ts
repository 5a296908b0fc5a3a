import { join } from 'node:path';
import { openCollection } from './bed/collection.ts';
import { ROOT } from './games.ts';

// npm run shot -- game132 844x390 wait:2 tap:422,200 shot:menu key:Space drag:100,300,100,100 read:gameState
// Opens a game, does the steps in order, and writes screenshots to shots/, one of them always at the end.
// Options: touch; card (emulates a graphics card, which is slower); density:2; query:ads=none; store:KEY=TEXT (a stored
// record). Game time is simulated, which takes a fraction of real time; `live` turns that off.

const [folder = '', ...words] = process.argv.slice(2);
const size = words.find((word) => /^\d+x\d+$/.test(word)) ?? '844x390';
const [width, height] = size.split('x').map(Number);
const told = (name: string) =>
  words.filter((word) => word.startsWith(`${name}:`)).map((word) => word.slice(name.length + 1));
const steps = words.filter((word) => /^(wait|tap|key|drag|read|until|shot|calls|eval)(:|$)/.test(word));

const collection = await openCollection((game) => game.folder === folder);
const open = await collection.open(folder, {
  width,
  height,
  touch: words.includes('touch'),
  card: words.includes('card'),
  density: Number(told('density')[0] ?? 1),
  frame: words.includes('live') ? undefined : 0.05,
  query: told('query')[0] ?? 'ads=none',
  stored: Object.fromEntries(
    told('store').map((text) => [text.slice(0, text.indexOf('=')), text.slice(text.indexOf('=') + 1)]),
  ),
});
const shot = async (name: string) => {
  const file = `shots/${folder}-${size}-${name}.png`;
  await open.shot(join(ROOT, file));
  console.log(file);
};

for (const step of steps) {
  const at = step.indexOf(':');
  const [kind, value] = at < 0 ? [step, ''] : [step.slice(0, at), step.slice(at + 1)];
  const numbers = value.split(',').map(Number) as [number, number, number, number];
  if (kind === 'wait') await open.wait(numbers[0]);
  if (kind === 'tap') await open.tap(numbers[0], numbers[1]);
  if (kind === 'key') await open.key(value);
  if (kind === 'drag') await open.drag([numbers[0], numbers[1]], [numbers[2], numbers[3]]);
  if (kind === 'until') await open.until(value);
  if (kind === 'eval') await open.read(value);
  if (kind === 'read') console.log(value, JSON.stringify(await open.read(value)));
  if (kind === 'calls') for (const { call, values } of await open.calls()) console.log(call, JSON.stringify(values));
  if (kind === 'shot') await shot(value);
}
await shot('end');
for (const fault of open.faults) console.log('FAULT', fault);
await collection.close();
