import { execFile, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { startVitest } from 'vitest/node';
import { ROOT } from './games.ts';

// Runs all checks: types, lint, rules, and whole games in the browser.

function check(what: string, ...args: string[]): boolean {
  const { status } = spawnSync(process.execPath, [join(ROOT, 'node_modules', args[0]!), ...args.slice(1)], {
    stdio: 'inherit',
  });
  console.log(`${what}: ${status === 0 ? 'fine' : 'FAILED'}`);
  return status === 0;
}

// Recipes that have changed since their pictures and sounds were made don't fail the test. The summary lists them.
const art = promisify(execFile)(process.execPath, [
  '--import',
  'tsx',
  join(ROOT, 'tools/art/index.ts'),
  '--check',
]).catch((failed: { stdout: string; stderr: string }) => failed);

const sound = [
  check('types', 'typescript/bin/tsc'),
  check('old web views', 'typescript/bin/tsc', '-p', 'tsconfig.pages.json'),
  check('lint', '@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.'),
].every(Boolean);

const vitest = await startVitest('test', process.argv.slice(2), { run: true, watch: false });
const modules = vitest.state.getTestModules();
const tests = modules.flatMap((module) => [...module.children.allTests()]);
const results = tests.map((test) => test.result().state);
const passed = results.filter((state) => state === 'passed').length;
// If a file fails before its tests run, they are skipped: it counts as one failure, like an error outside any test.
const broken = modules.filter(
  (module) =>
    module.state() === 'failed' && ![...module.children.allTests()].some((test) => test.result().state === 'failed'),
);
const failed =
  results.filter((state) => state === 'failed').length + broken.length + vitest.state.getUnhandledErrors().length;
await vitest.close();
const { stdout, stderr } = await art;
console.log(`\n${stdout}${stderr}`);
for (const test of tests)
  if (test.diagnostic()?.flaky)
    console.log(`only at the second try: ${test.module.relativeModuleId}, ${test.fullName}`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(sound && failed === 0 && passed > 0 ? 0 : 1);
