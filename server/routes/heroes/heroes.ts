/** Makes heroes stronger: fruit, stars, classes, grades and quality. */
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER } from '../../../src/state/ids';
import type { ClassRow, HeroRecord } from '../../../src/state/rows';
import { STATISTICS } from '../../../src/state/statistics';
import { offers } from '../../../world/index';
import { itemIds } from '../../../world/tables/items/ids';
import type { Answers } from '../../answers';
import { reportDeed } from '../../player/deeds';
import { itemCount, purse, souls } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { addHeroExperience, heroOf } from '../../player/heroes/heroes';
import { changeClass } from '../../player/heroes/skills';
import { FIRST_FIGHTING } from '../../player/heroes/strength';
import { tellOfRise } from '../../player/news';
import { configValue, formula } from '../../player/tables';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

const HIGHEST_GRADE = 9;
/** The highest quality from which a hero can break through. */
const LAST_BREAK = 4;
/**
 * Level at which the growth from a breakthrough is worth as much as the fruit that it took. The hero loses his grades,
 * too, so he is as strong as before from about level 60 on.
 */
const LEVELS_TO_REGAIN = 45;

/** New totals of the items and shards in a ledger. The client knows shards by the number of their hero. */
function playerItems(ledger: Ledger) {
  const ownSouls = souls(ledger.player);
  const shards = Object.keys(ledger.souls).map((id) => ({
    type: 'soul',
    itemID: Number(id),
    count: ownSouls[Number(id)] ?? 0,
  }));
  return [...ledger.itemTotals.map((total) => ({ type: 'item', ...total })), ...shards];
}

/** Takes the price for the step out of a class. With the sign 1, it gives that back. */
function advance(ledger: Ledger, hero: HeroRecord, { advance: costs }: ClassRow, sign = -1): void {
  for (const { type, id, count } of costs) {
    if (type === 'soul') ledger.soul(id || hero.actorID, sign * count);
    else if (type === 'item') ledger.item(id, sign * count);
  }
}

function promote(player: Player, hero: HeroRecord, classID: number) {
  const { $dataClasses } = player.realm.tables;
  const next = $dataClasses[classID] ?? refuse('没有这个职业');
  demand(hero.lv >= next.levellLimit, `武将需达到${next.levellLimit}级`);
  demand(!next.actorlLimit.length || next.actorlLimit.includes(hero.actorID), '该武将不能转为此职业');
  const ledger = new Ledger(player);
  advance(ledger, hero, $dataClasses[hero.classID]!);
  changeClass(player.realm, hero, classID);
  return { data: { playerItems: playerItems(ledger) } };
}

const eaten = ({ plusAttribute }: HeroRecord) => plusAttribute.reduce((sum, count) => sum + count, 0);

const gradeRow = ({ realm }: Player, { qualityLV, gradeLV }: HeroRecord) =>
  realm.tables.$pinjie.find((row) => row?.quality === qualityLV && row.order === gradeLV) ?? refuse('已是最大阶');

/**
 * Fruit that a hero must have eaten to rise to the next quality: as much as the step to his present grade takes there,
 * which stands in the row of the grade before. He keeps his grade, so no player can buy one quality right after the
 * other.
 */
const fruitToRise = ({ realm }: Player, { qualityLV, gradeLV }: HeroRecord): number =>
  realm.tables.$pinjie.find((row) => row?.quality === qualityLV + 1 && row.order === gradeLV - 1)?.fruit ?? 0;

/** Gives fruit to a hero, and returns how many he has eaten. There is a limit for each kind. */
function eat(player: Player, hero: HeroRecord, itemID: number, count: number): number {
  if (itemID === itemIds.expFruit) return eatForExperience(player, hero, count);
  const row = player.realm.tables.$seniorfruit.find((fruit) => fruit?.fruit.effect.some(({ id }) => id === itemID));
  const { type, fruit } = row ?? refuse('武将不能服用这件道具');
  const effect = fruit.effect.find(({ id }) => id === itemID)!;
  const statistic = STATISTICS.indexOf(type);
  // The word marks the fruit that counts for a hero's grade.
  if (effect.attribute === 'show') return eatForGrade(player, hero, statistic, count);
  const sharing = effect.limittype ? fruit.effect.filter(({ limittype }) => limittype === effect.limittype) : [effect];
  const eatenBefore = sharing.reduce((sum, { id }) => sum + (hero.fruitObj?.[id]?.count ?? 0), 0);
  return eatForStatistic(hero, statistic, effect.value, Math.min(count, effect.limit - eatenBefore));
}

