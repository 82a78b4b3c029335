/**
 * `npm start`: builds the page and starts the game on one port. Pictures are painted from the first moment on: those
 * that the player needs at once, and all others in the background.
 *
 * In `package.json`, `exec` lets a kill of npm reach the game. Windows doesn't know that word: there, all before `&&` is
 * the value of a variable.
 */
import { demandPort, installPackages, startTool } from './setup.mjs';

await installPackages();
await demandPort();
console.log('Putting the page together ...');
const page = startTool('vite', ['build', '--logLevel', 'warn']);
const { register } = await import('tsx/esm/api');
register();
const { paintMeanwhile } = await import('../world/art/meanwhile.ts');
const painter = paintMeanwhile();
const { serve } = await import('./serve.ts');
if (await page.succeeds) await serve('The game is open at', painter);
else process.exit(1);
