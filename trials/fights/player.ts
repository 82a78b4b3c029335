/** The player of the trials: what the story has taught his heroes by then, and the gear that shops on the way sell. */

import { beginWar, endWar } from '../../server/player/fights/wars';
import { purse } from '../../server/player/goods/goods';
import { Ledger } from '../../server/player/goods/Ledger';
import { leaderLevel } from '../../server/player/heroes/heroes';
import { loosePlayer } from '../../server/player/testing';
import type { Player } from '../../server/Realm';
import { formation, heroRecord } from '../../src/party/testing';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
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

const smith = offers.goodsOf(shopIds.smith, 0);
/** The best that the smith sells after so many steps of the main story, to whoever can pay it. */
export const bestOnSale = (steps: number): number =>
  Math.max(
    ...smith
      .filter(({ type, openControl = 0 }) => type === 'weapon' && openControl <= steps)
      .map(({ itemID }) => weaponRows[itemID]!.basiclevel),
  );

/** Grades of weapon and armour, 0 for none, and how often both have been strengthened. */
export interface Worn {
  weapon: number;
  armor: number;
  times?: number;
}
const SLOTS = ['weapon', 'armor'] as const;

function pieceOf(hero: number, type: (typeof SLOTS)[number], grade: number): number {
  const { weapons, armor } = soldiers[kindOf(hero)];
  return gearId(type === 'weapon' ? weapons[0]! : armor, grade);
}

function gearOf(hero: number, { times = 0, ...grades }: Worn): (EquipInstance | null)[] {
  const worn = SLOTS.map((type, place): EquipInstance | null => {
    if (!grades[type]) return null;
    const itemID = pieceOf(hero, type, grades[type]);
    const { params } = (type === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors)[itemID]!;
    const own = { selfID: hero * 10 + place + 1, itemID, lv: 1 + times, baseAttribute: [...params] };
    return { ...own, type, specialEffectID: 0, fixEffect: [], randomEffects: [] };
  });
  return [...worn, null, null, null, null];
}

/** The famous sword that the first seven days sell at half its price, for yuanbao that the game gives on the first evening. */
function withSword([, ...others]: (EquipInstance | null)[], hero: number): (EquipInstance | null)[] {
  return [{ ...gearOf(hero, { weapon: 1, armor: 0 })[0]!, itemID: gearIdByName('月华剑') }, ...others];
}

interface Mustered {
  level: number;
  equips: (EquipInstance | null)[];
}

function musters(mustered: (hero: number) => Mustered): void {
  const records = startHeroes.map((id) => {
    const { level, equips } = mustered(id);
    const star = STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
    return heroRecord(id, { lv: level, classID: classId(kindOf(id), star), equips });
  });
  leads(records, startFormation);
}

/** The heroes of the beginning, all in the same grade and at the leader's level: 经验果 brings them there and no further. */
export function lineUp(level: number, hasSword = false, grade = gradeAt(level)): void {
  musters((hero) => {
    const gear = gearOf(hero, { weapon: grade, armor: grade });
    return { level, equips: hasSword && hero === LEADER ? withSword(gear, hero) : gear };
  });
}

/** Each in his own, and as far as he has come. */
export const lineUpEach = (one: (hero: number) => Worn & { level: number }): void =>
  musters((hero) => {
    const { level, ...worn } = one(hero);
    return { level, equips: gearOf(hero, worn) };
  });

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

/** A player, as the server lets him grow. */
export class Learner {
  private readonly player: Player;
  private steps = 0;
  private readonly gear = new Map(startHeroes.map((hero) => [hero, { weapon: 0, armor: 0 }]));

  constructor(mode: GameMode) {
    this.player = loosePlayer(mode);
  }
  get level(): number {
    return leaderLevel(this.player);
  }
  get coins(): number {
    return purse(this.player).gold;
  }
  learn(amount: number): void {
    new Ledger(this.player).learn(LEADER, amount);
  }
  /**
   * A war that is won teaches by every strike, and once more by its victory, which pays as well. Where others fight in their
   * place, the player's heroes learn nothing.
   */
  wins(war: number, byStrikes: number, isArmyLent: boolean): void {
    const learners = isArmyLent ? [] : startHeroes;
    beginWar(this.player, war, learners);
    endWar(
      this.player,
      war,
      true,
      learners.map((actorID) => ({ actorID, addExp: byStrikes })),
    );
  }
  /** What a step of the main story brings. */
  ends([chapter, step]: Step): void {
    const name = `main${chapter}-${step}`;
    new Ledger(this.player).give(offers.tasks[name]!.reward);
    this.steps = offers.mainSteps.indexOf(name) + 1;
  }

  worn = (hero: number): Worn => this.gear.get(hero)!;
  /** Spends his coins at the smith's, about as much for each weapon and each armour; what is left over is his own hero's. */
  dresses(): void {
    const pieces = startHeroes.flatMap((hero) => SLOTS.map((type) => ({ hero, type }))).toReversed();
    for (const [index, { hero, type }] of pieces.entries()) {
      const share = this.coins / (pieces.length - index);
      const worn = this.gear.get(hero)!;
      for (let grade = bestOnSale(this.steps); grade > worn[type]; grade--) {
        const { price } = smith.find((offer) => offer.type === type && offer.itemID === pieceOf(hero, type, grade))!;
        if (price > share) continue;
        new Ledger(this.player).pay('gold', -price);
        worn[type] = grade;
      }
    }
  }
}
