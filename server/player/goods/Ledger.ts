/**
 * Changes what a player has, and remembers the changes of one request for its reply. An amount below 0 is taken away:
 * `item(id, -2)`, `money('gold', -price)`. The goods change at once. When the request is refused later, all changes are
 * undone. What the reply must not list goes through another ledger, which is dropped at once or read on its own.
 */
import type { ChangeRecord, RewardReply, Settlement } from '../../../src/net/routes/records';
import { LEADER } from '../../../src/state/ids';
import type { EquipInstance, HeroRecord, IdCount, RewardObject } from '../../../src/state/rows';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';
import { reportDeed } from '../deeds';
import { dress } from '../heroes/dress';
import { addHero, addHeroExperience, fromMapExperience, heroes, heroOf, leaderFirst } from '../heroes/heroes';
import { tellOfHero, tellOfPiece } from '../news';
import { type GearKind, gearRow } from '../tables';
import { newPiece } from './gear';
import {
  affection,
  type Counts,
  changeCount,
  currencyOf,
  fragments,
  itemCount,
  items,
  moneyItems,
  purse,
  souls,
} from './goods';

/** Highest grade of the gear that a new hero brings. */
const PLAIN = 2;

const NAMES = { gold: '铜钱', food: '粮草', yuanbao: '元宝' };
type Currency = keyof typeof NAMES;

const listCounts = (counts: Counts): IdCount[] =>
  Object.entries(counts).map(([id, count]) => ({ id: Number(id), count }));
const itemised = (counts: Counts) => listCounts(counts).map(({ id, count }) => ({ itemID: id, count }));

/** Origin of a reward. The client shows it in its lists and sends it to analytics. */
export interface Occasion {
  id?: string;
  mapid?: number;
  eventname?: string;
}

export class Ledger {
  readonly moneyChange = { gold: 0, food: 0, yuanbao: 0 };
  readonly items: Counts = {};
  readonly souls: Counts = {};
  /** Shards that were used up to call a hero. */
  readonly spentSouls: Counts = {};
  readonly pieces: EquipInstance[] = [];
  /** Pieces that were made of fragments. */
  readonly composed: EquipInstance[] = [];
  readonly fragments: { itemtype: GearKind; itemid: number; count: number }[] = [];
  readonly spentFragments: { itemtype: GearKind; itemid: number; count: number }[] = [];
  readonly milks: { a: number; b: number; delta: number }[] = [];
  readonly experience: Counts = {};
  readonly joined: HeroRecord[] = [];
  readonly wonByFavour: HeroRecord[] = [];
  readonly summoned: HeroRecord[] = [];
  private readonly changed = new Set<number>();

  constructor(readonly player: Player) {}

  /** Gives or takes money. What is taken counts as spent. */
  money(currency: Currency, amount: number): void {
    const change = this.moveMoney(currency, amount);
    if (currency === 'yuanbao' && change < 0) purse(this.player).yuanbaojifen -= change;
    if (currency !== 'gold' && change < 0)
      reportDeed(this.player, currency === 'food' ? 'spendFood' : 'spend', -change);
  }

  /** Moves money between players, as on a stall: it doesn't count as spent. Amounts are cut to whole numbers. */
  moveMoney(currency: Currency, amount: number): number {
    const change = Math.trunc(amount);
    const ownPurse = purse(this.player);
    const remaining = ownPurse[currency] + change;
    if (remaining < 0) refuse(`${NAMES[currency]}不足，还差${-remaining}`);
    ownPurse[currency] = remaining;
    this.moneyChange[currency] += change;
    return change;
  }

  item(id: number, amount: number): void {
    const change = Math.trunc(amount);
    const currency = currencyOf(id);
    if (currency) return this.money(currency, change);
    const row = this.player.realm.tables.$dataItems[id] ?? refuse('没有这件道具');
    const remaining = changeCount(items(this.player), id, change);
    if (remaining < 0) refuse(`${row.name}不足，还差${-remaining}${row.source ? `，可得自${row.source}` : ''}`);
    changeCount(this.items, id, change);
  }

