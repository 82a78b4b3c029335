/** The map on which a player stands, or stood when he left. */
import { owned } from '../Realm';

export const whereabouts = owned('whereabouts', () => ({ map: 0 }));
