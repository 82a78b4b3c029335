/** Lands and work: fields of the manor, farms of the towns, mines that players take from each other, and training. */
import { farms } from '../../../server/player/lands/farms';
import { manor } from '../../../server/player/lands/manor';
import { mineAt } from '../../../server/player/lands/mines';
import { BattleType } from '../../../src/state/battleTypes';
import { mapIds } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { kindHeldAt } from '../../../world/maps/events/holdings';
import { maps } from '../../../world/maps/index';
import { troopId } from '../../../world/tables/battle/troops';
import { crops } from '../../../world/tables/items/crops';
import { itemIds } from '../../../world/tables/items/ids';
import { placeIds } from '../../../world/tables/places';
import { chanceToWin, type Visitor } from '../Visitor';
import { placeLevel } from './story';

/** Number of the manor's shop. */
const SEEDS = 8;
const FIELDS = 12;
const FRUIT_TREES = crops.flatMap(([, kind], index) =>
  kind > 3 && kind < 10 ? itemIds.firstSeedling + index * 4 : [],
);

export function harvests(visitor: Visitor, maps: (mapID: number) => boolean): void {
  for (const { mapID, eventID, until } of visitor.look((player) => farms(player).held))
    if (until <= Date.now() && maps(mapID)) visitor.ask('farmland/receivefarmland', { mapid: mapID, eventID });
}

/** Opens fields, plants different trees, and leaves a hero at each. */
export function plants(visitor: Visitor): void {
  for (let eventID = 1; eventID <= FIELDS; eventID++) {
    const field = { mapID: mapIds.manor, eventID };
    const [hero] = visitor.idle;
    if (!hero) return;
    const isOpen = () => visitor.look((player) => manor(player).spots.some((spot) => spot.eventID === eventID));
    if (!isOpen()) visitor.ask('farmland/openfarmland', field);
    if (!isOpen()) continue;
    const seedling = FRUIT_TREES[eventID % FRUIT_TREES.length]!;
    const isEmpty = visitor.look((player) =>
      manor(player).spots.some((spot) => spot.eventID === eventID && !spot.type),
    );
    const tree = offers.goodsOf(SEEDS, 0).find(({ itemID }) => itemID === seedling)!;
    if (
      isEmpty &&
      (visitor.count(seedling) || visitor.ask('shop/buyitem', { shopID: SEEDS, id: tree.id, labelIndex: 0 }))
    )
      visitor.ask('farmland/planttrees', { ...field, itemID: seedling });
    if (visitor.count(itemIds.fertiliser)) visitor.ask('farmland/useitems', { ...field, count: 1 });
    visitor.ask('farmland/protectfarmland', { ...field, actorIDArray: [hero], actorformation: 0 });
  }
}

/** Fights for the farms near the beginning, which ruffians hold. */
export async function takesFarms(visitor: Visitor): Promise<void> {
  for (const mapID of [placeIds.zhuoxian, placeIds.xinye]) {
    for (const event of maps.get(mapID)!.events) {
      const [hero] = visitor.idle;
      if (!event || !hero || !kindHeldAt(event)) continue;
      const place = { mapID, eventID: event.id, farmType: kindHeldAt(event), troopID: troopId(mapID, 'patrol') };
      await visitor.fights(BattleType.FARM, chanceToWin(visitor.level - placeLevel(mapID)), {
        ...place,
        heroformation: [[hero]],
      });
    }
  }
}

const MINES = [
  [mapIds.woodMine, itemIds.wood],
  [mapIds.earthMine, itemIds.stone],
  [mapIds.goldMine, itemIds.coins],
] as const;
const ENOUGH = 1000;

/** Takes one mine on each island whose goods are scarce: a free one, or that of a weaker player. */
export async function digs(visitor: Visitor): Promise<void> {
  for (const [mapID, item] of MINES) {
    if (item !== itemIds.coins && visitor.count(item) > ENOUGH) continue;
    for (const event of maps.get(mapID)!.events) {
      const [hero] = visitor.idle;
      if (!event || !kindHeldAt(event) || !hero) continue;
      const place = { mapID, eventID: event.id };
      const holder = visitor.look((player) => mineAt(player, place)?.holder.uid ?? 0);
      if (holder === visitor.player.uid) break;
      const chance = holder ? visitor.chanceAgainst(holder) : chanceToWin(visitor.level - placeLevel(mapID));
      const fight = { ...place, farmType: kindHeldAt(event), heroformation: [[hero]] };
      if (chance > 0.5 && (await visitor.fights(BattleType.PUBLIC_FARM, chance, fight))) break;
    }
  }
}

export function trains(visitor: Visitor): void {
  const [student] = visitor.idle;
  const slot = { mapID: mapIds.houses, eventID: 1 };
  visitor.ask('exercise/unlockposition', slot);
  if (student) visitor.ask('exercise/startexercisenew', { data: [{ ...slot, actorID: student }] });
}
