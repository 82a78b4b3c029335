/** Growth of the line-up's five heroes: gear, stars, fruit, grades, posts. */
import { gear } from '../../../server/player/goods/gear';
import { items, souls } from '../../../server/player/goods/goods';
import { heroes } from '../../../server/player/heroes/heroes';
import { formations } from '../../../server/player/heroes/lineup';
import { profile } from '../../../server/player/profile';
import { gearRow } from '../../../server/player/tables';
import { LEADER } from '../../../src/state/ids';
import type { Goods } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { HALF_PRICE } from '../../../world/offers/festivals/openingDays';
import { GRADES, gearId } from '../../../world/tables/equipment/gear';
import { shopIds } from '../../../world/tables/features/shops';
import { soldiers } from '../../../world/tables/heroes/classes';
import { people } from '../../../world/tables/heroes/people';
import { heroNames } from '../../../world/tables/heroes/roster';
import { itemIds } from '../../../world/tables/items/ids';
import { type ArmorType, slotOf, type WeaponType, weaponTypes } from '../../../world/tables/kinds';
import type { Visitor } from '../Visitor';
import { missing, savedFor } from './wishes';

const GEAR_LEVELS = 8;
const ENOUGH_STONES = 300;
/** Money and food that the visitor doesn't spend. */
const RESERVE = { gold: 3000, food: 2000, yuanbao: 100 };
/** Yuanbao from which on the visitor pays for other offers in the shop of shards. */
const RICH = 800;
const WITH_YUANBAO = 0;

const { atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit } = itemIds;
const FRUITS = [atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit];
const COMMON: readonly ArmorType[] = ['坐骑', '书籍', '辅助', '饰品'];
const isWeapon = (kind: WeaponType | ArmorType): kind is WeaponType =>
  (weaponTypes as readonly string[]).includes(kind);

/** Opens chests and bags. */
function opens(one: Visitor): void {
  const gifts = one.player.realm.tables.$dataGifts;
  const team = one.team;
  for (const id of Object.keys(one.look(items)).map(Number)) {
    const rows = gifts.filter((gift) => gift?.itemid === id);
    // If a gift contains one of several heroes, one of the line-up is chosen.
    const row = rows.find((gift) => gift!.souls.some((shard) => team.includes(shard.id))) ?? rows[0];
    if (row) one.ask('giftpackage/exchangegiftpackage', { itemID: id, count: one.count(id), selectedID: row.id });
  }
}

// ---------------------------------------------------------------- gear

/** Buys the best gear for a hero's level that the visitor can pay. */
function dresses(one: Visitor, id: number): void {
  const hero = one.look((player) => heroes(player)[id]!);
  const { weapons, armor } = soldiers[people[heroNames[id - 1]!]![1]];
  const best = Math.min(GRADES, 1 + Math.floor(hero.lv / GEAR_LEVELS));
  for (const kind of [weapons[0]!, armor, ...COMMON]) {
    const slot = isWeapon(kind) ? 0 : slotOf[kind] - 1;
    const type = isWeapon(kind) ? 'weapon' : 'armor';
    const worn = hero.equips[slot];
    const gradeWorn = worn ? (gearRow(one.player.realm, type, worn.itemID)?.basiclevel ?? 0) : 0;
    for (let grade = best; grade > gradeWorn; grade--) {
      const piece = buysPiece(one, type, gearId(kind, grade));
      if (!piece) continue;
      one.ask('game/changeEquip', { actorID: id, changeIndex: slot, wearEquipID: piece });
      if (worn) one.ask('game/sellequip', { selfIDArray: [worn.selfID], type: 0 });
      break;
    }
  }
}

/** Buys a piece from the smith. Returns its number, or 0 if the smith doesn't sell it or it is too dear. */
function buysPiece(one: Visitor, type: 'weapon' | 'armor', itemID: number): number {
  for (const labelIndex of [0, 1]) {
    const offer = offers.goodsOf(shopIds.smith, labelIndex).find((row) => row.type === type && row.itemID === itemID);
    const bought = offer && one.ask('shop/buyitem', { shopID: shopIds.smith, id: offer.id, labelIndex });
    if (bought) return (bought as { data: { addEquips: { selfID: number }[] } }).data.addEquips[0]!.selfID;
  }
  return 0;
}

