/** Starts the game. `page` has to be the first import, since everything that is drawn needs it. */
import './engine/page/openPage';
import './modules';
import { Main } from './app/start/Main';
import { stage } from './engine/display/stage';
import { openPage } from './engine/page/openPage';
import { pixi } from './engine/render/pixi';
import { services } from './services';
import { GameDataManager } from './state/GameDataManager';

/**
 * Waits forever on a phone held upright, where the page asks the player to turn it. After that, the page is loaded
 * again, to get the new size of the window.
 */
async function isHeldRight(): Promise<void> {
  const upright = window.matchMedia('(orientation: portrait) and (max-width: 600px)');
  if (!upright.matches) return;
  upright.addEventListener('change', () => window.location.reload());
  await new Promise(() => {});
}

/** Hides the canvas until the stage has contents. Until then, the page's seal is visible. */
function unveil(canvas: HTMLCanvasElement): void {
  const isEmpty = !stage.children.some(({ numChildren }) => numChildren);
  canvas.style.visibility = isEmpty ? 'hidden' : '';
  if (isEmpty) requestAnimationFrame(() => unveil(canvas));
  else document.documentElement.style.animation = 'none';
}

// For the browser's console and the browser tests.
Object.assign(globalThis, { stage, services, GameDataManager, pixi });
await isHeldRight();
const start = () => new Main(async (size) => unveil(await openPage(size, stage))).start();
if (import.meta.env.DEV) await (await import('./kit/openFromAddress')).openFromAddress(start);
else await start();
