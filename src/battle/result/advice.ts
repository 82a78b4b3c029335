/** Advice after a defeat: ways to become stronger, how far the player's goods suffice for them, and where to go. */
import { Functions } from '../../state/Functions';
import { isGradeForSale } from '../../state/functions/config';
import { currentGrid } from '../../state/functions/heroes';
import { mostStrengthenings } from '../../state/functions/strengthening';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipRow, EquipStats, Table } from '../../state/rows';
import { GEAR_MARKUP } from '../../state/sharedRules';
import { variableIds } from '../../state/variableIds';

interface Advice {
  /** True if the player has everything that is needed. */
  isReady: boolean;
  progress: string;
  where: string;
}

/** Heroes whom the player can line up and strengthen now: none who guard a tree or a mine. */
const heroes = () => ObjectManager.$gameParty.spareMembers();

/** Number of heroes who fight side by side. */
const PLACES = 5;

/** Number of empty places in the line-up for which there are heroes at home. In wars, everybody at home may fight. */
function placesToFill(): number {
  if (GameDataManager.getIsSRPG()) return 0;
  const team = currentGrid().flat().filter(Boolean);
  const idle = heroes().filter((hero) => !team.includes(hero.actorId()));
  return Math.min(PLACES - team.length, idle.length);
}

/**
 * Advises to fill empty places in the line-up: with heroes at home, who don't return to it by themselves from their
 * work, or with those who still guard something. Otherwise it is time to recruit the hero for whom the player has
 * collected the largest share of shards.
 */
function adviseRecruiting(): Advice {
  const party = ObjectManager.$gameParty;
  const missing = placesToFill();
  if (missing > 0) return { isReady: true, progress: `阵中还缺${missing}人\n排上再战`, where: '布阵' };
  const away = party.farmerMembers().length;
  if (away && heroes().length < PLACES)
    return { isReady: true, progress: `${away}人还在驻守\n收取便能归队`, where: '他们驻守之处' };
  const [next] = GameDataManager.$dataActors
    .flatMap((row) => {
      const count = row && !party.containActor(row.id) ? party.soulCount(row.id) : 0;
      return row && count > 0 ? [{ name: row.name, count, needed: row.piece }] : [];
    })
    .sort((a, b) => b.count / b.needed - a.count / a.needed);
  const progress = next ? `${next.name}将魂\n${next.count}/${next.needed}` : '一枚将魂也没有';
  return { isReady: !!next && next.count >= next.needed, progress, where: '各地英灵碑' };
}

/** A hero who can be promoted to his next class. His skills improve with it. */
const heroReadyToRise = () => heroes().find((hero) => hero.canLevelOrTransfer());

/** Number of fruits that teach experience, if they bring the leader to his next level. */
function fruitsForLevel(): number {
  const [leader] = heroes();
  if (!leader || leader.level >= leader.maxLevel() || !Functions.getLeaderCanEatExp()) return 0;
  const fruits = ObjectManager.$gameParty.GetItemNumberById(itemIds.expFruit);
  const isEnough = fruits * Functions.getExpAttributeValue() >= leader.nextLevelExp() - leader.currentExp();
  return isEnough ? fruits : 0;
}

function adviseRising(): Advice {
  const hero = heroReadyToRise();
  if (hero) return { isReady: true, progress: `${hero.name}\n可以升职了`, where: '武将 · 升职' };
  const fruits = fruitsForLevel();
  if (fruits) return { isReady: true, progress: `${fruits}枚经验果\n吃了能升级`, where: '武将 · 属性' };
  const [next] = heroes()
    .flatMap((other) =>
      other.getNextClass().map(({ levellLimit }) => ({ name: other.name, left: levellLimit - other.level })),
    )
    .filter(({ left }) => left > 0)
    .sort((a, b) => a.left - b.left);
  const progress = next ? `${next.name}\n再升${next.left}级` : '攒够将魂再来';
  return { isReady: false, progress, where: '武将 · 升职' };
}

