/**
 * Collects what one request gives to a player and takes away, and writes it down as the client wants to read it. The
 * changes are made at once; a refusal later in the same request takes all of them back.
 */
import type { ChangeRecord, RewardReply, Settlement } from '../../../src/net/routes/records';
import { LEADER } from '../../../src/state/ids';
import type { EquipInstance, HeroRecord, IdCount, RewardObject } from '../../../src/state/rows';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';
import { did } from '../deeds';
import { dress } from '../heroes/dress';
import { grow, heroes, heroOf, join, lesson } from '../heroes/heroes';
import { tellOfHero, tellOfPiece } from '../news';
import { type GearKind, gearRow } from '../tables';
import { newPiece } from './gear';
import {
  add,
  affection,
  type Counts,
  currencyOf,
  fragments,
  itemCount,
  items,
  moneyItems,
  purse,
  souls,
} from './goods';

/** Up to this grade gear is worth little: whoever joins brings some of his own, so that nobody stands there bare. */
const PLAIN = 2;

const NAMES = { gold: '铜钱', food: '粮草', yuanbao: '元宝' };
type Currency = keyof typeof NAMES;

const listed = (counts: Counts): IdCount[] => Object.entries(counts).map(([id, count]) => ({ id: Number(id), count }));
const itemised = (counts: Counts) => listed(counts).map(({ id, count }) => ({ itemID: id, count }));

/** Where a task of the map was done; analytics and the lists of changes name it. */
export interface Occasion {
  id?: string;
  mapid?: number;
  eventname?: string;
}

export class Ledger {
  readonly money = { gold: 0, food: 0, yuanbao: 0 };
  readonly items: Counts = {};
  readonly souls: Counts = {};
  /** Shards that became heroes. */
  readonly spentSouls: Counts = {};
  readonly pieces: EquipInstance[] = [];
  /** Pieces put together from fragments. */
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

  /** Gives money or, below 0, takes it: then it counts as spent. */
  pay(currency: Currency, amount: number): void {
    const change = this.hand(currency, amount);
    if (currency === 'yuanbao' && change < 0) purse(this.player).yuanbaojifen -= change;
    if (currency !== 'gold' && change < 0) did(this.player, currency === 'food' ? 'spendFood' : 'spend', -change);
  }

  /** The same for money that only changes hands, as on a stall: nobody has spent it. Purses hold whole numbers. */
  hand(currency: Currency, amount: number): number {
    const change = Math.trunc(amount);
    const held = purse(this.player);
    const left = held[currency] + change;
    if (left < 0) refuse(`${NAMES[currency]}不足`);
    held[currency] = left;
    this.money[currency] += change;
    return change;
  }

  item(id: number, amount: number): void {
    const change = Math.trunc(amount);
    const currency = currencyOf(id);
    if (currency) return this.pay(currency, change);
    const row = this.player.realm.tables.$dataItems[id] ?? refuse('没有这件道具');
    if (add(items(this.player), id, change) < 0) refuse(`${row.name}不足${row.source ? `，可得自${row.source}` : ''}`);
    add(this.items, id, change);
  }

  /** Enough shards of a hero who is not there yet bring the hero. */
  soul(hero: number, amount: number): void {
    const change = Math.trunc(amount);
    const { realm } = this.player;
    const row = realm.tables.$dataActors[hero] ?? refuse('没有这位武将');
    const held = souls(this.player);
    const count = add(held, hero, change);
    if (count < 0) refuse(`${row.name}的将魂不足`);
    add(this.souls, hero, change);
    if (heroes(this.player)[hero] || change <= 0 || count < row.piece) return;
    add(held, hero, -row.piece);
    add(this.spentSouls, hero, row.piece);
    this.summoned.push(this.recruit(hero));
  }

  piece(kind: GearKind, id: number, count = 1): void {
    for (let made = 0; made < count; made++) this.pieces.push(newPiece(this.player, kind, id));
    if (count > 0) tellOfPiece(this.player, kind, id);
  }

  /** Enough fragments become pieces by themselves. */
  fragment(kind: GearKind, id: number, count: number): void {
    const held = fragments(this.player)[kind];
    const { piece } = gearRow(this.player.realm, kind, id) ?? refuse('没有这件装备');
    const listed = this.fragments.find(({ itemtype, itemid }) => itemtype === kind && itemid === id);
    if (listed) listed.count += count;
    else this.fragments.push({ itemtype: kind, itemid: id, count });
    if (!piece) return;
    for (let left = add(held, id, count); left >= piece; left = add(held, id, -piece)) {
      this.spentFragments.push({ itemtype: kind, itemid: id, count: piece });
      this.composed.push(newPiece(this.player, kind, id));
    }
  }

  /** A hero who likes the leader well enough joins. */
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

  /** Gives experience and tells how much the hero could take. */
  learn(hero: number, amount: number): number {
    const gained = grow(this.player, heroOf(this.player, hero), amount);
    add(this.experience, hero, gained);
    this.changed.add(hero);
    return gained;
  }

