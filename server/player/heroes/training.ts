/** The training grounds: the heroes who train, and the time that they have trained today. */
import { begunAt, correctFutureStart } from '../../clock';
import { type Player, perPlayer } from '../../Realm';

export interface Slot {
  mapID: number;
  eventID: number;
  actorID: number;
  beginTime: number;
}

/** `since` is the start of the running training, and `used` the time that was used before it on that day. */
export const training = perPlayer(
  'training',
  () => ({ slots: [] as Slot[], since: 0, used: 0 }),
  (record) => {
    correctFutureStart(record);
    for (const slot of record.slots) slot.beginTime = begunAt(slot.beginTime);
  },
);

export function trainees(player: Player): number[] {
  const { slots, since } = training(player);
  return since ? slots.flatMap(({ actorID }) => actorID || []) : [];
}
