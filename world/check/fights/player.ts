/** The player of the trials: what the story has taught his heroes by then, and the gear that shops on the way sell. */

import { Ledger } from '../../../server/player/goods/Ledger';
import { leaderLevel } from '../../../server/player/heroes/heroes';
import { loosePlayer } from '../../../server/player/testing';
import type { Player } from '../../../server/Realm';
import { formation, heroRecord } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { LEADER } from '../../../src/state/ids';
import { ObjectManager } from '../../../src/state/ObjectManager';
import type { EquipInstance, FormationRecord, HeroRecord } from '../../../src/state/rows';
import { offers } from '../../index';
import { startFormation, startHeroes } from '../../offers/newPlayer';
import type { GameMode } from '../../offers/realms';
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
  /** What a step of the main story teaches. */
  ends([chapter, step]: Step): void {
    new Ledger(this.player).give({ exp: offers.tasks[`main${chapter}-${step}`]!.reward.exp ?? [] });
  }
}