function buysStones(one: Visitor, reserve: number): void {
  const stones = offers.goodsOf(shopIds.general, 0).findLast(({ itemID }) => itemID === itemIds.strengthenStone)!;
  while (one.count(itemIds.strengthenStone) < ENOUGH_STONES && one.count(itemIds.coins) > reserve + stones.price)
    if (!one.ask('shop/buyitem', { shopID: shopIds.general, id: stones.id, labelIndex: 0 })) return;
}

function strengthens(one: Visitor, team: readonly number[]): void {
  const spare = one.look((player) => Object.keys(gear(player).bag).map(Number));
  if (spare.length) one.ask('game/sellequip', { selfIDArray: spare, type: 0 });
  const reserve = RESERVE.gold + savedFor(one, itemIds.coins);
  const worn = () =>
    one.look((player) => team.flatMap((id) => heroes(player)[id]!.equips.flatMap((piece) => piece ?? [])));
  for (let round = 0; round < 20; round++) {
    buysStones(one, reserve);
    const raised = worn().filter(
      ({ selfID }) => one.count(itemIds.coins) > reserve && one.ask('game/equiplevelup', { selfIDs: [selfID] }),
    );
    if (!raised.length) return;
  }
}

// ---------------------------------------------------------------- heroes

/**
 * Replaces the hero of lowest quality by a better one. Only one changes at a time, so that he can catch up with the
 * others.
 */
function linesUp(one: Visitor): void {
  const { $dataActors } = one.player.realm.tables;
  const byQuality = (ids: readonly number[]) =>
    ids.toSorted((a, b) => $dataActors[b]!.quality - $dataActors[a]!.quality);
  const [comes] = byQuality(one.idle);
  const goes = byQuality(one.team.filter((id) => id !== LEADER)).at(-1);
  if (!comes || !goes || $dataActors[comes]!.quality <= $dataActors[goes]!.quality) return;
  const [used] = one.look(formations).kept;
  const formation = used!.formation.map((row) => row.map((id) => (id === goes ? comes : id)));
  one.ask('userformations/uploaduserformation', { ...used!, formation });
}

const eaten = (one: Visitor, id: number) =>
  one.look((player) => heroes(player)[id]!.plusAttribute.reduce((sum, count) => sum + count, 0));

/**
 * Feeds a hero with fruit, up to the limit of his quality. Fruit raises his grade, and nine grades raise the quality.
 */
function feeds(one: Visitor, id: number): void {
  const { qualityLV } = one.look((player) => heroes(player)[id]!);
  const most = Math.max(...one.player.realm.tables.$pinjie.map((row) => (row?.quality === qualityLV ? row.fruit : 0)));
  const experience = one.count(itemIds.expFruit);
  if (experience) one.ask('game/actoruseitem', { actorID: id, itemID: itemIds.expFruit, count: experience });
  for (const fruit of FRUITS) {
    const count = Math.min(one.count(fruit), most - eaten(one, id));
    if (count > 0) one.ask('game/actoruseitem', { actorID: id, itemID: fruit, count });
  }
  while (one.ask('game/actorgradeup', { actorID: id }));
  one.ask('game/actorQualityUpNew', { actorID: id });
}

export const buys = (one: Visitor, shopID: number, labelIndex: number, itemID: number, times: number): void => {
  const offer = offers.goodsOf(shopID, labelIndex).find((row) => row.itemID === itemID);
  for (let time = 0; offer && time < times; time++)
    if (!one.ask('shop/buyitem', { shopID, id: offer.id, labelIndex })) return;
};

/** Orders that are missing for a hero's next star, if he has enough shards for it. */
function missingOrders(one: Visitor, id: number): { itemID: number; count: number } | undefined {
  const { $dataClasses } = one.player.realm.tables;
  const { classID, lv } = one.look((player) => heroes(player)[id]!);
  const { advance, nextClass } = $dataClasses[classID]!;
  const [shards, orders] = advance;
  const isReady = nextClass && lv >= $dataClasses[nextClass]!.levellLimit && one.look(souls)[id]! >= shards!.count;
  const count = isReady ? orders!.count - one.count(orders!.id) : 0;
  return count > 0 ? { itemID: orders!.id, count } : undefined;
}

