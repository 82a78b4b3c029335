/** Finds heroes who have something else to do, with the place and the reason. */
import { SECOND } from '../../engine/time/units';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { clockText } from '../farms/clockText';
import { holdingName } from '../farms/farmNames';

export interface Away {
  hero: Game_Actor;
  /** One character for the hero's seal. */
  mark: string;
  place: string;
  reason: string;
}

/**
 * Tells what a hero guards. A tree in the wild is no holding: its fruit falls by itself, and the hero comes back then.
 */
function guards(hero: Game_Actor): Away {
  const farms = GameDataManager.getGameFarms();
  const farm = farms._farms.find(({ actorsIds }) => actorsIds.includes(hero._actorId));
  const place = farm ? holdingName(farm) : '野外的果树';
  const left = farm && farms.getFarmById(farm.mapId, farm.eventId)?.currentRemainTime;
  const until = left ? `还要${clockText(Math.ceil(left / SECOND))}，可去提前收取` : '等果子落下便归队';
  return { hero, mark: '守', place, reason: `${hero.name}守着${place}，${until}` };
}

/** Heroes who guard a place or train, without those whom the screen offers all the same. */
export function whoIsAway(offered: readonly Game_Actor[]): Away[] {
  const trained: readonly number[] = GameDataManager.$gameTrainData?.getAllOccupiedActorId() ?? [];
  return ObjectManager.$gameParty
    .allMembers()
    .filter((hero) => !offered.includes(hero))
    .flatMap((hero) => {
      if (hero.isFarmer()) return guards(hero);
      if (trained.includes(hero._actorId))
        return { hero, mark: '练', place: '正在修炼', reason: `${hero.name}正在修炼，修炼结束后才能上阵` };
      return [];
    });
}
