/** Remembers the map on which a player is, also while he is offline. */
import { owned } from '../Realm';

export const whereabouts = owned('whereabouts', () => ({ map: 0 }));
