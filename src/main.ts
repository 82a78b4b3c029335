/** Starts the game. The page comes first: everything that is drawn needs it. */
import './engine/host/page';
import './modules';
import { Main } from './app/start/Main';
import { stage } from './engine/display/stage';
import { openPage } from './engine/host/page';
import { pixi } from './engine/render/pixi';
import { services } from './services';
import { GameDataManager } from './state/GameDataManager';

/** The page asks to turn a phone that is held upright, and begins anew in the shape that the window has then. */
async function isHeldRight(): Promise<void> {
  const upright = window.matchMedia('(orientation: portrait) and (max-width: 600px)');
  if (!upright.matches) return;
  upright.addEventListener('change', () => window.location.reload());
  await new Promise(() => {});
}

/** The page's seal shows until there is something on the stage. */
function unveil(canvas: HTMLCanvasElement): void {
  const isEmpty = !stage.children.some(({ numChildren }) => numChildren);
  canvas.style.visibility = isEmpty ? 'hidden' : '';
  if (isEmpty) requestAnimationFrame(() => unveil(canvas));
}

// The browser's console and the journeys find everything from here.
Object.assign(globalThis, { stage, services, GameDataManager, pixi });
await isHeldRight();
const start = () => new Main(async (size) => unveil(await openPage(size, stage))).start();
if (import.meta.env.DEV) await (await import('./kit/openFromAddress')).openFromAddress(start);
else await start();
