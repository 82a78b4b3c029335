/**
 * The player in the trials. He grows by the server's own rules: the story gives experience, and the smith sells him
 * gear.
 */
import { enemiesOf, loot, settle } from '../../server/player/fights/spoils';
import { beginWar, endWar } from '../../server/player/fights/wars';
import { gear } from '../../server/player/goods/gear';
import { purse } from '../../server/player/goods/goods';
import { Ledger } from '../../server/player/goods/Ledger';
import { dress } from '../../server/player/heroes/dress';
import { heroOf, leaderLevel } from '../../server/player/heroes/heroes';
import { chooseSkill } from '../../server/player/heroes/skills';
import { profile } from '../../server/player/profile';
import { complete, storyProgress } from '../../server/player/tasks';
import { loosePlayer } from '../../server/player/testing';
import type { Player } from '../../server/Realm';
import { wear } from '../../server/routes/goods/gear';
import { answers } from '../../server/routes/goods/outfit';
import { setRandom } from '../../src/engine/base/random';
import type { BodyOf } from '../../src/net/routes/index';
import { formation, heroRecord } from '../../src/party/testing';
import { lineup } from '../../src/screens/bag/queries/BagEquipment';
import { chooseOutfit, totalPrice } from '../../src/screens/shops/outfit/chooseOutfit';
import { candidatesOf, ordersOf } from '../../src/screens/shops/outfit/Outfitter';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { LEADER } from '../../src/state/ids';
import { ObjectManager } from '../../src/state/ObjectManager';
import { HALF_PRICE } from '../../src/state/rewardStates';
import type { EquipInstance, FormationRecord, HeroRecord } from '../../src/state/rows';
import { offers } from '../../world/index';
import { PURSE_SHARE } from '../../world/maps/events/apprentice';
import { variables } from '../../world/maps/events/variables';
import { startFormation, startHeroes } from '../../world/offers/newPlayer';
import type { GameMode } from '../../world/offers/realms';
import { shopIds } from '../../world/tables/features/shops';
import { classId, STAR_LEVEL } from '../../world/tables/heroes/classes';
import { people } from '../../world/tables/heroes/people';
import { heroNames } from '../../world/tables/heroes/roster';
import { type Fight, levelIn, mapStory, troopIn } from './mapStory';

/** Gear of a hero, slot by slot. */
export type Worn = HeroRecord['equips'];

/** The same pieces with so many more levels of strengthening. */
export const strengthened = (worn: Worn, times: number): Worn =>
  worn.map((piece): EquipInstance | null => piece && { ...piece, lv: piece.lv + times });

const kindOf = (hero: number) => people[heroNames[hero - 1]!]![1];

/** Makes the first heroes the party, with the given level and gear for each. */
export function lineUpEach(stateOf: (hero: number) => { level: number; worn: Worn }): void {
  const records = startHeroes.map((id) => {
    const { level, worn } = stateOf(id);
    const star = STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
    const { quality } = GameDataManager.getActorsData(id)!;
    const record = heroRecord(id, {
      lv: level,
      classID: classId(kindOf(id), star),
      qualityLV: quality,
      equips: structuredClone(worn),
    });
    chooseSkill({ tables: GameDataManager }, record);
    return record;
  });
  makeParty(records, startFormation);
}

/** Makes these heroes the party, in this formation. */
export function makeParty(records: HeroRecord[], lineup: FormationRecord): void {
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  Object.assign(formation, structuredClone(lineup));
  ObjectManager.$gameParty.setBattleMembers();
}

export type StoryStep = readonly [chapter: number, step: number];

/** Age of the player's account, so that no step of the story makes him wait for the next day. */
const HERE_SINCE = 100 * 24 * 60 * 60 * 1000;
/** The first pack at half its price, which contains a famous sword. The gifts of the first evening pay for it. */
const firstPack = offers.openingDays.find(({ type }) => type === HALF_PRICE)!;
const FIRST_CHAPTER = 4;

