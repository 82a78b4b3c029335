/** What he has goes to the five heroes of his line-up: gear, stars, fruit, grades, posts. */
import { offers } from '../../../world/index';
import { GRADES, gearId } from '../../../world/tables/equipment/gear';
import { shopIds } from '../../../world/tables/features/shops';
import { soldiers } from '../../../world/tables/heroes/classes';
import { people } from '../../../world/tables/heroes/people';
import { heroNames } from '../../../world/tables/heroes/roster';
import { itemIds } from '../../../world/tables/items/ids';
import { type ArmorType, slotOf, type WeaponType, weaponTypes } from '../../../world/tables/kinds';
import { gear } from '../../player/goods/gear';
import { items } from '../../player/goods/goods';
import { heroes, LEADER } from '../../player/heroes/heroes';
import { profile } from '../../player/profile';
import { gearRow } from '../../player/tables';
import type { Visitor } from '../Visitor';

const GEAR_LEVELS = 8;
const ENOUGH_STONES = 1000;
/** Coins and yuanbao that he keeps in hand. */
const RESERVE = { gold: 3000, yuanbao: 100 };
/** Part of the coins that he saves for what is dear. */
const SAVES = 0.5;
const WITH_ITEM = 1;

const { atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit } = itemIds;
const FRUITS = [atkFruit, defFruit, intsFruit, intsdefFruit, burstFruit, fortuneFruit];
const COMMON: readonly ArmorType[] = ['坐骑', '书籍', '辅助', '饰品'];
const isWeapon = (kind: WeaponType | ArmorType): kind is WeaponType =>
  (weaponTypes as readonly string[]).includes(kind);

/** Chests and bags. */
function opens(one: Visitor): void {
  const gifts = one.player.realm.tables.$dataGifts;
  const own = one.look(heroes);
  for (const id of Object.keys(one.look(items)).map(Number)) {
    const rows = gifts.filter((gift) => gift?.itemid === id);
    // Of several heroes he takes one who has not joined yet.
    const row = rows.find((gift) => gift?.souls[0] && !own[gift.souls[0].id]) ?? rows[0];
    if (row) one.ask('giftpackage/exchangegiftpackage', { itemID: id, count: one.count(id), selectedID: row.id });
  }
}

// ---------------------------------------------------------------- gear

/** From the smith, the best that his level asks for and his purse allows. */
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

/** The number of the new piece; 0 when the smith has none, or wants too much. */
function buysPiece(one: Visitor, type: 'weapon' | 'armor', itemID: number): number {
  for (const labelIndex of [0, 1]) {
    const offer = offers.goodsOf(shopIds.smith, labelIndex).find((row) => row.type === type && row.itemID === itemID);
    const bought = offer && one.ask('shop/buyitem', { shopID: shopIds.smith, id: offer.id, labelIndex });
    if (bought) return (bought as { data: { addEquips: { selfID: number }[] } }).data.addEquips[0]!.selfID;
  }
  return 0;
}

function strengthens(one: Visitor, team: readonly number[]): void {
  const spare = one.look((player) => Object.keys(gear(player).bag).map(Number));
  if (spare.length) one.ask('game/sellequip', { selfIDArray: spare, type: 0 });
  const reserve = Math.max(RESERVE.gold, one.count(itemIds.coins) * SAVES);
  const stones = offers.goodsOf(shopIds.general, 0).findLast(({ itemID }) => itemID === itemIds.strengthenStone)!;
  while (one.count(itemIds.strengthenStone) < ENOUGH_STONES && one.count(itemIds.coins) > reserve + stones.price)
    if (!one.ask('shop/buyitem', { shopID: shopIds.general, id: stones.id, labelIndex: 0 })) break;
  const worn = () =>
    one.look((player) => team.flatMap((id) => heroes(player)[id]!.equips.flatMap((piece) => piece ?? [])));
  for (let round = 0; round < 10; round++) {
    const raised = worn().filter(
      ({ selfID }) => one.count(itemIds.coins) > reserve && one.ask('game/equiplevelup', { selfIDs: [selfID] }),
    );
    if (!raised.length) return;
  }
}

// ---------------------------------------------------------------- heroes

const eaten = (one: Visitor, id: number) =>
  one.look((player) => heroes(player)[id]!.plusAttribute.reduce((sum, count) => sum + count, 0));

/** Fruit brings grades, and all nine grades a better quality; nobody eats more than that takes. */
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

const buys = (one: Visitor, shopID: number, labelIndex: number, itemID: number, times: number): void => {
  const offer = offers.goodsOf(shopID, labelIndex).find((row) => row.itemID === itemID);
  for (let time = 0; offer && time < times; time++)
    if (!one.ask('shop/buyitem', { shopID, id: offer.id, labelIndex })) return;
};

/** Yuanbao buys what stars and grades still need. */
function spendsYuanbao(one: Visitor, team: readonly number[]): void {
  const wanted = [itemIds.goldOrder, itemIds.silverOrder, itemIds.gradeScroll].filter((id) => one.count(id) < 20);
  for (const id of wanted) if (one.count(itemIds.yuanbao) > 300) buys(one, shopIds.arena, 0, id, 5);
  for (const id of team) {
    const isDear = one.count(itemIds.yuanbao) > 1000;
    const { payType } = offers.goodsOf(shopIds.generals, 0).find(({ itemID }) => itemID === id) ?? {};
    if (payType === itemIds.meritScroll || (payType && isDear)) buys(one, shopIds.generals, 0, id, 5);
  }
  for (const { id, type } of offers.openingDays)
    if (type === offers.HALF_PRICE) one.ask('activity/buykaifusevendaysrewards', { id, payType: WITH_ITEM });
}

export function grows(one: Visitor): void {
  opens(one);
  if (one.has('ZhuangYuan')) one.ask('zhuangyuan/zhuangyuanlevelup');
  const team = one.team;
  const others = one.look((player) => Object.keys(heroes(player)).map(Number)).filter((id) => !team.includes(id));
  spendsYuanbao(one, team);
  for (const id of [...team.filter((hero) => hero !== LEADER), ...team, ...others]) {
    if (team.includes(id)) dresses(one, id);
    one.ask('game/actorstarup', { actorID: id });
    feeds(one, id);
  }
  const { civilianPostId, militaryPostId } = one.look(profile);
  if (one.has('GuanZhi')) {
    one.ask('game/offcialPostLevelUp', { postType: 2, id: militaryPostId });
    one.ask('game/offcialPostLevelUp', { postType: 1, id: civilianPostId });
  }
  strengthens(one, team);
}
