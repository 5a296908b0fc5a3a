import { renew } from './make.ts';
import { readFolder } from './recipes.ts';

// A process that has already loaded the libraries, and waits for a game to change. It reads the recipes only then,
// because a process reads each module only once.

process.once('message', async ([art, assets, only]: Parameters<typeof readFolder>) => {
  await renew(await readFolder(art, assets, only));
  process.disconnect();
});
