/** Expensive goals for which the visitor saves: the next posts, a better quality for a hero, a larger manor. */
import { heroes } from '../../../server/player/heroes/heroes';
import { manor } from '../../../server/player/lands/manor';
import { profile } from '../../../server/player/profile';
import { LEADER } from '../../../src/state/ids';
import type { IdCount } from '../../../src/state/rows';
import { itemIds } from '../../../world/tables/items/ids';
import type { Visitor } from '../Visitor';

/** A goal counts as near if it costs at most this many times what the visitor has. He doesn't save for others yet. */
const IN_REACH = 2;
const HIGHEST_GRADE = 9;

const priced = (gold: number, food: number, yuanbao: number, items: readonly IdCount[]): IdCount[] =>
  [
    { id: itemIds.coins, count: gold },
    { id: itemIds.food, count: food },
    { id: itemIds.yuanbao, count: yuanbao },
    ...items,
  ].filter(({ count }) => count);

function goals(visitor: Visitor): IdCount[][] {
  const { $guanzhiwen, $guanzhiwu, $zhuangYuanLevelUpControl, $qualitycontrol } = visitor.player.realm.tables;
  const { civilianPostId, militaryPostId } = visitor.look(profile);
  const posts = visitor.has('GuanZhi') ? [$guanzhiwen[civilianPostId + 1], $guanzhiwu[militaryPostId + 1]] : [];
  const house = visitor.has('ZhuangYuan') ? $zhuangYuanLevelUpControl[visitor.look(manor).level + 1] : undefined;
  const ripe = visitor
    .look((player) => Object.values(heroes(player)))
    .filter(({ actorID, gradeLV, qualityLV }) => actorID !== LEADER && gradeLV === HIGHEST_GRADE && qualityLV < 5);
  return [
    ...posts.flatMap((row) => (row ? [priced(row.gold, row.food, 0, row.items)] : [])),
    ...(house ? [priced(house.gold, 0, house.yuanbao, house.items)] : []),
    ...ripe.map(({ qualityLV }) => {
      const { yuanbao = 0, item } = $qualitycontrol[qualityLV]!.itcost;
      return priced(0, 0, yuanbao, item);
    }),
  ];
}

/** Amount of a thing that the visitor keeps for his near goals. */
export function savedFor(visitor: Visitor, item: number): number {
  const near = goals(visitor).filter((goal) => goal.every(({ id, count }) => count <= visitor.count(id) * IN_REACH));
  return Math.max(0, ...near.flatMap((goal) => goal.flatMap(({ id, count }) => (id === item ? [count] : []))));
}

/** Amount of a thing that is still missing for the visitor's goals. */
export const missing = (visitor: Visitor, item: number): number =>
  Math.max(0, ...goals(visitor).flatMap((goal) => goal.flatMap(({ id, count }) => (id === item ? [count] : [])))) -
  visitor.count(item);