  /** Gives shards of a hero. When there are enough, the hero joins. */
  soul(hero: number, amount: number): void {
    const change = Math.trunc(amount);
    const { realm } = this.player;
    const row = realm.tables.$dataActors[hero] ?? refuse('没有这位武将');
    const ownSouls = souls(this.player);
    const count = changeCount(ownSouls, hero, change);
    if (count < 0) refuse(`${row.name}的将魂不足，还差${-count}`);
    changeCount(this.souls, hero, change);
    if (heroes(this.player)[hero] || change <= 0 || count < row.piece) return;
    changeCount(ownSouls, hero, -row.piece);
    changeCount(this.spentSouls, hero, row.piece);
    this.summoned.push(this.recruit(hero));
  }

  piece(kind: GearKind, id: number, count = 1): void {
    for (let number = 0; number < count; number++) this.pieces.push(newPiece(this.player, kind, id));
    if (count > 0) tellOfPiece(this.player, kind, id);
  }

  /** Gives fragments. When there are enough, they become a piece. */
  fragment(kind: GearKind, id: number, count: number): void {
    const held = fragments(this.player)[kind];
    const { piece } = gearRow(this.player.realm, kind, id) ?? refuse('没有这件装备');
    const listed = this.fragments.find(({ itemtype, itemid }) => itemtype === kind && itemid === id);
    if (listed) listed.count += count;
    else this.fragments.push({ itemtype: kind, itemid: id, count });
    if (!piece) return;
    for (let remaining = changeCount(held, id, count); remaining >= piece; remaining = changeCount(held, id, -piece)) {
      this.spentFragments.push({ itemtype: kind, itemid: id, count: piece });
      this.composed.push(newPiece(this.player, kind, id));
    }
  }

  /** Changes what one hero feels for another. A hero who likes the leader enough joins. */
  favour(hero: number, toward: number, delta: number): void {
    const felt = affection(this.player);
    const name = `${hero}_${toward}`;
    felt[name] = (felt[name] ?? 0) + delta;
    this.milks.push({ a: hero, b: toward, delta });
    const row = this.player.realm.tables.$dataActors[hero] ?? refuse('没有这位武将');
    if (toward !== LEADER || heroes(this.player)[hero] || felt[name] < row.piece) return;
    felt[name] -= row.piece;
    this.wonByFavour.push(this.recruit(hero));
  }

  /** Gives experience, and returns how much of it the hero could use. */
  learn(hero: number, amount: number): number {
    const gained = addHeroExperience(this.player, heroOf(this.player, hero), amount);
    changeCount(this.experience, hero, gained);
    this.changed.add(hero);
    return gained;
  }

  /** Gives experience in the measure of the maps, which stories and soldiers there use. */
  learnOnMaps(hero: number, amount: number): number {
    return this.learn(hero, fromMapExperience(this.player, heroOf(this.player, hero), amount));
  }

  private recruit(id: number): HeroRecord {
    tellOfHero(this.player, id);
    const hero = addHero(this.player, id);
    dress(this.player, hero, PLAIN);
    return hero;
  }

  /** Gives a hero. When the player has him already, he gets shards instead. */
  hero(id: number): void {
    if (!heroes(this.player)[id]) this.joined.push(this.recruit(id));
    else this.soul(id, this.player.realm.tables.$dataActors[id]!.piece);
  }

  /** Gives everything in a reward, `times` times. */
  give(reward: RewardObject, times = 1): this {
    if (reward.addyuanbao) this.money('yuanbao', reward.addyuanbao * times);
    const [coins, provisions] = [reward.addGold || reward.gold, reward.addFood || reward.food];
    if (coins) this.money('gold', coins * times);
    if (provisions) this.money('food', provisions * times);
    for (const { id, count } of reward.weapons ?? []) this.piece('weapon', id, count * times);
    for (const { id, count } of reward.armors ?? []) this.piece('armor', id, count * times);
    for (const { id, count } of reward.weaponpiece ?? []) this.fragment('weapon', id, count * times);
    for (const { id, count } of reward.armorpiece ?? []) this.fragment('armor', id, count * times);
    for (const { id, itemID, count } of reward.items ?? []) this.item((id ?? itemID)!, count * times);
    for (const { itemID, count } of reward.addItems ?? []) this.item(itemID, count * times);
    for (const { id, count } of reward.souls ?? []) this.soul(id, count * times);
    for (const { a, b, delta } of reward.milks ?? []) this.favour(a, b, delta * times);
    for (const { id, count } of (reward.exp ?? []).toSorted((a, b) => leaderFirst(a.id, b.id)))
      if (heroes(this.player)[id]) this.learnOnMaps(id, count * times);
    return this;
  }

