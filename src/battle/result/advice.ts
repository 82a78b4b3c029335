/** Ways to come back stronger after a defeat, as far as the player's goods allow them, and where to find them. */
import { Functions } from '../../state/Functions';
import { mostStrengthenings } from '../../state/functions/strengthening';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipRow, EquipStats, Table } from '../../state/rows';
import { GEAR_MARKUP } from '../../state/sharedRules';

export interface Advice {
  /** True when the player has all that it takes. */
  isReady: boolean;
  now: string;
  where: string;
}

const party = () => ObjectManager.$gameParty;
const heroes = () => party().allMembers();

/** Advises to recruit the hero for whom the fewest shards are missing. */
function recruiting(): Advice {
  const own = new Set(heroes().map((hero) => hero.actorId()));
  const [next] = GameDataManager.$dataActors
    .flatMap((row) => {
      const count = row && !own.has(row.id) ? party().soulCount(row.id) : 0;
      return row && count > 0 ? [{ name: row.name, count, needed: row.piece }] : [];
    })
    .sort((a, b) => b.count / b.needed - a.count / a.needed);
  const now = next ? `${next.name}将魂\n${next.count}/${next.needed}` : '一枚将魂也没有';
  return { isReady: !!next && next.count >= next.needed, now, where: '各地英灵碑' };
}

/** A hero who can rise to his next class; skills grow with it. */
const riser = () => heroes().find((hero) => hero.canLevelOrTransfer());

function rising(): Advice {
  const hero = riser();
  if (hero) return { isReady: true, now: `${hero.name}\n可以升职了`, where: '武将 · 升职' };
  const [next] = heroes()
    .flatMap((one) => one.getNextClass().map(({ levellLimit }) => ({ name: one.name, left: levellLimit - one.level })))
    .filter(({ left }) => left > 0)
    .sort((a, b) => a.left - b.left);
  const now = next ? `${next.name}\n再升${next.left}级` : '攒够将魂再来';
  return { isReady: false, now, where: '武将 · 升职' };
}

function training(): Advice {
  const hero = riser();
  return { isReady: !!hero, now: hero ? `${hero.name}升职\n技能随之增强` : '技能随升职增强', where: '武将 · 技能' };
}

const priceOf = ({ price }: Pick<EquipRow, 'price'>) => price * GEAR_MARKUP;

/** Advises to buy the cheapest piece that is better than the leader's own in its place. */
function buying(): Advice {
  const worn = heroes()[0]?.equips() ?? [];
  const better = <Row extends EquipRow>(rows: Table<Row>) =>
    rows.flatMap((row) => {
      const old = worn.find((piece) => piece?.etypeId === row?.etypeId);
      return row && row.price > (old?.price ?? 0) ? [priceOf(row)] : [];
    });
  const price = Math.min(...better(GameDataManager.$dataWeapons), ...better(GameDataManager.$dataArmors));
  const left = price - party().gold();
  const now = left <= 0 ? '铜币够添一件\n更好的' : Number.isFinite(left) ? `还差${left}铜币` : '已是最好的了';
  return { isReady: left <= 0, now, where: '各城铁铺' };
}

/** Number of times that the player can strengthen a piece now. */
function affordableTimes(piece: EquipStats): number {
  const spent = new Map<string, number>();
  const canPay = (level: number) =>
    Functions.equipLevelUpResources(piece, level).every(({ itemID, type, count }) => {
      const owned = itemID === itemIds.coins ? party().gold() : party().numItemsUseType(Number(itemID), type);
      const sum = (spent.get(`${type}/${itemID}`) ?? 0) + count;
      spent.set(`${type}/${itemID}`, sum);
      return (owned ?? 0) >= sum;
    });
  const level = piece.lv ?? 1;
  const most = mostStrengthenings(piece) - (level - 1);
  let times = 0;
  while (times < most && canPay(level + times)) times++;
  return times;
}

/** Fewer strengthenings make no difference in a fight. */
const WORTH_A_WALK = 3;

function forging(): Advice {
  const pieces = heroes().flatMap((hero) => hero.equips() as EquipStats[]);
  const open = pieces.filter((piece) => piece && (piece.lv ?? 1) - 1 < mostStrengthenings(piece));
  const piece = open.find((one) => affordableTimes(one) >= WORTH_A_WALK);
  const now = piece ? `${piece.name}\n可以强化了` : open.length ? '材料还差一些' : '先添一件兵器';
  return { isReady: !!piece, now, where: '背包 · 强化' };
}

export const advice = { recruit: recruiting, stars: rising, skills: training, buying, forging };
