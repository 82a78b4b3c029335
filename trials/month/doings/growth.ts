/** Growth of the line-up's five heroes: gear, stars, fruit, grades, posts. */
import { gear } from '../../../server/player/goods/gear';
import { items, souls } from '../../../server/player/goods/goods';
import { heroes } from '../../../server/player/heroes/heroes';
import { formations } from '../../../server/player/heroes/lineup';
import { profile } from '../../../server/player/profile';
import { gearRow } from '../../../server/player/tables';
import { LEADER } from '../../../src/state/ids';
import { HALF_PRICE } from '../../../src/state/rewardStates';
import type { Goods } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { GRADES, gearId } from '../../../world/tables/equipment/gear';
import { shopIds } from '../../../world/tables/features/shops';
import { heroKinds } from '../../../world/tables/heroes/classes';
import { people } from '../../../world/tables/heroes/people';
import { heroNames } from '../../../world/tables/heroes/roster';
import { itemIds } from '../../../world/tables/items/ids';
import { type ArmorType, slotOf, type WeaponType, weaponTypes } from '../../../world/tables/kinds';
import type { Visitor } from '../Visitor';
import { missing, savedFor } from './goals';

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
function opens(visitor: Visitor): void {
  const gifts = visitor.player.realm.tables.$dataGifts;
  const team = visitor.team;
  for (const id of Object.keys(visitor.look(items)).map(Number)) {
    const rows = gifts.filter((gift) => gift?.itemid === id);
    // If a gift contains one of several heroes, one of the line-up is chosen.
    const row = rows.find((gift) => gift!.souls.some((shard) => team.includes(shard.id))) ?? rows[0];
    if (row)
      visitor.ask('giftpackage/exchangegiftpackage', { itemID: id, count: visitor.count(id), selectedID: row.id });
  }
}

// ---------------------------------------------------------------- gear

/** Buys the best gear for a hero's level that the visitor can pay. */
function dresses(visitor: Visitor, id: number): void {
  const hero = visitor.look((player) => heroes(player)[id]!);
  const { weapons, armor } = heroKinds[people[heroNames[id - 1]!]![1]];
  const best = Math.min(GRADES, 1 + Math.floor(hero.lv / GEAR_LEVELS));
  for (const kind of [weapons[0]!, armor, ...COMMON]) {
    const slot = isWeapon(kind) ? 0 : slotOf[kind] - 1;
    const type = isWeapon(kind) ? 'weapon' : 'armor';
    const worn = hero.equips[slot];
    const gradeWorn = worn ? (gearRow(visitor.player.realm, type, worn.itemID)?.basiclevel ?? 0) : 0;
    for (let grade = best; grade > gradeWorn; grade--) {
      const piece = buysPiece(visitor, type, gearId(kind, grade));
      if (!piece) continue;
      visitor.ask('game/changeEquip', { actorID: id, changeIndex: slot, wearEquipID: piece });
      if (worn) visitor.ask('game/sellequip', { selfIDArray: [worn.selfID], type: 0 });
      break;
    }
  }
}

/** Buys a piece from the smith. Returns its number, or 0 if the smith doesn't sell it or it is too dear. */
function buysPiece(visitor: Visitor, type: 'weapon' | 'armor', itemID: number): number {
  for (const labelIndex of [0, 1]) {
    const offer = offers.goodsOf(shopIds.smith, labelIndex).find((row) => row.type === type && row.itemID === itemID);
    const bought = offer && visitor.ask('shop/buyitem', { shopID: shopIds.smith, id: offer.id, labelIndex });
    if (bought) return (bought as { data: { addEquips: { selfID: number }[] } }).data.addEquips[0]!.selfID;
  }
  return 0;
}

function buysStones(visitor: Visitor, reserve: number): void {
  const stones = offers.goodsOf(shopIds.general, 0).findLast(({ itemID }) => itemID === itemIds.strengthenStone)!;
  while (
    visitor.count(itemIds.strengthenStone) < ENOUGH_STONES &&
    visitor.count(itemIds.coins) > reserve + stones.price
  )
    if (!visitor.ask('shop/buyitem', { shopID: shopIds.general, id: stones.id, labelIndex: 0 })) return;
}