  /** The same for what is counted as on the maps: by the story, and by soldiers beaten on the way. */
  teach(hero: number, amount: number): number {
    return this.learn(hero, lesson(this.player, heroOf(this.player, hero), amount));
  }

  private recruit(id: number): HeroRecord {
    tellOfHero(this.player, id);
    const hero = join(this.player, id);
    dress(this.player, hero, PLAIN);
    return hero;
  }

  /** A whole hero; one who is there already brings shards. */
  hero(id: number): void {
    if (!heroes(this.player)[id]) this.joined.push(this.recruit(id));
    else this.soul(id, this.player.realm.tables.$dataActors[id]!.piece);
  }

  /** Gives all that a reward names, so many times. */
  give(reward: RewardObject, times = 1): this {
    if (reward.addyuanbao) this.pay('yuanbao', reward.addyuanbao * times);
    const [coins, provisions] = [reward.addGold || reward.gold, reward.addFood || reward.food];
    if (coins) this.pay('gold', coins * times);
    if (provisions) this.pay('food', provisions * times);
    for (const { id, count } of reward.weapons ?? []) this.piece('weapon', id, count * times);
    for (const { id, count } of reward.armors ?? []) this.piece('armor', id, count * times);
    for (const { id, count } of reward.weaponpiece ?? []) this.fragment('weapon', id, count * times);
    for (const { id, count } of reward.armorpiece ?? []) this.fragment('armor', id, count * times);
    for (const { id, itemID, count } of reward.items ?? []) this.item((id ?? itemID)!, count * times);
    for (const { itemID, count } of reward.addItems ?? []) this.item(itemID, count * times);
    for (const { id, count } of reward.souls ?? []) this.soul(id, count * times);
    for (const { a, b, delta } of reward.milks ?? []) this.favour(a, b, delta * times);
    for (const { id, count } of reward.exp ?? []) if (heroes(this.player)[id]) this.teach(id, count * times);
    return this;
  }

  /** Marks a hero as changed, so that the client hears of it. */
  touch(hero: number): void {
    this.changed.add(hero);
  }

  get changedHeroes(): HeroRecord[] {
    return [...this.changed].map((id) => heroOf(this.player, id));
  }

  /** New totals of the money that has changed. */
  get totals(): { gold?: number; food?: number; yuanbao?: number } {
    const held = purse(this.player);
    const changed = (Object.keys(this.money) as Currency[]).filter((name) => this.money[name]);
    return Object.fromEntries(changed.map((name) => [name, held[name]]));
  }

  /** How many there are now of each item that has changed. */
  get itemTotals(): { itemID: number; count: number }[] {
    const held = items(this.player);
    return Object.keys(this.items).map((id) => ({ itemID: Number(id), count: held[Number(id)] ?? 0 }));
  }

  /**
   * The same with the money, which goes by the numbers that it has as an item. Unlike `totals` it also tells the client of a
   * purse that is empty now.
   */
  get allTotals(): { itemID: number; count: number }[] {
    const money = moneyItems.filter((id) => this.money[currencyOf(id)!]);
    return [...money.map((itemID) => ({ itemID, count: itemCount(this.player, itemID) })), ...this.itemTotals];
  }

  /** As a reward that the client applies, lists and celebrates. */
  reward({ id = 'reward', mapid, eventname }: Occasion = {}): RewardReply {
    const gained = [...this.pieces, ...this.composed];
    const counted = (kind: GearKind) => {
      const counts: Counts = {};
      for (const { type, itemID } of gained) if (type === kind) add(counts, itemID, 1);
      return listed(counts);
    };
    const partsOf = (kind: GearKind) =>
      this.fragments.flatMap(({ itemtype, itemid, count }) => (itemtype === kind ? [{ id: itemid, count }] : []));
    const taskInfo: ChangeRecord = {
      id,
      ...(mapid !== undefined && { mapid }),
      ...(eventname !== undefined && { eventname }),
      gold: this.money.gold,
      food: this.money.food,
      ...(this.money.yuanbao > 0 && { addyuanbao: this.money.yuanbao }),
      items: listed(this.items),
      weapons: counted('weapon'),
      armors: counted('armor'),
      weaponpiece: partsOf('weapon'),
      armorpiece: partsOf('armor'),
      souls: listed(this.souls),
      milks: this.milks,
      exp: listed(this.experience).filter(({ count }) => count > 0),
    };
    return {
      ...this.totals,
      taskInfo,
      addActors: this.joined,
      milkActors: this.wonByFavour,
      composeActors: this.summoned,
      // Some screens look for the hero under one name, some under the other.
      reduceSoulItems: listed(this.spentSouls).map(({ id, count }) => ({ actorID: id, id, count })),
      changeActors: this.changedHeroes,
      addEquips: gained,
      addEquipPiece: this.fragments,
      reduceEquipFragmentItems: this.spentFragments,
    };
  }

  /** As the end of a battle or a sweep: everything beside money, food and the heroes' new states. */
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
      actorAddExpData: listed(this.experience).map(({ id, count }) => ({ actorID: id, addExp: count })),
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
