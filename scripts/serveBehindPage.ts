/** The game server of `npm run dev`, whose page has its pictures from elsewhere. */
import { serve } from './serve';

await serve('Behind the page, the game server runs at');
