/** `npm start`: gets everything ready and plays the game's page and server on one port. */
import { installPackages, runTool } from './setup.mjs';

installPackages();
console.log('Getting the pictures and the page ready ...');
if (!runTool('tsx', ['world/art/build.ts']) || !runTool('vite', ['build', '--logLevel', 'warn'])) process.exit(1);
const { register } = await import('tsx/esm/api');
register();
const { startServer } = await import('../server/main.ts');
const port = Number(process.env.PORT ?? 8080);
try {
  const { address, close } = await startServer({ port });
  console.log(`The game is open at ${address}`);
  for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => close().then(() => process.exit(0)));
} catch (error) {
  const taken = error.code === 'EADDRINUSE' || error.code === 'EACCES';
  console.error(taken ? `Port ${port} is not free. Choose another one: PORT=8090 npm start` : error.message);
  process.exit(1);
}
