/** The manor: its fields and trees, its levels, and experience that the leader passes on there. */
import { number } from '../../../src/engine/expr/index';
import type { ManorSpot } from '../../../src/net/routes/farms';
import { MINE_CART } from '../../../src/state/farmTypes';
import { LEADER, mapIds } from '../../../src/state/ids';
import type { HeroRecord } from '../../../src/state/rows';
import { seedlingValue } from '../../../src/state/sharedRules';
import { cropOf } from '../../../world/tables/items/crops';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { addToday, today } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { Ledger } from '../../player/goods/Ledger';
import { addHeroExperience, heroOf, leaderLevel } from '../../player/heroes/heroes';
import { demandFormation, demandTeam, heroesInGrid, isFree } from '../../player/heroes/lineup';
import { farmAt, isAt } from '../../player/lands/farms';
import { demandIdle, fieldAt, garrison, manor, newSpot, seedlingOf, spotAt } from '../../player/lands/manor';
import { profile } from '../../player/profile';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const MOUNTAIN = mapIds.mineMountain;
const EXPERIENCE_OF_FERTILISER = 10;

const costs = (row: { items: { id: number; count: number }[]; gold: number; yuanbao: number }) => [
  ...row.items,
  { id: itemIds.coins, count: row.gold },
  { id: itemIds.yuanbao, count: row.yuanbao },
];

/** Stores a line-up for a field. An empty one has no type, or the client would show its name. */
const storeLineup = (spot: ManorSpot, formation: number[][], type = 0) =>
  Object.assign(spot, {
    saveActorFormation: formation,
    saveFormationType: heroesInGrid(formation).length ? type : 0,
  });

