/** Heroes who can't be lined up now, and why. */
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

export interface Away {
  hero: Game_Actor;
  /** One sign for his seal. */
  mark: string;
  reason: string;
}

/** Those who guard a place or train, but for whoever is offered all the same. */
export function whoIsAway(offered: readonly Game_Actor[]): Away[] {
  const trained: readonly number[] = GameDataManager.$gameTrainData?.getAllOccupiedActorId() ?? [];
  return ObjectManager.$gameParty
    .allMembers()
    .filter((hero) => !offered.includes(hero))
    .flatMap((hero) => {
      if (hero.isFarmer()) return { hero, mark: '守', reason: `${hero.name}驻守在外，撤回后才能上阵` };
      if (trained.includes(hero._actorId))
        return { hero, mark: '练', reason: `${hero.name}正在修炼，修炼结束后才能上阵` };
      return [];
    });
}
