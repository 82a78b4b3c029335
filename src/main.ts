/** Starts the game. The page comes first: whatever is drawn needs it. */
import './engine/host/page';
import './modules';
import { Main } from './app/start/Main';
import { stage } from './engine/display/stage';
import { openPage } from './engine/host/page';
import { services } from './services';
import { GameDataManager } from './state/GameDataManager';

// A phone that is held upright: the page asks to turn it, and the stage takes the shape that the window has then.
const upright = window.matchMedia('(orientation: portrait) and (max-width: 600px)');
if (upright.matches) await new Promise((turned) => upright.addEventListener('change', turned, { once: true }));

// The browser's console finds everything from here, and so do the journeys.
Object.assign(globalThis, { stage, services, GameDataManager });
await new Main((size) => openPage(size, stage)).start();