function strengthens(visitor: Visitor, team: readonly number[]): void {
  const spare = visitor.look((player) => Object.keys(gear(player).bag).map(Number));
  if (spare.length) visitor.ask('game/sellequip', { selfIDArray: spare, type: 0 });
  const reserve = RESERVE.gold + savedFor(visitor, itemIds.coins);
  const worn = () =>
    visitor.look((player) => team.flatMap((id) => heroes(player)[id]!.equips.flatMap((piece) => piece ?? [])));
  for (let round = 0; round < 20; round++) {
    buysStones(visitor, reserve);
    const raised = worn().filter(
      ({ selfID }) => visitor.count(itemIds.coins) > reserve && visitor.ask('game/equiplevelup', { selfIDs: [selfID] }),
    );
    if (!raised.length) return;
  }
}

// ---------------------------------------------------------------- heroes

/**
 * Replaces the hero of lowest quality by a better one. Only one changes at a time, so that he can catch up with the
 * others.
 */
function linesUp(visitor: Visitor): void {
  const { $dataActors } = visitor.player.realm.tables;
  const byQuality = (ids: readonly number[]) =>
    ids.toSorted((a, b) => $dataActors[b]!.quality - $dataActors[a]!.quality);
  const [comes] = byQuality(visitor.idle);
  const goes = byQuality(visitor.team.filter((id) => id !== LEADER)).at(-1);
  if (!comes || !goes || $dataActors[comes]!.quality <= $dataActors[goes]!.quality) return;
  const [used] = visitor.look(formations).kept;
  const formation = used!.formation.map((row) => row.map((id) => (id === goes ? comes : id)));
  visitor.ask('userformations/uploaduserformation', { ...used!, formation });
}

const eaten = (visitor: Visitor, id: number) =>
  visitor.look((player) => heroes(player)[id]!.plusAttribute.reduce((sum, count) => sum + count, 0));

/**
 * Feeds a hero with fruit, up to the limit of his quality. Fruit raises his grade, and nine grades raise the quality.
 */
function feeds(visitor: Visitor, id: number): void {
  const { qualityLV } = visitor.look((player) => heroes(player)[id]!);
  const most = Math.max(
    ...visitor.player.realm.tables.$pinjie.map((row) => (row?.quality === qualityLV ? row.fruit : 0)),
  );
  const experience = visitor.count(itemIds.expFruit);
  if (experience) visitor.ask('game/actoruseitem', { actorID: id, itemID: itemIds.expFruit, count: experience });
  for (const fruit of FRUITS) {
    const count = Math.min(visitor.count(fruit), most - eaten(visitor, id));
    if (count > 0) visitor.ask('game/actoruseitem', { actorID: id, itemID: fruit, count });
  }
  while (visitor.ask('game/actorgradeup', { actorID: id }));
  visitor.ask('game/actorQualityUpNew', { actorID: id });
}

export const buys = (visitor: Visitor, shopID: number, labelIndex: number, itemID: number, times: number): void => {
  const offer = offers.goodsOf(shopID, labelIndex).find((row) => row.itemID === itemID);
  for (let time = 0; offer && time < times; time++)
    if (!visitor.ask('shop/buyitem', { shopID, id: offer.id, labelIndex })) return;
};

/** Orders that are missing for a hero's next star, if he has enough shards for it. */
function missingOrders(visitor: Visitor, id: number): { itemID: number; count: number } | undefined {
  const { $dataClasses } = visitor.player.realm.tables;
  const { classID, lv } = visitor.look((player) => heroes(player)[id]!);
  const { advance, nextClass } = $dataClasses[classID]!;
  const [shards, orders] = advance;
  const isReady = nextClass && lv >= $dataClasses[nextClass]!.levellLimit && visitor.look(souls)[id]! >= shards!.count;
  const count = isReady ? orders!.count - visitor.count(orders!.id) : 0;
  return count > 0 ? { itemID: orders!.id, count } : undefined;
}

const REFRESHES = 10;

