/**
 * `npm run dev`: the page is updated after each change of the client's code, and the server restarts after each change
 * of its own. Players are kept in `data/`, so nobody has to begin again.
 */
import { demandPort, installPackages, startTool } from './setup.mjs';

await installPackages();
await demandPort();
const programs = [
  startTool('tsx', ['watch', '--clear-screen=false', 'scripts/serveBehindPage.ts']),
  startTool('vite', ['--clearScreen', 'false']),
].map(({ program }) => program);
const end = () => {
  for (const program of programs) program.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, end);
// The page and the server need each other. When one ends, so does the other.
for (const program of programs) program.once('exit', end);
