import { renew } from './make.ts';
import { readFolder } from './recipes.ts';

// Has read all that recipes need from libraries, and waits to be told which game has changed: the recipes themselves are
// read then, and only once in a process.

process.once('message', async ([art, assets, only]: Parameters<typeof readFolder>) => {
  await renew(await readFolder(art, assets, only));
  process.disconnect();
});
