// All npm commands start here: this installs missing packages, then runs the tool.
// It is plain JavaScript, because it runs before anything is installed.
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

/** Whether every package of the lock file is installed in the right version. */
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
// On Windows npm is a batch file, which needs a shell.
const shell = process.platform === 'win32';
/** npm's cache is in the home folder. If that can't be written, use `.cache/`. */
function cache() {
  try {
    accessSync(homedir(), constants.W_OK);
    return [];
  } catch {
    return ['--cache', '.cache/npm'];
  }
}
const mark = '.cache/installing';
/** Takes the lock for installing; false if another command has it. The lock of an ended process is removed. */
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
    // In a container, an ended process may have had the process ID that is now ours.
    if (other !== process.pid && process.kill(other, 0)) return false;
  } catch {
    // The other process has ended.
  }
  rmSync(mark, { force: true });
  return false;
}
if (!complete()) {
  // Two installations at once, as by `npm start` and `npm test` after a clone, would delete each other's files.
  while (!mayInstall()) Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500);
  if (!complete()) run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', ...cache()], { shell });
  rmSync(mark, { force: true });
}

const tool = spawn(process.execPath, ['--import', 'tsx', ...process.argv.slice(2)], { stdio: 'inherit' });
// Signals to this process are meant for the tool.
for (const signal of ['SIGTERM', 'SIGINT', 'SIGHUP']) process.on(signal, () => tool.kill(signal));
// If npm is ended, only the shell between npm and this process ends with it. So watch the parent process.
const parent = process.ppid;
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || tool.kill('SIGTERM'), 300).unref();
tool.on('exit', (status) => process.exit(status ?? 1));