export class TrialPlayer {
  private readonly player: Player;

  constructor(private readonly mode: GameMode) {
    this.player = loosePlayer(mode);
    profile(this.player).created -= HERE_SINCE;
    if (!offers.modes[mode].friendsAreArmed) return;
    for (const hero of startHeroes) if (hero !== LEADER) dress(this.player, heroOf(this.player, hero));
  }
  /** Level of all heroes. They share one, because 经验果 raises the others up to the leader's. */
  get level(): number {
    return leaderLevel(this.player);
  }
  get coins(): number {
    return purse(this.player).gold;
  }
  worn = (hero: number): Worn => heroOf(this.player, hero).equips;

  /** Gives the reward of a fight on the maps. */
  winFight(troop: number, level: number): void {
    const ledger = new Ledger(this.player);
    const haul = loot(ledger, enemiesOf(this.player, troop), level, startHeroes);
    settle(ledger, haul, 0, startHeroes);
  }
  /**
   * Gives the reward of a war: experience for every strike, and once more for the victory, with coins. If the war lends
   * an army, the player's own heroes learn nothing.
   */
  winWar(war: number, byStrikes: number, isArmyLent: boolean): void {
    const learners = isArmyLent ? [] : startHeroes;
    beginWar(this.player, war, learners);
    endWar(
      this.player,
      war,
      true,
      learners.map((actorID) => ({ actorID, addExp: byStrikes })),
    );
  }
  /** Gives the reward of a step of the main story. */
  endStep([chapter, step]: StoryStep): void {
    const name = `main${chapter}-${step}`;
    complete(this.player, name, offers.tasks[name]!.map ?? 0);
    if (storyProgress(this.player) === FIRST_CHAPTER && offers.modes[this.mode].hasDailyTasks) this.openPack();
  }
  /** Takes the first pack, and gives the sword to the leader. The smith would give it to whoever has the worst one. */
  private openPack(): void {
    const ledger = new Ledger(this.player);
    ledger.give(firstPack);
    for (const { selfID } of ledger.pieces) wear(this.player, { actorID: LEADER, changeIndex: 0, wearEquipID: selfID });
  }

  /** Makes the heroes the party, as they are before the next fight. */
  lineUp(): void {
    lineUpEach((hero) => ({ level: this.level, worn: this.worn(hero) }));
  }
  /** Lets the smith's apprentice equip the heroes with better pieces, for the part of the purse that he asks for. */
  buyGear(): void {
    this.lineUp();
    const { $gameParty } = ObjectManager;
    $gameParty.addEquipsFromServer(structuredClone(Object.values(gear(this.player).bag)));
    GameDataManager.gameVariables.setValue(variables.progress, storyProgress(this.player));
    const wares = [0, 1].flatMap((label) =>
      offers.goodsOf(shopIds.smith, label).flatMap((goods) => candidatesOf(goods, label)),
    );
    const chosen = chooseOutfit(lineup(), $gameParty.equipItems(), wares, this.coins * PURSE_SHARE);
    if (!chosen.length) return;
    const order = { shopID: shopIds.smith, price: totalPrice(chosen), fittings: ordersOf(chosen) };
    answers['shop/outfit']!(this.player, order as BodyOf<'shop/outfit'>);
  }
}

/** Yields each part of the maps' story with a player who has fought each earlier fight once. */
export function* throughMapStory(): Generator<[Fight, TrialPlayer]> {
  const player = new TrialPlayer('map');
  for (const [index, fight] of mapStory.entries()) {
    const [troop, level] = [troopIn(fight), levelIn(fight, player.level)];
    player.buyGear();
    yield [fight, player];
    setRandom(index + 1);
    if (troop) for (let time = 0; time < (fight.times ?? 1); time++) player.winFight(troop, level);
    if (fight.ends) player.endStep(fight.ends);
  }
}