/** Buys shards for the line-up. For a little yuanbao the shop shows other ones. */
function buysShards(visitor: Visitor, team: readonly number[]): void {
  const shop = { shopID: shopIds.generals, labelIndex: 0 };
  for (let time = 0; time < REFRESHES; time++) {
    const shelf = visitor.ask('shop/getmapshopdata', shop)!.data as { goods: Goods[] };
    const shards = shelf.goods.filter(({ itemID }) => team.includes(itemID));
    for (const { id, maxCount } of shards)
      for (let bought = 0; bought < maxCount && visitor.ask('shop/buyitem', { ...shop, id }); bought++);
    if (visitor.count(itemIds.yuanbao) < RICH || !visitor.ask('shop/refreshshoptime', shop)) return;
  }
}

/** Spends yuanbao: on things for the next stars and qualities, then on shards, then on the magic weapon. */
function spendsYuanbao(visitor: Visitor, team: readonly number[]): void {
  for (const id of team) {
    const orders = missingOrders(visitor, id);
    if (orders) buys(visitor, shopIds.arena, 0, orders.itemID, orders.count);
  }
  buys(visitor, shopIds.arena, 0, itemIds.gradeScroll, missing(visitor, itemIds.gradeScroll));
  const isRich = () => visitor.count(itemIds.yuanbao) > RESERVE.yuanbao + savedFor(visitor, itemIds.yuanbao);
  buysShards(visitor, team);
  for (const { id, type, number } of offers.openingDays)
    if (type === HALF_PRICE && visitor.count(itemIds.yuanbao) > number * 2)
      visitor.ask('activity/buykaifusevendaysrewards', { id, payType: WITH_YUANBAO });
  if (visitor.has('QingLong') && isRich()) forges(visitor);
}

const SWORD = 1;
const SKILLS = [1, 2, 3, 4, 5, 6, 7, 8];

function forges(visitor: Visitor): void {
  const { grailShard, grailCore } = itemIds;
  buys(visitor, shopIds.boss, 0, grailShard, 10);
  const number = visitor.count(grailShard);
  if (number) visitor.ask('grail/grailPowerGet', { grailType: SWORD, itemList: [{ itemID: grailShard, number }] });
  const raises = () => SKILLS.some((grailID) => visitor.ask('grail/grailLevelUp', { grailType: SWORD, grailID }));
  while (raises());
  if (!SKILLS.some((grailID) => visitor.ask('grail/grailBreakThrough', { grailType: SWORD, grailID })))
    buys(visitor, shopIds.boss, 0, grailCore, 2);
}

/** Changes the extra effects of weapons with tokens. */
function recasts(visitor: Visitor, team: readonly number[]): void {
  for (const id of team) {
    const piece = visitor.look((player) => heroes(player)[id]!.equips[0]);
    const seid = piece?.randomEffects[0]?.seid;
    if (piece && seid && visitor.count(itemIds.recastToken))
      visitor.ask('game/resetrandomeffects', { selfID: piece.selfID, seid });
  }
}

/** Takes the next posts at court, if enough food is left for the heroes. */
function rises(visitor: Visitor): void {
  const { $guanzhiwen, $guanzhiwu } = visitor.player.realm.tables;
  const { civilianPostId, militaryPostId } = visitor.look(profile);
  for (const [postType, id, posts] of [
    [2, militaryPostId, $guanzhiwu],
    [1, civilianPostId, $guanzhiwen],
  ] as const) {
    const price = posts[id + 1]?.food ?? 0;
    if (visitor.count(itemIds.food) > price + RESERVE.food) visitor.ask('game/offcialPostLevelUp', { postType, id });
  }
}

export function grows(visitor: Visitor): void {
  opens(visitor);
  if (visitor.has('ZhuangYuan')) visitor.ask('zhuangyuan/zhuangyuanlevelup');
  linesUp(visitor);
  const team = visitor.team;
  const others = visitor.look((player) => Object.keys(heroes(player)).map(Number)).filter((id) => !team.includes(id));
  spendsYuanbao(visitor, team);
  for (const id of [...team.filter((hero) => hero !== LEADER), ...team, ...others]) {
    if (team.includes(id)) dresses(visitor, id);
    visitor.ask('game/actorstarup', { actorID: id });
    feeds(visitor, id);
  }
  if (visitor.has('GuanZhi')) rises(visitor);
  strengthens(visitor, team);
  recasts(visitor, team);
}
