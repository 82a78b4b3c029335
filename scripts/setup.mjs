/**
 * Prepares a fresh copy of the project, and runs its commands. It tells the owner about problems that
 * only he can solve.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const projectRoot = dirname(dirname(fileURLToPath(import.meta.url)));
const isWindows = process.platform === 'win32';

/** Runs a command in the project's folder. Returns false when it fails. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: projectRoot, stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  return status === 0;
}

/** The script behind a command of an installed package. What lies in `node_modules/.bin` can't be started on Windows. */
export function toolPath(name) {
  const packages = Object.entries(JSON.parse(textOf('package-lock.json')).packages);
  const [folder, { bin }] = packages.find(([, { bin }]) => bin?.[name]);
  return join(projectRoot, folder, bin[name]);
}

export const runTool = (name, args = [], options = {}) => run(process.execPath, [toolPath(name), ...args], options);

/** Starts a command without waiting for it. */
function start(command, args, options) {
  const program = spawn(command, args, {
    cwd: projectRoot,
    stdio: ['ignore', 'inherit', 'inherit'],
    ...options,
  });
  const succeeds = new Promise((ended) => {
    program.once('error', (error) => {
      console.error(`${command}: ${error.message}`);
      ended(false);
    });
    program.once('close', (status) => ended(status === 0));
  });
  return { program, succeeds };
}

export const startTool = (name, args = [], options = {}) => start(process.execPath, [toolPath(name), ...args], options);

function stop(reason) {
  console.error(reason);
  process.exit(1);
}

const textOf = (file) => readFileSync(join(projectRoot, file), 'utf8');

function demandNode() {
  const wanted = JSON.parse(textOf('package.json')).engines.node.replace('>=', '');
  const { node } = process.versions;
  if (node.localeCompare(wanted, 'en', { numeric: true }) < 0)
    stop(`The game needs Node ${wanted} or newer, and this is ${node}.`);
}

/** Compares npm's own list of installed packages with the lock file. */
function hasPackages() {
  const note = 'node_modules/.package-lock.json';
  if (!existsSync(join(projectRoot, note))) return false;
  const there = JSON.parse(textOf(note)).packages;
  const wanted = Object.entries(JSON.parse(textOf('package-lock.json')).packages).filter(([folder]) => folder);
  // Optional packages may be missing: some are for other machines.
  return wanted.every(([folder, { version, optional }]) =>
    there[folder] ? there[folder].version === version : optional,
  );
}

/**
 * The database works only with the version of Node that it was installed for. This is tried in a program of its own: one
 * that has failed to open it can't open the next one either.
 */
const opensDatabase = () =>
  run(process.execPath, ['-e', "new (require('better-sqlite3'))(':memory:')"], { stdio: 'ignore' });

/** Installs the packages when some are missing, have another version than in the lock file, or are for another Node. */
export async function installPackages() {
  demandNode();
  if (hasPackages() && opensDatabase()) return;
  console.log('Installing packages ...');
  const words = ['ci', '--no-audit', '--no-fund', '--loglevel=error'];
  // On Windows, only the shell can run npm.
  const { program, succeeds } = isWindows ? start('cmd', ['/c', 'npm', ...words]) : start('npm', words);
  // An interrupted npm goes on for a while to tidy up, and would spoil what the next start installs.
  const end = () => {
    program.kill('SIGKILL');
    process.exit(1);
  };
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
  const isDone = await succeeds;
  for (const signal of ['SIGINT', 'SIGTERM']) process.off(signal, end);
  if (!isDone)
    stop(
      'The packages could not be installed: see the message above, then try again. If it tells of gyp, the database had ' +
        'to be compiled: take Node 22 or newer, for which it comes ready, or install Python, make and a C++ compiler.',
    );
}

/** Ends the program when nobody could reach the game at its port, before it builds anything for nothing. */
export async function demandPort() {
  const { PORT = '8080', LISTEN = '127.0.0.1' } = process.env;
  const probe = createServer();
  try {
    await new Promise((free, refused) => {
      probe.once('error', refused);
      probe.listen(Number(PORT), LISTEN, free);
    });
  } catch ({ code, message }) {
    if (code !== 'EADDRINUSE') stop(`The game can't be opened at port ${PORT} of ${LISTEN}: ${message}`);
    const how = isWindows ? 'before the command: set PORT=8090' : 'in front of the command: PORT=8090';
    stop(`Port ${PORT} is not free. Choose another one ${how}`);
  }
  await new Promise((closed) => probe.close(closed));
}