export const answers: Answers = {
  'farmland/getuserhomefarmland': (player, { mapID, eventID }) => ({
    data: {
      farmlandData: manor(player).spots.filter(
        (spot) => mapID == null || eventID == null || isAt({ mapID, eventID })(spot),
      ),
    },
  }),
  'farmland/openfarmland': (player, place) => {
    const { spots, level } = manor(player);
    const row = fieldAt(player, place);
    demand(!spots.some(isAt(place)), '这块土地已经开垦');
    demand(level >= row.needzhuangyuanlevel, `庄园需达到${row.needzhuangyuanlevel}级`);
    demand(leaderLevel(player) >= row.needroduvedlvl, `明月需达到${row.needroduvedlvl}级`);
    const ledger = new Ledger(player);
    ledger.money('gold', -row.costgold);
    ledger.money('yuanbao', -row.costyuanbao);
    const farmlandData = newSpot(place);
    spots.push(farmlandData);
    return { data: { farmlandData, ...ledger.moneyTotals } };
  },
  'farmland/planttrees': (player, { itemID, ...place }) => {
    const spot = spotAt(player, place);
    const crop = cropOf(itemID) ?? refuse('这不是树苗');
    demand(!spot.type, '这块土地已有作物');
    new Ledger(player).item(itemID, -1);
    Object.assign(spot, { type: crop.treetype, treeLevel: crop.level });
    reportDeed(player, 'plant');
    return { data: { farmlandData: spot, itemData: [{ itemID }] } };
  },
  'farmland/useitems': (player, { count, ...place }) => {
    const spot = spotAt(player, place);
    const levels = player.realm.tables.$zhuangYuanFiledData;
    demand(Number.isInteger(count) && count > 0, '数量有误');
    const { levellimited } = fieldAt(player, place);
    demand(spot.level < levellimited, '土地肥力已满');
    new Ledger(player).item(itemIds.fertiliser, -count);
    spot.exp += count * EXPERIENCE_OF_FERTILISER;
    spot.level = levels.findLast((row) => row && row.level <= levellimited && row.needexp <= spot.exp)!.level;
    return { data: { farmlandData: spot } };
  },
  'farmland/destorytrees': (player, place) => {
    const spot = spotAt(player, place);
    demandIdle(player, place);
    demand(spot.type && spot.type !== MINE_CART, '这里没有作物');
    const itemID = seedlingOf(spot) ?? refuse('这里没有作物');
    new Ledger(player).item(itemID, 1);
    Object.assign(spot, { type: 0, treeLevel: 0 });
    return { data: { farmlandData: spot, itemData: [{ itemID }] } };
  },
  'farmland/protectfarmland': (player, { actorIDArray, actorformation, ...place }) => {
    const farmland = garrison(player, spotAt(player, place), actorIDArray, actorformation);
    const actors = actorIDArray.map((id) => heroOf(player, id));
    return { data: { farmland: { ...farmland, actors } } };
  },
  'farmland/setformationtype': (player, { actorFormation, formationType, ...place }) => {
    const spot = spotAt(player, place);
    const heroes = heroesInGrid(actorFormation);
    const otherSpots = manor(player).spots.filter((other) => other !== spot);
    const planned = otherSpots.flatMap(({ type, saveActorFormation = [] }) =>
      type ? heroesInGrid(saveActorFormation) : [],
    );
    demand(!heroes.includes(LEADER), '请选择明月以外的武将');
    demand(!heroes.some((id) => planned.includes(id)), '武将已在其他土地的阵容中');
    // The client doesn't list empty fields, so these must not keep their heroes.
    for (const otherSpot of otherSpots) {
      const { saveActorFormation = [], saveFormationType } = otherSpot;
      const remaining = saveActorFormation.map((row) => row.map((id) => (heroes.includes(id) ? 0 : id)));
      storeLineup(otherSpot, remaining, saveFormationType);
    }
    // The heroes go to the field later, so they may be busy now.
    demandFormation(player, { formationID: 1, formationName: '', formation: actorFormation, formationType });
    return { data: storeLineup(spot, actorFormation, formationType) };
  },
  'farmland/protectallfarmland': (player) => {
    const garrisons = manor(player).spots.flatMap((spot) => {
      const heroes = heroesInGrid(spot.saveActorFormation ?? []).filter((id) => isFree(player, id));
      const idle = spot.type && spot.type !== MINE_CART && !farmAt(player, spot) && heroes.length;
      return idle ? [garrison(player, spot, heroes, spot.saveFormationType ?? 0)] : [];
    });
    const isPlanned = manor(player).spots.some(
      (spot) => spot.type && heroesInGrid(spot.saveActorFormation ?? []).length,
    );
    demand(garrisons.length, `没有可以驻守的土地${isPlanned ? '' : '，请先种植作物并预存阵型'}`);
    return { data: { plantFarmlandArray: garrisons } };
  },
  'farmland/revoveryoumiao': (player, { itemID, count }) => {
    demand(cropOf(itemID) && Number.isInteger(count) && count > 0, '这不是树苗');
    new Ledger(player).item(itemID, -count);
    const value = seedlingValue(player.realm.tables.$dataItems[itemID]!.price, count);
    return { data: new Ledger(player).give({ addGold: value }).reward({ id: 'seedlings', eventname: '树苗回收' }) };
  },

  'zhuangyuan/getzhuangyuandetail': (player) => ({ data: { level: manor(player).level } }),
  'zhuangyuan/zhuangyuanlevelup': (player) => {
    const ownManor = manor(player);
    const row = player.realm.tables.$zhuangYuanLevelUpControl[ownManor.level + 1] ?? refuse('庄园已升至最高级');
    const ledger = new Ledger(player);
    for (const { id, count } of costs(row)) ledger.item(id, -count);
    ownManor.level += 1;
    // A new level opens mine carts. They can be used at once.
    for (const eventID of row.OpendedMineCarriersEventID) {
      const cart = { mapID: MOUNTAIN, eventID };
      if (!ownManor.spots.some(isAt(cart))) ownManor.spots.push(newSpot(cart, MINE_CART));
    }
    const playerItems = ledger.itemTotals.map((total) => ({ type: 'item', ...total }));
    const { gold } = ledger.moneyTotals;
    if (gold !== undefined) playerItems.push({ type: 'gold', itemID: itemIds.coins, count: gold });
    return { data: { playerItems, ...ledger.moneyTotals } };
  },
  'zhuangyuan/canVisitZhuangyuan': (player) => ({ data: !today(player)['manorVisit'] }),
  'zhuangyuan/visitZhuangyuan': (player) => {
    addToday(player, 'manorVisit');
    return { data: {} };
  },

  'exercise/getchuandaodata': (player) => ({ data: { useCount: today(player)['teaching'] ?? 0 } }),
  'exercise/chuandao': (player, { actorIDs }) => {
    const { level } = manor(player);
    const { chuandaoOpened, chuandaoCountFormula, chuandaoExpFormula } =
      player.realm.tables.$zhuangYuanLevelUpControl[level]!;
    demand(chuandaoOpened, '庄园传道未开启');
    const useCount = addToday(player, 'teaching');
    demand(useCount <= number(chuandaoCountFormula, { vipLevel: profile(player).vip_lv }), '今日传道次数已用完');
    const gain = number(chuandaoExpFormula, { RoduVedLevel: leaderLevel(player), level });
    const taught = [...new Set(actorIDs)].filter((id) => id !== LEADER).map((id) => heroOf(player, id));
    demand(taught.length, '请添加除了明月的武将到阵型');
    demandTeam(taught);
    for (const hero of taught) learnFrom(player, hero, gain);
    return { data: { useCount, actorsData: taught } };
  },
};

/** Heroes who have reached the leader's level learn nothing from him. */
function learnFrom(player: Player, hero: HeroRecord, gain: number): void {
  if (hero.lv < leaderLevel(player)) addHeroExperience(player, hero, gain);
}
