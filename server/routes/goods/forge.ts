/**
 * Work on gear: strengthening, recasting, taking apart, exchanging and smelting. Gift packages are opened here, too.
 */
import { random, randomBelow } from '../../../src/engine/base/random';
import type { BodyOf } from '../../../src/net/routes/index';
import { formulaIds } from '../../../src/state/formulaIds';
import type {
  EffectRow,
  EquipInstance,
  EquipRow,
  GiftRow,
  InstEffect,
  SmeltRow,
  SmeltShopRow,
} from '../../../src/state/rows';
import { FEWEST_SMELTED, LEAST_RESTORED, MOST_SMELTED, RESTORE_PRICE } from '../../../src/state/sharedRules';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { reportDeed } from '../../player/deeds';
import { drawEffectValues, findPiece, gear, newPiece, removePiece, workshop } from '../../player/goods/gear';
import { itemCount, purse, souls } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { mostStrengthenings, refund, rowOf, strengtheningCost } from '../../player/goods/strengthening';
import { formula, type GearKind } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const typed = (ledger: Ledger) => ledger.itemTotals.map((total) => ({ type: 'item', ...total }));

// ---------------------------------------------------------------- recasting

/** Takes tokens, or ingots when the player has too few. */
function payRecast(player: Player, tokens: number, yuanbao: number): Ledger {
  const ledger = new Ledger(player);
  if (itemCount(player, itemIds.recastToken) >= tokens) ledger.item(itemIds.recastToken, -tokens);
  else ledger.money('yuanbao', -yuanbao);
  return ledger;
}

const TEN_TOKENS = 10;
const TEN_YUANBAO = 200;

/** The client draws ten effects, and the player chooses one. Its values must lie within their ranges. */
function chosenEffect(pool: readonly EffectRow[], effect: unknown): InstEffect {
  const choice = effect as { seid?: unknown; traits?: { value?: unknown }[] };
  const row = pool.find(({ seid }) => seid === Number(choice.seid)) ?? refuse('没有这项特性');
  const traits = row.traits.map(({ code, dataId, value, valuemin, valuemax }, index) => {
    const chosenValue = Number(choice.traits?.[index]?.value ?? value);
    const [from, to] = [valuemin ?? Number(value), valuemax ?? Number(value)];
    return { code, dataId, value: Math.min(Math.max(Number.isFinite(chosenValue) ? chosenValue : from, from), to) };
  });
  return { seid: row.seid, ...(row.randomType && { randomType: row.randomType }), traits };
}

function recast(player: Player, { selfID, seid, effect }: BodyOf<'game/resetrandomeffects'>, fixed: boolean) {
  const piece = findPiece(player, selfID);
  const row = rowOf(player, piece);
  const { $fixeffect, $randomeffect } = player.realm.tables;
  const lines = fixed ? piece.fixEffect : piece.randomEffects;
  const line = lines.findIndex((effect) => effect.seid === seid);
  demand(line >= 0, '请选择需要重铸的属性');
  const others = lines.filter((_, index) => index !== line).map((effect) => effect.seid);
  const pool = (fixed ? $fixeffect : $randomeffect).filter(
    (other): other is EffectRow =>
      !!other &&
      !others.includes(other.seid) &&
      (fixed ? other.seid === seid : row.randomeffect.includes(other.randomType!)),
  );
  let ledger = new Ledger(player);
  if (effect == null) {
    ledger = payRecast(
      player,
      formula(player.realm, formulaIds.recastTokens),
      formula(player.realm, formulaIds.recastPrice),
    );
    lines[line] = drawEffectValues(pool[randomBelow(pool.length)]!);
  } else {
    const ownWorkshop = workshop(player);
    demand(ownWorkshop.tenRolls > 0, '请先支付十连重铸');
    ownWorkshop.tenRolls = 0;
    lines[line] = chosenEffect(pool, effect);
  }
  return { data: { equipData: piece, yuanbao: purse(player).yuanbao, playerItems: typed(ledger) } };
}

// ---------------------------------------------------------------- smelting

const RED = 6;

/** Draws a piece of the next grade, or a red one. Only the highest grade has red pieces. */
function drawPrize(player: Player, { basiclevellimit }: SmeltRow, red: boolean): { kind: GearKind; row: EquipRow } {
  const { $dataWeapons, $dataArmors } = player.realm.tables;
  const highest = Math.max(...$dataWeapons.map((row) => row?.basiclevel ?? 0));
  const grade = red ? highest : Math.min(basiclevellimit + 1, highest);
  const fits = (row: EquipRow | null): row is EquipRow =>
    !!row && row.basiclevel === grade && (red || basiclevellimit === highest ? row.quality === RED : row.quality < RED);
  const candidates = [
    ...$dataWeapons.filter(fits).map((row) => ({ kind: 'weapon' as const, row })),
    ...$dataArmors.filter(fits).map((row) => ({ kind: 'armor' as const, row })),
  ];
  return candidates[randomBelow(candidates.length)] ?? refuse('没有可熔炼的装备');
}