const REFRESHES = 10;

/** Buys shards for the line-up. For a little yuanbao the shop shows other ones. */
function buysShards(one: Visitor, team: readonly number[]): void {
  const shop = { shopID: shopIds.generals, labelIndex: 0 };
  for (let time = 0; time < REFRESHES; time++) {
    const shown = one.ask('shop/getmapshopdata', shop)!.data as { goods: Goods[] };
    const wanted = shown.goods.filter(({ itemID }) => team.includes(itemID));
    for (const { id, maxCount } of wanted)
      for (let bought = 0; bought < maxCount && one.ask('shop/buyitem', { ...shop, id }); bought++);
    if (one.count(itemIds.yuanbao) < RICH || !one.ask('shop/refreshshoptime', shop)) return;
  }
}

/** Spends yuanbao: on things for the next stars and qualities, then on shards, then on the magic weapon. */
function spendsYuanbao(one: Visitor, team: readonly number[]): void {
  for (const id of team) {
    const orders = missingOrders(one, id);
    if (orders) buys(one, shopIds.arena, 0, orders.itemID, orders.count);
  }
  buys(one, shopIds.arena, 0, itemIds.gradeScroll, missing(one, itemIds.gradeScroll));
  const isRich = () => one.count(itemIds.yuanbao) > RESERVE.yuanbao + savedFor(one, itemIds.yuanbao);
  buysShards(one, team);
  for (const { id, type, number } of offers.openingDays)
    if (type === HALF_PRICE && one.count(itemIds.yuanbao) > number * 2)
      one.ask('activity/buykaifusevendaysrewards', { id, payType: WITH_YUANBAO });
  if (one.has('QingLong') && isRich()) forges(one);
}

const SWORD = 1;
const SKILLS = [1, 2, 3, 4, 5, 6, 7, 8];

function forges(one: Visitor): void {
  const { grailShard, grailCore } = itemIds;
  buys(one, shopIds.boss, 0, grailShard, 10);
  const number = one.count(grailShard);
  if (number) one.ask('grail/grailPowerGet', { grailType: SWORD, itemList: [{ itemID: grailShard, number }] });
  const raises = () => SKILLS.some((grailID) => one.ask('grail/grailLevelUp', { grailType: SWORD, grailID }));
  while (raises());
  if (!SKILLS.some((grailID) => one.ask('grail/grailBreakThrough', { grailType: SWORD, grailID })))
    buys(one, shopIds.boss, 0, grailCore, 2);
}

/** Changes the extra effects of weapons with tokens. */
function recasts(one: Visitor, team: readonly number[]): void {
  for (const id of team) {
    const piece = one.look((player) => heroes(player)[id]!.equips[0]);
    const seid = piece?.randomEffects[0]?.seid;
    if (piece && seid && one.count(itemIds.recastToken))
      one.ask('game/resetrandomeffects', { selfID: piece.selfID, seid });
  }
}

/** Takes the next posts at court, if enough food is left for the heroes. */
function rises(one: Visitor): void {
  const { $guanzhiwen, $guanzhiwu } = one.player.realm.tables;
  const { civilianPostId, militaryPostId } = one.look(profile);
  for (const [postType, id, posts] of [
    [2, militaryPostId, $guanzhiwu],
    [1, civilianPostId, $guanzhiwen],
  ] as const) {
    const price = posts[id + 1]?.food ?? 0;
    if (one.count(itemIds.food) > price + RESERVE.food) one.ask('game/offcialPostLevelUp', { postType, id });
  }
}

export function grows(one: Visitor): void {
  opens(one);
  if (one.has('ZhuangYuan')) one.ask('zhuangyuan/zhuangyuanlevelup');
  linesUp(one);
  const team = one.team;
  const others = one.look((player) => Object.keys(heroes(player)).map(Number)).filter((id) => !team.includes(id));
  spendsYuanbao(one, team);
  for (const id of [...team.filter((hero) => hero !== LEADER), ...team, ...others]) {
    if (team.includes(id)) dresses(one, id);
    one.ask('game/actorstarup', { actorID: id });
    feeds(one, id);
  }
  if (one.has('GuanZhi')) rises(one);
  strengthens(one, team);
  recasts(one, team);
}
