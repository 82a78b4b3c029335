/**
 * `npm run bench`: runs all measurements and compares them with their limits. A word after it chooses some by their
 * names.
 */
import { findChromium } from './chromium.mjs';
import { installPackages, projectRoot, runTool } from './setup.mjs';

await installPackages();
const chromiumPath = findChromium();
process.env.CHROMIUM = chromiumPath;
// The measurements need all pictures and the built page.
const quietly = { stdio: ['ignore', 'ignore', 'inherit'] };
if (!runTool('tsx', ['world/art/build.ts'], quietly) || !runTool('vite', ['build', '--logLevel', 'warn']))
  process.exit(1);
const wanted = process.argv.slice(2).join(' ');
let over = 0;

function print(figures) {
  for (const { name, value, unit, limit } of figures) {
    const exceeds = value > limit;
    if (exceeds) over += 1;
    console.log(`${name}: ${value.toFixed(2)} ${unit}, limit ${limit}${exceeds ? ' - OVER' : ''}`);
  }
}

const { register } = await import('tsx/esm/api');
register();
const { measure } = await import('../bench/node.ts');
print(await measure(wanted));
const { measurePlaying } = await import('../bench/playing.ts');
print(await measurePlaying(wanted));

const { createServer } = await import('vite');
const { chromium } = await import('playwright-core');
// Only a page of its own gets a clock that is fine enough for single frames.
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const server = await createServer({ root: projectRoot, logLevel: 'error', server: { port: 0, hmr: false, headers } });
await server.listen();
const args = ['--no-sandbox', '--enable-precise-memory-info', '--js-flags=--expose-gc'];
const browser = await chromium.launch({ executablePath: chromiumPath, args });
try {
  const page = await browser.newPage({ viewport: { width: 1920, height: 1080 } });
  page.on('pageerror', (error) => console.error(error));
  // The measured maps do without the menu's pictures.
  const isProblem = (message) => message.type() === 'error' && !message.text().startsWith('Failed to load resource');
  page.on('console', (message) => isProblem(message) && console.error(message.text()));
  await page.goto(`${server.resolvedUrls.local[0]}bench/index.html`);
  // The first visit is slow, because the whole client is compiled for it.
  await page.waitForFunction(() => 'measure' in window, undefined, { timeout: 300_000 });
  print(await page.evaluate((word) => window.measure(word), wanted));
} finally {
  await browser.close();
  await server.close();
}
console.log(`${over} over their limit`);
// The timers of the measured game would keep this program running.
process.exit();
