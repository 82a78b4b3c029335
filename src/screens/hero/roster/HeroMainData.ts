/** Chooses the heroes that the roster lists. */
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';

const heroById = (id: number) => ObjectManager.$gameActors.actor(id);
export type Hero = ReturnType<typeof heroById>;

/** Tells whether a hero passes both filters. Their values count from 1. A 0, and quality 1, let all heroes through. */
const isShown = (hero: Hero, quality: number, camp: number): boolean =>
  (quality < 2 || hero.getQuality() === quality - 1) &&
  (!camp || GameDataManager.getActorsData(hero._actorId)?.camp === camp - 1);

export class HeroMainData {
  _heroData: Hero[];

  constructor(_controller?: unknown) {
    this._heroData = this.sorHeroData(1, 0);
  }

  getHeroData(): Hero[] {
    return ObjectManager.$gameParty.spareMembers();
  }
  getPartyData(): Hero[] {
    return ObjectManager.$gameParty.battleMembers();
  }
  getTroopData() {
    return ObjectManager.$gameTroop.members();
  }
  getHeroById(id: number): Hero {
    return heroById(id);
  }

  sorHeroData(quality: number, camp: number): Hero[] {
    this._heroData = this.getHeroData()
      .filter((hero) => isShown(hero, quality, camp))
      .map((hero) => heroById(hero._actorId));
    return this._heroData;
  }

  getMilk(actorId: number): number {
    return GameDataManager.$gameDicMilk.getMilk(actorId, LEADER);
  }
  getStarNumber(classId: number): number {
    return Number(GameDataManager.getClassesData(classId)?.classlevel ?? 0);
  }
}
