/** The manor: its level, its fields and trees, and the heroes who look after them. */
import type { ManorSpot } from '../../../src/net/routes/farms';
import { MINE_CART } from '../../../src/state/farmTypes';
import { LEADER } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { cropOf } from '../../../world/tables/items/crops';
import { itemIds } from '../../../world/tables/items/ids';
import { timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { type EventPlace, farmAt, farmRecord, isAt, occupy } from './farms';

export const manor = perPlayer('manor', () => ({ level: 1, spots: [] as ManorSpot[] }));

export const spotAt = (player: Player, place: EventPlace): ManorSpot =>
  manor(player).spots.find(isAt(place)) ?? refuse('这块土地尚未开垦');

export const fieldAt = (player: Player, place: EventPlace) =>
  player.realm.tables.$zhuangYuanFiled.find(
    (field) => field?.mapid === place.mapID && field.eventid === place.eventID,
  ) ?? refuse('这里不能开垦');

export const newSpot = ({ mapID, eventID }: EventPlace, type = 0): ManorSpot => ({
  mapID,
  eventID,
  createTime: timeNow(),
  exp: 0,
  level: 1,
  type,
  treeLevel: 0,
});

export function demandIdle(player: Player, place: EventPlace): void {
  demand(!farmAt(player, place), '这里有武将驻守');
}

export function garrison(player: Player, spot: ManorSpot, actors: readonly number[], formationType: number) {
  demand(spot.type, '请先种植作物');
  demandIdle(player, spot);
  demand(actors.length && !actors.includes(LEADER), '请选择明月以外的武将');
  if (spot.type === MINE_CART) return farmRecord(occupy(player, spot, MINE_CART, actors, { formationType }));
  const { outputincreased, itemdroprateincreased: luck } = player.realm.tables.$zhuangYuanFiledData[spot.level]!;
  const bonus = outputincreased + spot.treeLevel - 1 + manor(player).level * offers.MANOR_YIELD;
  return farmRecord(occupy(player, spot, spot.type, actors, { formationType, bonus, luck }));
}

const SEEDLINGS = Array.from(
  { length: itemIds.lastSeedling - itemIds.firstSeedling + 1 },
  (_, index) => itemIds.firstSeedling + index,
);

/** The seedling of a tree. The player gets it back when he removes the tree. */
export const seedlingOf = ({ type, treeLevel }: ManorSpot) =>
  SEEDLINGS.find((id) => cropOf(id)?.treetype === type && cropOf(id)?.level === treeLevel);