function adviseTraining(): Advice {
  const hero = heroReadyToRise();
  return {
    isReady: !!hero,
    progress: hero ? `${hero.name}升职\n技能随之增强` : '技能随升职增强',
    where: '武将 · 技能',
  };
}

const priceOf = ({ price }: Pick<EquipRow, 'price'>) => price * GEAR_MARKUP;

/**
 * Advises the leader to fill an empty slot from the bag. Otherwise advises to buy the cheapest piece of equipment on
 * sale that is better than what he wears.
 */
function adviseBuying(): Advice {
  const [leader] = heroes();
  const equipment = leader?.equips() ?? [];
  const fillsSlot = (piece: EquipStats) =>
    !equipment.some((worn) => worn?.etypeId === piece.etypeId) && !!leader?.canEquip(piece);
  if (ObjectManager.$gameParty.equipItems().some(fillsSlot))
    return { isReady: true, progress: '背包里有现成的\n穿上再战', where: '武将 · 属性' };
  const steps = Number(GameDataManager.gameVariables.value(variableIds.progress));
  const betterPrices = <Row extends EquipRow>(rows: Table<Row>) =>
    rows.flatMap((row) => {
      const old = equipment.find((piece) => piece?.etypeId === row?.etypeId);
      const isBetter = row && row.price > (old?.price ?? 0);
      return isBetter && isGradeForSale(row.basiclevel, steps) ? [priceOf(row)] : [];
    });
  const price = Math.min(...betterPrices(GameDataManager.$dataWeapons), ...betterPrices(GameDataManager.$dataArmors));
  const missing = price - ObjectManager.$gameParty.gold();
  const progress =
    missing <= 0 ? '铜币够添一件\n更好的' : Number.isFinite(missing) ? `还差${missing}铜币` : '已是最好的了';
  return { isReady: missing <= 0, progress, where: '各城铁铺' };
}

/** Number of times that a piece can still be upgraded. */
const upgradesLeft = (piece: EquipStats) => mostStrengthenings(piece) + 1 - (piece.lv ?? 1);

/** Number of times that the player can currently afford to upgrade a piece. */
function affordableTimes(piece: EquipStats): number {
  const spent = new Map<string, number>();
  const canPay = (level: number) =>
    Functions.equipLevelUpResources(piece, level).every(({ itemID, type, count }) => {
      const owned =
        itemID === itemIds.coins
          ? ObjectManager.$gameParty.gold()
          : ObjectManager.$gameParty.numItemsUseType(Number(itemID), type);
      const sum = (spent.get(`${type}/${itemID}`) ?? 0) + count;
      spent.set(`${type}/${itemID}`, sum);
      return (owned ?? 0) >= sum;
    });
  const level = piece.lv ?? 1;
  const maximum = upgradesLeft(piece);
  let times = 0;
  while (times < maximum && canPay(level + times)) times++;
  return times;
}

/** Number of upgrades that make a difference in a fight. Fewer are enough for a piece that can't take as many. */
const WORTH_A_WALK = 3;

function adviseForging(): Advice {
  const pieces = heroes().flatMap((hero) => hero.equips() as EquipStats[]);
  const upgradable = pieces.filter((piece) => piece && upgradesLeft(piece) > 0);
  const piece = upgradable.find(
    (candidate) => affordableTimes(candidate) >= Math.min(WORTH_A_WALK, upgradesLeft(candidate)),
  );
  const progress = piece ? `${piece.name}\n可以强化了` : upgradable.length ? '材料还差一些' : '先添一件兵器';
  return { isReady: !!piece, progress, where: '背包 · 强化' };
}

export const advice = {
  recruit: adviseRecruiting,
  stars: adviseRising,
  skills: adviseTraining,
  buying: adviseBuying,
  forging: adviseForging,
};
