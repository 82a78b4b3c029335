/** Gets a fresh clone ready, says what only its owner can mend, and runs the project's own commands. */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const projectRoot = dirname(dirname(fileURLToPath(import.meta.url)));

/** Runs a command in the project's folder and tells whether it succeeded. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { cwd: projectRoot, stdio: 'inherit', ...options });
  if (error) console.error(`${command}: ${error.message}`);
  return status === 0;
}

/** A command that an installed package brings. */
export const toolPath = (name) => join(projectRoot, 'node_modules/.bin', name);

export const runTool = (name, args = [], options = {}) => run(toolPath(name), args, options);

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

/** Installs the packages when the lock file has changed since they were installed last. */
export function installPackages() {
  demandNode();
  const lock = createHash('sha256').update(textOf('package-lock.json')).digest('hex');
  const stamp = join(projectRoot, 'node_modules/.installed');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages ...');
  if (!run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']))
    stop('The packages could not be installed: see the message above, then try again.');
  writeFileSync(stamp, lock);
}

/** Before the pictures, which take minutes the first time. */
export async function demandPort() {
  const port = Number(process.env.PORT ?? 8080);
  const probe = createServer();
  await new Promise((free) => {
    probe.once('error', () => stop(`Port ${port} is not free. Choose another one in front of the command: PORT=8090`));
    probe.listen(port, process.env.LISTEN ?? '127.0.0.1', free);
  });
  await new Promise((closed) => probe.close(closed));
}
