/** Remembers the map on which a player is, also while he is offline. */
import { perPlayer } from '../Realm';

export const whereabouts = perPlayer('whereabouts', () => ({ map: 0 }));
