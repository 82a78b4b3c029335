/** Training grounds: which heroes train, and since when. */
import { begunAt, putRight } from '../../clock';
import { owned, type Player } from '../../Realm';

export interface Slot {
  mapID: number;
  eventID: number;
  actorID: number;
  beginTime: number;
}

/** While training runs, `since` tells from when on, and `used` how much of that day's time had been used before. */
export const training = owned(
  'training',
  () => ({ slots: [] as Slot[], since: 0, used: 0 }),
  (own) => {
    putRight(own);
    for (const slot of own.slots) slot.beginTime = begunAt(slot.beginTime);
  },
);

export function trainees(player: Player): number[] {
  const { slots, since } = training(player);
  return since ? slots.flatMap(({ actorID }) => actorID || []) : [];
}
