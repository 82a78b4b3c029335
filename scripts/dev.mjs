/**
 * `npm run dev`: the page follows each change of the client's code, and the server starts anew after each change of its
 * own. Players stay, since they are kept in `data/`.
 */
import { demandPort, installPackages, startTool } from './setup.mjs';

installPackages();
await demandPort();
const programs = [
  startTool('tsx', ['watch', '--clear-screen=false', 'scripts/serveBehindPage.ts']),
  startTool('vite', ['--clearScreen', 'false']),
].map(({ program }) => program);
const end = () => {
  for (const program of programs) program.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
// One without the other is of no use.
for (const program of programs) program.once('exit', end);