function eatForExperience(player: Player, hero: HeroRecord, count: number): number {
  const { realm } = player;
  demand(hero.actorID !== LEADER || configValue(realm, 'zhujuechijingyanguoxianzhi'), '明月不能服用经验果');
  const each = configValue(realm, 'jingyanguozengjiadeshuzhi');
  return Math.ceil(addHeroExperience(player, hero, each * count) / each);
}

function eatForGrade({ realm }: Player, hero: HeroRecord, statistic: number, count: number): number {
  const room = configValue(realm, 'xiaohaoliuweiguodedengjixianzhi') * hero.lv - eaten(hero);
  const accepted = Math.min(count, room);
  if (accepted > 0) hero.plusAttribute[statistic]! += accepted;
  return accepted;
}

function eatForStatistic(hero: HeroRecord, statistic: number, value: number, count: number): number {
  hero.plusAttributeStandard ??= Array<number>(STATISTICS.length - FIRST_FIGHTING).fill(0);
  if (count > 0) hero.plusAttributeStandard[statistic - FIRST_FIGHTING]! += count * value;
  return count;
}

export const answers: Answers = {
  'game/actoruseitem': (player, { actorID, itemID, count }) => {
    const hero = heroOf(player, actorID);
    demand(Number.isInteger(count) && count > 0, '数量有误');
    const realCount = eat(player, hero, itemID, Math.min(count, itemCount(player, itemID)));
    demand(realCount > 0, '武将不能再服用了');
    new Ledger(player).item(itemID, -realCount);
    reportDeed(player, 'fruit', realCount);
    reportDeed(player, 'useItem', realCount, itemID);
    hero.fruitObj ??= {};
    hero.fruitObj[itemID] = { count: (hero.fruitObj[itemID]?.count ?? 0) + realCount };
    const { plusAttribute, plusAttributeStandard = [], lv, exp, fruitObj } = hero;
    return { data: { plusAttribute, plusAttributeStandard, hero: { lv, exp, fruitObj }, realCount } };
  },

  'game/actorstarup': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    const { nextClass } = player.realm.tables.$dataClasses[hero.classID]!;
    return promote(player, hero, nextClass || refuse('已是最高星级'));
  },
  'game/actorchangeclass': (player, { actorID, classID }) => {
    const hero = heroOf(player, actorID);
    demand(player.realm.tables.$dataClasses[hero.classID]!.changeClass.includes(classID), '不能转为此职业');
    return promote(player, hero, classID);
  },
  'game/resetactorclass': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    const { $dataClasses, $dataActors } = player.realm.tables;
    demand(actorID !== LEADER, '明月不能重置');
    const first = $dataActors[actorID]!.classId;
    demand(hero.classID !== first, '武将尚未进阶');
    const ledger = new Ledger(player);
    const token = formula(player.realm, formulaIds.classResetToken);
    if (itemCount(player, token)) ledger.item(token, -1);
    else
      ledger.money('yuanbao', -formula(player.realm, formulaIds.classResetPrice, { resetTimes: hero.resetClassTimes }));
    // The player gets back what all stars have cost.
    const stars = $dataClasses[hero.classID]!.classlevel;
    for (let id = first; $dataClasses[id]!.classlevel < stars; id = $dataClasses[id]!.nextClass) {
      advance(ledger, hero, $dataClasses[id]!, 1);
    }
    changeClass(player.realm, hero, first);
    hero.resetClassTimes += 1;
    return { data: { actorData: hero, playerItems: playerItems(ledger), yuanbao: purse(player).yuanbao } };
  },

  'game/actorgradeup': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    demand(hero.gradeLV < HIGHEST_GRADE, '已是最大阶');
    demand(eaten(hero) >= gradeRow(player, hero).fruit, '果子数量不够升阶');
    hero.gradeLV += 1;
    return { data: {} };
  },
  'game/resetactorgrade': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    demand(hero.gradeLV > 0, '武将尚未升阶');
    const ledger = new Ledger(player);
    const token = formula(player.realm, formulaIds.gradeResetToken);
    if (itemCount(player, token)) ledger.item(token, -1);
    else ledger.money('yuanbao', -formula(player.realm, formulaIds.gradeResetPrice));
    const back = player.realm.tables.$seniorfruit.flatMap((row) => {
      const count = row ? hero.plusAttribute[STATISTICS.indexOf(row.type)]! : 0;
      const fruit = row?.fruit.effect.find(({ attribute }) => attribute === 'show');
      return fruit && count ? [{ itemID: fruit.id, count }] : [];
    });
    for (const { itemID, count } of back) {
      new Ledger(player).item(itemID, count);
      delete hero.fruitObj?.[itemID];
    }
    Object.assign(hero, { gradeLV: 0, plusAttribute: Array<number>(STATISTICS.length).fill(0) });
    const { plusAttribute, lv, exp, qualityLV, gradeLV } = hero;
    const { yuanbao } = ledger.moneyTotals;
    return {
      data: {
        actor: { plusAttribute, lv, exp, qualityLV, gradeLV },
        addItems: back,
        playerItems: playerItems(ledger),
        ...(yuanbao !== undefined && { yuanbao }),
      },
    };
  },

  // This route serves the realms of wars, and the next one those of maps.
  'game/actorqualityup': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    const { $qualityUp } = player.realm.tables;
    const price = $qualityUp[hero.qualityLV + 1] ?? refuse('已是最高品质');
    demand(hero.gradeLV >= $qualityUp[hero.qualityLV]!.pinjie, '武将阶数不足');
    const missing = fruitToRise(player, hero) - eaten(hero);
    demand(missing <= 0, `还需服用果子${missing}颗`);
    const ledger = new Ledger(player);
    ledger.money('gold', -(price.gold ?? 0));
    ledger.money('food', -(price.food ?? 0));
    for (const { id, count } of price.items ?? []) ledger.item(id!, -count);
    hero.qualityLV += 1;
    const { gold, food } = purse(player);
    const paid = ledger.itemTotals.map((total) => ({ type: 'item' as const, ...total }));
    return { data: { gold, food, items: paid, actor: hero } };
  },

  // The hero loses the effect of his fruit. Most of it becomes growth with each level, and the player gets boxes for
  // the rest.
  'game/actorQualityUpNew': (player, { actorID }) => {
    const hero = heroOf(player, actorID);
    const { $qualitycontrol, $pinjie } = player.realm.tables;
    demand(actorID !== LEADER && hero.qualityLV <= LAST_BREAK, '该武将不能突破品质');
    demand(hero.gradeLV === HIGHEST_GRADE, '武将需达到九阶');
    const { itcost, reitem } = $qualitycontrol[hero.qualityLV]!;
    const consumed = Math.max(...$pinjie.map((row) => (row?.quality === hero.qualityLV ? row.fruit : 0)));
    demand(eaten(hero) >= consumed, '果子数量不够突破');
    const cost = new Ledger(player);
    cost.money('yuanbao', -(itcost.yuanbao ?? 0));
    for (const { id, count } of itcost.item) cost.item(id, -count);
    const boxes = Math.floor(((eaten(hero) - consumed) / reitem.rate) * reitem.efficiency);
    const back = new Ledger(player);
    back.item(reitem.reitemid, boxes);
    const rate =
      (configValue(player.realm, 'liuweiguochiyigejiadeshuxing') * consumed) / eaten(hero) / LEVELS_TO_REGAIN;
    hero.plusAttributeGrade = hero.plusAttribute.map(
      (fruits, index) => Math.round(((hero.plusAttributeGrade?.[index] ?? 0) + fruits * rate) * 100) / 100,
    );
    Object.assign(hero, {
      qualityLV: hero.qualityLV + 1,
      gradeLV: 0,
      plusAttribute: Array<number>(STATISTICS.length).fill(0),
      fruitObj: {},
    });
    tellOfRise(player, actorID, hero.qualityLV);
    const { yuanbao } = cost.moneyTotals;
    return {
      data: {
        actor: hero,
        changeItems: cost.allTotals,
        addItems: boxes ? [{ itemID: reitem.reitemid, count: boxes }] : [],
        ...(yuanbao !== undefined && { yuanbao }),
      },
    };
  },

  'game/setactorqualitylv': (player, { actorID, qualityLV }) => {
    const hero = heroOf(player, actorID);
    demand(offers.storyQualities[actorID] === qualityLV && hero.qualityLV < qualityLV, '不能提升品质');
    hero.qualityLV = qualityLV;
    return { data: { addItems: [], actor: hero } };
  },
};
