/**
 * `npm run dev`: the page follows each change of the client's code, and the server starts anew after each change of its
 * own. Players stay, since they are kept in `data/`.
 */
import { spawn } from 'node:child_process';
import { demandPort, installPackages, projectRoot, runTool, toolPath } from './setup.mjs';

installPackages();
await demandPort();
console.log('Getting the pictures ready ...');
if (!runTool('tsx', ['world/art/build.ts'])) process.exit(1);
const options = { cwd: projectRoot, stdio: ['ignore', 'inherit', 'inherit'] };
const programs = [
  spawn(
    toolPath('tsx'),
    ['watch', '--clear-screen=false', 'scripts/serve.ts', 'Behind the page, the game server runs at'],
    options,
  ),
  spawn(toolPath('vite'), ['--clearScreen', 'false'], options),
];
const end = () => {
  for (const program of programs) program.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
// One without the other is of no use.
for (const program of programs) program.once('exit', end);
