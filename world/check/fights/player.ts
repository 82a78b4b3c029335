/** The player of the trials: what the story has taught his heroes by then, and the gear that shops on the way sell. */
import { formation, heroRecord } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import type { EquipInstance } from '../../../src/state/rows';
import { missions } from '../../offers/missions';
import { startFormation, startHeroes } from '../../offers/newPlayer';
import { gearId } from '../../tables/equipment/gear';
import { classId, STAR_LEVEL, soldiers } from '../../tables/heroes/classes';
import { people } from '../../tables/heroes/people';
import { heroNames } from '../../tables/heroes/roster';

const kindOf = (hero: number) => people[heroNames[hero - 1]!]![1];
const GEAR_LEVELS = 8;

/** Weapon and armour of the grade that the shops on the way sell. */
function gearOf(hero: number, level: number): (EquipInstance | null)[] {
  const { weapons, armor } = soldiers[kindOf(hero)];
  const grade = 1 + Math.floor(level / GEAR_LEVELS);
  const piece = (type: 'weapon' | 'armor', itemID: number): EquipInstance => ({
    selfID: hero * 10 + (type === 'weapon' ? 1 : 2),
    itemID,
    type,
    lv: 1,
    baseAttribute: [],
    specialEffectID: 0,
    fixEffect: [],
    randomEffects: [],
  });
  return [piece('weapon', gearId(weapons[0]!, grade)), piece('armor', gearId(armor, grade)), null, null, null, null];
}

/** The heroes of the beginning, at this level. */
export function lineUp(level: number): void {
  const star = STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
  const records = startHeroes.map((id) =>
    heroRecord(id, { lv: level, classID: classId(kindOf(id), star), equips: gearOf(id, level) }),
  );
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  Object.assign(formation, structuredClone(startFormation));
  ObjectManager.$gameParty.setBattleMembers();
}

const experienceFor = (level: number) => {
  const [basis, extra, a, b] = GameDataManager.$dataClasses[1]!.expParams as [number, number, number, number];
  return Math.floor(
    (basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1)) / (6 + level ** 2 / 50 / b) +
      (level - 1) * extra +
      0.5,
  );
};

export type Step = readonly [chapter: number, step: number];

/** What a step of the main story teaches the leader. */
function lesson([chapter, step]: Step): number {
  const stage = missions.find(({ type, data }) => type === 1 && data.missionid === chapter)!.data.stage[step - 1]!;
  return stage.taskInfo.exp?.find(({ id }) => id === startHeroes[0])?.count ?? 0;
}

export class Learner {
  private experience = 0;
  level = 1;

  learn(amount: number): void {
    this.experience += amount;
    while (this.experience >= experienceFor(this.level + 1)) this.level += 1;
  }
  ends(step: Step): void {
    this.learn(lesson(step));
  }
}
