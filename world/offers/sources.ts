/**
 * Tells at the end of each thing's text where it can be found. The hints come from the offers themselves, so they are
 * always right.
 */
import { MINE_CART } from '../../src/state/farmTypes';
import type { ItemRow, RewardObject, Table } from '../../src/state/rows';
import { each, rowsOf } from '../tables/build';
import { itemChanges } from '../tables/equipment/costs';
import { camps } from '../tables/features/drill/camps';
import { passLevels } from '../tables/features/pass';
import { gifts, shopNames, shops } from '../tables/features/shops';
import { itemIds } from '../tables/items/ids';
import { items } from '../tables/items/items';
import { bossTiers } from './bosses';
import { dailyBoxes, dailyTasks, signInRewards } from './days';
import { festivalShops, wheels } from './festivals';
import { FIRST_PUBLIC_MINE, farmPlans } from './lands/farms';
import { pocketsAt } from './pockets';
import type { GameMode } from './realms';
import { arenaTiers } from './rivals';
import { goodsOf } from './shopGoods';
import { towerPrize } from './tower';

/** Who sells the wares of a shop that has no house of its own. Nobody would find it by its name. */
const SELLERS: Partial<Record<(typeof shopNames)[number], string>> = {
  杂货铺: '涿县走方货郎',
  名将堂: '酒肆招贤使',
  演武阁: '演武场商人',
  农具铺: '庄园农具匠',
  讨伐所: '青龙潭讨伐榜',
};

/** Most places that a hint names. */
const MOST = 3;
const LABELS = [0, 1];
/** Examples of a tower floor or a soldier's level, one for each kind of prize. */
const FLOORS = [1, 30];

const given = (rewards: readonly Pick<RewardObject, 'items'>[]) =>
  rewards.flatMap((reward) => (reward.items ?? []).flatMap(({ id }) => id ?? []));
const sold = (goods: readonly { type: string; itemID: number }[]) =>
  goods.flatMap(({ type, itemID }) => (type === 'item' ? [itemID] : []));

/** Places with the things that they give. A hint names the first ones, so easy places come first. */
const places: readonly (readonly [place: string, ids: readonly number[]])[] = [
  ['充值', [itemIds.ballot]],
  ...rowsOf(shops).map(({ id }) => {
    const name = shopNames[id - 1]!;
    return [SELLERS[name] ?? name, LABELS.flatMap((label) => sold(goodsOf(id, label)))] as const;
  }),
  ['战场缴获', FLOORS.flatMap((level) => pocketsAt(level).things)],
  ...rowsOf(camps).map((camp) => [`营寨${camp.name}`, [camp.Mainresourcesid]] as const),
  ['庄园矿山', [farmPlans[MINE_CART]!.item]],
  ...Object.entries(farmPlans).flatMap(([id, { name, item }]) =>
    Number(id) < FIRST_PUBLIC_MINE ? [[name, [item]] as const] : [],
  ),
  ['镇念塔', given(FLOORS.map(towerPrize))],
  ['每日任务', given([...dailyTasks, ...dailyBoxes])],
  ['签到', given(signInRewards)],
  ['演武场排名', given(arenaTiers)],
  ['讨伐战魂', given(bossTiers)],
  ...rowsOf(gifts).map((gift) => [items[gift.itemid]!.name, given([gift])] as const),
  ...rowsOf(itemChanges).map(({ itemid, changeto }) => [`${items[itemid]!.name}合成`, [changeto]] as const),
  ['战令', given(rowsOf(passLevels).flatMap(({ basetask, advtask }) => [basetask, advtask]))],
  [
    '限时活动',
    [
      ...Object.values(festivalShops).flatMap(sold),
      ...given(Object.values(wheels).flatMap(({ prizes }) => prizes.map(({ reward }) => reward))),
    ],
  ],
];

/** Places that realms of wars don't have. */
const ONLY_ON_MAPS = /^(战场缴获|镇念塔|每日任务|[金木水火土]矿)$/;

/** Things without a hint, because every player knows how to get them. */
const KNOWN: readonly number[] = [itemIds.coins, itemIds.food, itemIds.yuanbao];

export function withSources(table: Table<ItemRow>, mode: GameMode): Table<ItemRow> {
  const found = new Map<number, Set<string>>();
  const open = places.filter(([place]) => mode === 'map' || !ONLY_ON_MAPS.test(place));
  for (const [place, ids] of open) for (const id of ids) found.set(id, (found.get(id) ?? new Set()).add(place));
  const told = (id: number) => [...(found.get(id) ?? [])].slice(0, MOST).join('、');
  return each(table, (row) => {
    const source = KNOWN.includes(row.id) ? '' : told(row.id);
    if (!source) return row;
    const hint = `\n可得自${source}。`;
    return { ...row, source, description: row.description + hint, info: row.info + hint };
  });
}
