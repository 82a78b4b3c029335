/** Starts the game. The page comes first: whatever is drawn needs it. */
import './engine/host/page';
import './modules';
import { Main } from './app/start/Main';
import { stage } from './engine/display/stage';
import { openPage } from './engine/host/page';
import { services } from './services';
import { GameDataManager } from './state/GameDataManager';

// The browser's console finds everything from here, and so do the journeys.
Object.assign(globalThis, { stage, services, GameDataManager });
await new Main((size) => openPage(size, stage)).start();
