/** `npm run build`: makes the pictures that are missing or out of date and bundles the page. */
import { installPackages, runTool } from './setup.mjs';

installPackages();
const built = runTool('tsx', ['world/art/build.ts']) && runTool('vite', ['build', '--logLevel', 'warn']);
process.exit(built ? 0 : 1);
