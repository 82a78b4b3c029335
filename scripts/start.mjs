/** `npm start`: gets everything ready and plays the game's page and server on one port. */
import { demandPort, installPackages, runTool } from './setup.mjs';

installPackages();
await demandPort();
console.log('Getting the pictures and the page ready ...');
if (!runTool('tsx', ['world/art/build.ts']) || !runTool('vite', ['build', '--logLevel', 'warn'])) process.exit(1);
const { register } = await import('tsx/esm/api');
register();
await import('./serve.ts');
