/** The player of the trials: what the story has taught his heroes by then, and the gear that shops on the way sell. */

import { loot } from '../../server/player/fights/spoils';
import { enemiesIn } from '../../server/player/fights/wars';
import { Ledger } from '../../server/player/goods/Ledger';
import { leaderLevel } from '../../server/player/heroes/heroes';
import { loosePlayer } from '../../server/player/testing';
import type { Player } from '../../server/Realm';
import { formation, heroRecord } from '../../src/party/testing';
import { services } from '../../src/services';
import { LEADER } from '../../src/state/ids';
import { ObjectManager } from '../../src/state/ObjectManager';
import type { EquipInstance, FormationRecord, HeroRecord } from '../../src/state/rows';
import { offers } from '../../world/index';
import { startFormation, startHeroes } from '../../world/offers/newPlayer';
import type { GameMode } from '../../world/offers/realms';
import { gearId, gearIdByName, weapons as weaponRows } from '../../world/tables/equipment/gear';
import { shopIds } from '../../world/tables/features/shops';
import { classId, STAR_LEVEL, soldiers } from '../../world/tables/heroes/classes';
import { people } from '../../world/tables/heroes/people';
import { heroNames } from '../../world/tables/heroes/roster';

const kindOf = (hero: number) => people[heroNames[hero - 1]!]![1];
const GEAR_LEVELS = 8;
/** Of those who buy what they need. */
export const gradeAt = (level: number) => 1 + Math.floor(level / GEAR_LEVELS);

/** The best that the smith sells after so many steps of the main story, to whoever can pay it. */
export const bestOnSale = (steps: number): number =>
  Math.max(
    ...offers
      .goodsOf(shopIds.smith, 0)
      .filter(({ type, openControl = 0 }) => type === 'weapon' && openControl <= steps)
      .map(({ itemID }) => weaponRows[itemID]!.basiclevel),
  );

/** Weapon and armour. */
function gearOf(hero: number, grade: number): (EquipInstance | null)[] {
  const { weapons, armor } = soldiers[kindOf(hero)];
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

/** The famous sword that the first seven days sell at half its price, for yuanbao that the game gives on the first evening. */
function withSword([, ...others]: (EquipInstance | null)[], hero: number): (EquipInstance | null)[] {
  return [{ ...gearOf(hero, 1)[0]!, itemID: gearIdByName('月华剑') }, ...others];
}

/** The heroes of the beginning, all at the leader's level: 经验果 brings them there and no further. */
export function lineUp(level: number, hasSword = false, grade = gradeAt(level)): void {
  const star = STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
  const records = startHeroes.map((id) => {
    const gear = gearOf(id, grade);
    const equips = hasSword && id === LEADER ? withSword(gear, id) : gear;
    return heroRecord(id, { lv: level, classID: classId(kindOf(id), star), equips });
  });
  leads(records, startFormation);
}

/** These heroes are the player's, and stand in this formation. */
export function leads(records: HeroRecord[], lineup: FormationRecord): void {
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  Object.assign(formation, structuredClone(lineup));
  ObjectManager.$gameParty.setBattleMembers();
}

export type Step = readonly [chapter: number, step: number];

/** The leader, as the server lets him grow. */
export class Learner {
  private readonly player: Player;

  constructor(mode: GameMode) {
    this.player = loosePlayer(mode);
  }
  get level(): number {
    return leaderLevel(this.player);
  }
  learn(amount: number): void {
    new Ledger(this.player).learn(LEADER, amount);
  }
  /** A war that is won teaches by every strike, and once more by its victory. */
  wins(war: number, byStrikes: number): void {
    this.learn(byStrikes);
    const { enemies, level } = enemiesIn(this.player, war);
    loot(new Ledger(this.player), enemies, level, [LEADER]);
  }
  /** What a step of the main story teaches. */
  ends([chapter, step]: Step): void {
    new Ledger(this.player).give({ exp: offers.tasks[`main${chapter}-${step}`]!.reward.exp ?? [] });
  }
}