  /** Adds a hero to those who are sent to the client as changed. */
  touch(hero: number): void {
    this.changed.add(hero);
  }

  get changedHeroes(): HeroRecord[] {
    return [...this.changed].map((id) => heroOf(this.player, id));
  }

  /** New totals of the currencies that have changed. */
  get moneyTotals(): { gold?: number; food?: number; yuanbao?: number } {
    const ownPurse = purse(this.player);
    const changed = (Object.keys(this.moneyChange) as Currency[]).filter((name) => this.moneyChange[name]);
    return Object.fromEntries(changed.map((name) => [name, ownPurse[name]]));
  }

  /** New totals of the items that have changed. */
  get itemTotals(): { itemID: number; count: number }[] {
    const ownItems = items(this.player);
    return Object.keys(this.items).map((id) => ({ itemID: Number(id), count: ownItems[Number(id)] ?? 0 }));
  }

  /**
   * New totals of items and money; each currency has the number of an item. `moneyTotals` can't tell the client that a
   * purse is empty now, but this can.
   */
  get allTotals(): { itemID: number; count: number }[] {
    const money = moneyItems.filter((id) => this.moneyChange[currencyOf(id)!]);
    return [...money.map((itemID) => ({ itemID, count: itemCount(this.player, itemID) })), ...this.itemTotals];
  }

  /** All changes as a reward, which the client books and shows. */
  reward({ id = 'reward', mapid, eventname }: Occasion = {}): RewardReply {
    const gained = [...this.pieces, ...this.composed];
    const counted = (kind: GearKind) => {
      const counts: Counts = {};
      for (const { type, itemID } of gained) if (type === kind) changeCount(counts, itemID, 1);
      return listCounts(counts);
    };
    const partsOf = (kind: GearKind) =>
      this.fragments.flatMap(({ itemtype, itemid, count }) => (itemtype === kind ? [{ id: itemid, count }] : []));
    const taskInfo: ChangeRecord = {
      id,
      ...(mapid !== undefined && { mapid }),
      ...(eventname !== undefined && { eventname }),
      gold: this.moneyChange.gold,
      food: this.moneyChange.food,
      ...(this.moneyChange.yuanbao > 0 && { addyuanbao: this.moneyChange.yuanbao }),
      items: listCounts(this.items),
      weapons: counted('weapon'),
      armors: counted('armor'),
      weaponpiece: partsOf('weapon'),
      armorpiece: partsOf('armor'),
      souls: listCounts(this.souls),
      milks: this.milks,
      exp: listCounts(this.experience).filter(({ count }) => count > 0),
    };
    return {
      ...this.moneyTotals,
      taskInfo,
      addActors: this.joined,
      milkActors: this.wonByFavour,
      composeActors: this.summoned,
      // Some screens read one name, and some the other.
      reduceSoulItems: listCounts(this.spentSouls).map(({ id, count }) => ({ actorID: id, id, count })),
      changeActors: this.changedHeroes,
      addEquips: gained,
      addEquipPiece: this.fragments,
      reduceEquipFragmentItems: this.spentFragments,
    };
  }

  /** All changes as the end of a battle or a sweep, without money, food and the heroes' new states. */
  spoils(): Pick<
    Settlement,
    | 'actorAddExpData'
    | 'addItems'
    | 'addSoulItems'
    | 'addEquipSuitItems'
    | 'addEquipFragmentItems'
    | 'composeActors'
    | 'composeEquips'
    | 'reduceSoulItems'
    | 'reduceEquipFragmentItems'
  > {
    return {
      actorAddExpData: listCounts(this.experience).map(({ id, count }) => ({ actorID: id, addExp: count })),
      addItems: itemised(this.items),
      addSoulItems: itemised(this.souls),
      addEquipSuitItems: this.pieces,
      addEquipFragmentItems: this.fragments.flatMap(({ itemtype, itemid, count }) =>
        Array.from({ length: count }, () => ({ type: itemtype, itemID: itemid })),
      ),
      composeActors: this.summoned,
      composeEquips: this.composed,
      reduceSoulItems: itemised(this.spentSouls),
      reduceEquipFragmentItems: this.spentFragments,
    };
  }
}