// ---------------------------------------------------------------- gifts

const CHOICE = 2;
/** The most packages that one request may open, by the kind of package. */
const MOST_AT_ONCE: Readonly<Record<number, number>> = { 1: 1000, [CHOICE]: 1000, 3: 100 };

const contents = ({ items, armors, weapons, souls: shards, weaponpiece, armorpiece, milks }: GiftRow) => ({
  items,
  armors,
  weapons,
  souls: shards,
  weaponpiece,
  armorpiece,
  ...(milks && { milks }),
});

export const answers: Answers = {
  'game/equiplevelup': (player, { selfIDs }) => {
    const piece = findPiece(player, selfIDs[0] ?? 0);
    const row = rowOf(player, piece);
    demand(piece.lv - 1 < mostStrengthenings(player, row), '装备已强化至最高级');
    const costs = strengtheningCost(player, row, piece.lv);
    demand(costs.length, '装备已强化至最高级');
    const ledger = new Ledger(player);
    for (const { id, count } of costs) ledger.item(id, -count);
    piece.lv += 1;
    reportDeed(player, 'strengthen');
    const { gold, food } = purse(player);
    return { data: { gold, food, items: ledger.allTotals, equip: piece } };
  },

  'game/sellequip': (player, { selfIDArray, type }) => {
    const restores = type === 1;
    demand(selfIDArray.length && new Set(selfIDArray).size === selfIDArray.length, '请选择装备');
    const ledger = new Ledger(player);
    const restored: EquipInstance[] = [];
    if (restores) ledger.money('yuanbao', -RESTORE_PRICE * selfIDArray.length);
    for (const selfID of selfIDArray) {
      const piece = removePiece(player, selfID);
      if (restores) demand(piece.lv >= LEAST_RESTORED, `强化至+${LEAST_RESTORED - 1}的装备方可还原`);
      for (const [id, count] of Object.entries(refund(player, piece, restores))) ledger.item(Number(id), count);
      if (!restores) continue;
      piece.lv = 1;
      gear(player).bag[selfID] = piece;
      restored.push(piece);
    }
    const { gold, yuanbao } = purse(player);
    const back = restores ? { armorEquips: restored, yuanbao } : {};
    return { data: { playerGold: gold, addGold: ledger.moneyChange.gold, items: ledger.allTotals, ...back } };
  },

  'game/resetrandomeffects': (player, fields) => recast(player, fields, false),
  'game/resetfixeffects': (player, fields) => recast(player, fields, true),
  'game/resetRandomEffectsPay': (player) => {
    const ledger = payRecast(player, TEN_TOKENS, TEN_YUANBAO);
    workshop(player).tenRolls = 1;
    return { data: { yuanbao: purse(player).yuanbao, playerItems: typed(ledger) } };
  },
  'game/openEquipSuitEffect': (player, { selfID }) => {
    const piece = findPiece(player, selfID);
    demand(rowOf(player, piece).suitid && !piece.suitEffect, '这件装备不能开启套装效果');
    const ledger = new Ledger(player);
    ledger.item(itemIds.suitStone, -formula(player.realm, formulaIds.suitStones));
    piece.suitEffect = 1;
    return { data: { playerItems: typed(ledger), equipData: piece } };
  },

  'game/exchangeWeaponNew': (player, { id, selfID }) => {
    const row = player.realm.tables.$exchange[id] ?? refuse('没有这项兑换');
    const piece = removePiece(player, selfID);
    demand(piece.lv === 1, '请先还原装备');
    const ledger = new Ledger(player);
    for (const price of row.price) {
      if (price.type === 'item') ledger.item(price.id, -price.count);
      else if (price.type === 'soul') ledger.soul(price.id, -price.count);
      else demand(price.type === piece.type && price.id === piece.itemID, '装备不符');
    }
    for (const { id: pieceId, count } of row.weapons) ledger.piece('weapon', pieceId, count);
    for (const { id: pieceId, count } of row.armors) ledger.piece('armor', pieceId, count);
    const ownSouls = souls(player);
    const soul = Object.keys(ledger.souls).map((hero) => ({
      actorid: Number(hero),
      count: ownSouls[Number(hero)] ?? 0,
    }));
    return { data: { addEquips: ledger.pieces, dropItem: { item: ledger.itemTotals, soul } } };
  },
  'game/exchangeItemNew': (player, { itemID, count, exchangeID }) => {
    demand(Number.isInteger(count) && count > 0, '数量有误');
    const row = player.realm.tables.$itemchange.find(
      (change) => change?.itemid === itemID && change.changeto === exchangeID,
    );
    demand(row, '不能合成');
    const ledger = new Ledger(player);
    ledger.item(itemID, -count * row.scale);
    ledger.item(exchangeID, count);
    const total = (id: number) => ({ itemID: id, count: itemCount(player, id) });
    return { data: { changeItems: total(itemID), addItems: total(exchangeID) } };
  },

  // The reply doesn't list the opened packages, since the client removes them by itself.
  'giftpackage/exchangegiftpackage': (player, { itemID, count, selectedID }) => {
    const { $dataGifts, $dataItems } = player.realm.tables;
    const rows = $dataGifts.filter((row): row is GiftRow => row?.itemid === itemID);
    demand(rows.length, '这不是礼包');
    const { gifttype, name: eventname } = $dataItems[itemID]!;
    demand(Number.isInteger(count) && count > 0 && count <= (MOST_AT_ONCE[gifttype] ?? count), '数量有误');
    const opened = gifttype === CHOICE ? rows.filter(({ id }) => id === selectedID) : rows;
    demand(opened.length, '请选择一项奖励');
    new Ledger(player).item(itemID, -count);
    reportDeed(player, 'useItem', count, itemID);
    const ledger = new Ledger(player);
    for (const row of opened) {
      ledger.give(contents(row), count);
      for (let times = 0; times < count; times++) for (const { id } of row.actors) ledger.hero(id);
    }
    return { data: ledger.reward({ id: 'gift', eventname }) };
  },

  'smelt/smeltEquip': (player, { weaponList, itemNum }) => {
    demand(
      weaponList.length >= FEWEST_SMELTED && weaponList.length <= MOST_SMELTED,
      `请放入${FEWEST_SMELTED}至${MOST_SMELTED}件装备`,
    );
    demand(Number.isInteger(itemNum) && itemNum >= 0, '数量有误');
    const rows = weaponList.map((selfID) => rowOf(player, removePiece(player, selfID)));
    const smelt =
      player.realm.tables.$smelt.find((row) => row?.basiclevellimit === rows[0]!.basiclevel) ??
      refuse('该装备不能熔炼');
    const alike = rows.every(
      ({ basiclevel, quality }) => basiclevel === smelt.basiclevellimit && quality === smelt.qualitylimit,
    );
    demand(alike, '请放入同阶同品质的装备');
    const ledger = new Ledger(player);
    if (itemNum) ledger.item(itemIds.dragonCoin, -itemNum);
    const ownWorkshop = workshop(player);
    const count = rows.length;
    const isSuccess = random() < count * smelt.everyequipsuccessrate + itemNum * smelt.everydragonsoulcoinsuccessrate;
    const red = random() < ownWorkshop.redUpNum + count * smelt.everyequipreduprate;
    const smeltAddNum = count * (isSuccess ? smelt.everyequipsuccesssmeltget : smelt.everyequipfailsmeltget);
    const redder = isSuccess ? smelt.everysuccessreduprateget : smelt.everyfailreduprateget;
    ownWorkshop.smeltNum += smeltAddNum;
    const result = isSuccess ? drawPrize(player, smelt, red) : null;
    // Pieces of the highest grade turn red without luck, so it is kept.
    const isLuckUsed = red && result && result.row.basiclevel > smelt.basiclevellimit;
    ownWorkshop.redUpNum = isLuckUsed ? 0 : Math.min(1, ownWorkshop.redUpNum + redder);
    return {
      data: {
        isSuccess,
        isWeapon: result?.kind === 'weapon',
        weaponID: result?.row.id ?? 0,
        ...(result && { newEquipData: newPiece(player, result.kind, result.row.id) }),
        smeltAddNum,
        itemData: ledger.itemTotals,
        smeltNum: ownWorkshop.smeltNum,
        redUpNum: ownWorkshop.redUpNum,
      },
    };
  },
  'smelt/smeltExchange': (player, { itemID, type }) => {
    // A weapon and a piece of armour can have the same number.
    const isMeant = (offer: SmeltShopRow | null) => offer?.itemID === itemID && (!type || offer.type === type);
    const row = player.realm.tables.$smeltshop.find(isMeant) ?? refuse('没有这件装备');
    const ownWorkshop = workshop(player);
    demand(ownWorkshop.smeltNum >= row.smeltcost, '熔炼值不足');
    ownWorkshop.smeltNum -= row.smeltcost;
    const newEquipData = newPiece(player, row.type, itemID);
    return { data: { itemType: row.type, weaponID: itemID, newEquipData, smeltNum: ownWorkshop.smeltNum } };
  },
  'game/equipaddspecialeffect': () => ({ data: {} }),
};
