/** Runs a tool of the project, and installs the packages first if necessary: `node scripts/run.mjs biome check .` */
import { installPackages, runTool } from './setup.mjs';

const [tool, ...words] = process.argv.slice(2);
await installPackages();
process.exit(runTool(tool, words) ? 0 : 1);
