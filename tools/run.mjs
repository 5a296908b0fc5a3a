// What `npm start`, `npm test` and the other commands begin with: installs what is missing, then runs the tool.
// Plain JavaScript, for it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { fileURLToPath } from 'node:url';

const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));
const oldest = engines.node.replace('>=', '');
const [[major, minor], [leastMajor, leastMinor]] = [process.versions.node, oldest].map((version) =>
  version.split('.').map(Number),
);
if (major < leastMajor || (major === leastMajor && minor < leastMinor)) {
  console.error(`This needs Node.js ${oldest} or newer; yours is ${process.versions.node}.`);
  process.exit(1);
}

const installed = 'node_modules/.package-lock.json';

/** Whether every package of the lock file is there in its version. */
function complete() {
  if (!existsSync(installed)) return false;
  const read = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const there = read(installed);
  return Object.entries(read('package-lock.json')).every(
    ([path, { version, optional }]) =>
      !path || optional || (there[path]?.version === version && existsSync(`${path}/package.json`)),
  );
}

const run = (command, args, options) => {
  const { status } = spawnSync(command, args, { stdio: 'inherit', ...options });
  if (status !== 0) process.exit(status ?? 1);
};

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
// Windows starts npm, which is a batch file there, only through its shell.
const shell = process.platform === 'win32';
/** npm keeps what it loads in the home folder; where that can't be written, here. */
function cache() {
  try {
    accessSync(homedir(), constants.W_OK);
    return [];
  } catch {
    return ['--cache', '.cache/npm'];
  }
}
const mark = '.cache/installing';
/** Whether no other command installs now. One that has ended on the way doesn't count. */
function mayInstall() {
  try {
    mkdirSync('.cache', { recursive: true });
    writeFileSync(mark, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
  }
  try {
    const other = Number(readFileSync(mark, 'utf8'));
    // In a container it may have had the number that is ours now.
    if (other !== process.pid && process.kill(other, 0)) return false;
  } catch {
    // It has ended.
  }
  rmSync(mark, { force: true });
  return false;
}
if (!complete()) {
  // Two at once, as `npm start` and `npm test` after a clone, would delete each other's files.
  while (!mayInstall()) Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500);
  if (!complete()) run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', ...cache()], { shell });
  rmSync(mark, { force: true });
}

const tool = spawn(process.execPath, ['--import', 'tsx', ...process.argv.slice(2)], { stdio: 'inherit' });
// Whoever ends this process means the tool.
for (const signal of ['SIGTERM', 'SIGINT', 'SIGHUP']) process.on(signal, () => tool.kill(signal));
// Ended, npm takes along only the shell between itself and us.
const parent = process.ppid;
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || tool.kill('SIGTERM'), 300).unref();
tool.on('exit', (status) => process.exit(status ?? 1));
