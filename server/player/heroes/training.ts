/** Training grounds: which heroes train, and since when. */
import { owned, type Player } from '../../Realm';
import { midnight } from '../days';

export interface Slot {
  mapID: number;
  eventID: number;
  actorID: number;
  beginTime: number;
}

/** While training runs, `since` tells from when on; the time of each day is limited. */
export const training = owned('training', () => ({
  slots: [] as Slot[],
  since: 0,
  day: midnight(),
  used: 0,
}));

export function trainees(player: Player): number[] {
  const { slots, since } = training(player);
  return since ? slots.flatMap(({ actorID }) => actorID || []) : [];
}
