/** Starts the game server of `npm run dev`. The page and its pictures come from another server. */
import { serve } from './serve';

await serve('Behind the page, the game server runs at');
