import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { startVitest } from 'vitest/node';
import { ROOT } from './games.ts';

// Everything that has to hold: types, lint, rules, whole games in the browser.

function check(what: string, ...args: string[]): boolean {
  const { status } = spawnSync(process.execPath, [join(ROOT, 'node_modules', args[0]!), ...args.slice(1)], {
    stdio: 'inherit',
  });
  console.log(`${what}: ${status === 0 ? 'fine' : 'FAILED'}`);
  return status === 0;
}

const sound = [
  check('types', 'typescript/bin/tsc'),
  check('lint', '@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.'),
].every(Boolean);

const vitest = await startVitest('test', process.argv.slice(2), { run: true, watch: false });
const tests = vitest.state.getTestModules().flatMap((module) => [...module.children.allTests()]);
const count = (state: string) => tests.filter((t) => t.result().state === state).length;
const broken = vitest.state
  .getTestModules()
  .filter((module) => module.state() === 'failed' && module.children.size === 0);
await vitest.close();
const [passed, failed] = [count('passed'), count('failed') + broken.length];
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(sound && failed === 0 && passed > 0 ? 0 : 1);
