/** `npm run build`: makes all pictures that are missing or out of date, and builds the page. */
import { installPackages, runTool } from './setup.mjs';

await installPackages();
const built = runTool('tsx', ['world/art/build.ts']) && runTool('vite', ['build', '--logLevel', 'warn']);
process.exit(built ? 0 : 1);
