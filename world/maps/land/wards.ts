/** The kinds of quarters that towns are put together from. Each tells where its people stand. */
import { ROWS, type Ward } from './Ward';

export type WardPlan = (ward: Ward) => unknown;

const { upper, lane, lower } = ROWS;

/** Wine, iron, herbs and a bed: every town has one of these. */
export const shops: WardPlan = (ward) =>
  ward
    .back()
    .lane()
    .keepFree([0, lower + 1, 19, 1])
    .put('tavern', 0, upper)
    .put('jars', 4, upper)
    .put('smithy', 5, upper)
    .put('weaponRack', 9, upper)
    .put('granary', 11, upper)
    .put('clothShop', 15, upper)
    .put('inn', 0, lower)
    .put('flowerTub', 5, lower)
    .put('pharmacy', 6, lower)
    .put('baskets', 10, lower)
    .put('teahouse', 11, lower)
    .put('barrel', 15, lower)
    .put(ward.style.trees[0]!, 16, lower)
    .put('bannerPost', 4, lane + 2)
    .put(ward.style.lamp, 10, lane + 2)
    .spot('smith', 6, lane)
    .spot('innkeeper', 3, lower + 1)
    .spot('apothecary', 8, lower + 1)
    .spot('merchant', 13, lane)
    .spot('guest', 16, lane + 1)
    .spot('stroller', 3, lane + 1);

/** The same around a square, with a well in its middle. */
export const shopsAround: WardPlan = (ward) =>
  ward
    .back()
    .pave([4, lane, 15, 5])
    .put('pharmacy', 0, upper)
    .put('tavern', 5, upper)
    .put('jars', 9, upper)
    .put('teahouse', 10, upper)
    .put('smithy', 15, upper)
    .put('inn', 0, lower)
    .keepFree([0, lower + 1, 6, 1])
    .put('well', 11, lane + 3)
    .put('plazaRing', 8, lane + 3)
    .put('clothStall', 13, lane + 4)
    .put('fruitStall', 6, lower + 1)
    .put('grainStall', 11, lower + 1)
    .put('lanternPost', 5, lane + 3)
    .put(ward.style.trees[1]!, 16, lower + 1)
    .put('weaponRack', 17, lane + 2)
    .spot('smith', 17, lane)
    .spot('innkeeper', 3, lower + 1)
    .spot('apothecary', 3, lane)
    .spot('merchant', 9, lower + 1)
    .spot('guest', 12, lane)
    .spot('stroller', 7, lane + 1);

/** Stalls on a paved square. */
export const market: WardPlan = (ward) =>
  ward
    .back()
    .pave([1, 1, 17, 10])
    .put('fruitStall', 2, 3)
    .put('clothStall', 7, 3)
    .put('jarStall', 13, 3)
    .put('grainStall', 2, 9)
    .put('fruitStall', 13, 9)
    .put('plazaRing', 8, 6)
    .put('well', 11, 9)
    .put('cart', 7, 9)
    .put('crates', 6, 3)
    .put('sacks', 5, 9)
    .put('barrel', 12, 3)
    .put(ward.style.lamp, 1, 2)
    .put(ward.style.lamp, 17, 2)
    .put(ward.style.lamp, 1, 10)
    .put(ward.style.lamp, 17, 10)
    .spot('merchant', 4, 4)
    .spot('seller', 14, 4)
    .spot('stroller', 11, 5)
    .spot('child', 6, 6)
    .spot('guest', 10, 9);

/** The hall from which a town is ruled. */
export const court: WardPlan = (ward) =>
  ward
    .back()
    .pave([2, lane, 15, 6])
    .put('courtHall', 6, upper)
    .put('residence', 0, upper)
    .put('residence', 13, upper)
    .put('stoneLionLeft', 5, lane + 1)
    .put('stoneLion', 12, lane + 1)
    .put(ward.style.flag, 3, lane + 1)
    .put(ward.style.flag, 14, lane + 1)
    .put(ward.style.flag, 3, lower)
    .put(ward.style.flag, 14, lower)
    .put('stoneLantern', 6, lower)
    .put('stoneLantern', 11, lower)
    .put(ward.style.trees[0]!, 0, lower)
    .put(ward.style.trees[0]!, 17, lower)
    .spot('lord', 8, lane)
    .spot('guard', 5, lane + 2)
    .spot('guard2', 12, lane + 2)
    .spot('official', 15, lane + 3)
    .spot('guest', 8, lower - 1);

/** A palace that no house comes near: a roof of jade over red walls. It needs the room below the northern wall. */
export const palace: WardPlan = (ward) => {
  ward.pave([1, lane, 18, 6]);
  ward.land
    .wall('jadeRoof', 'palaceWall', ward.area([5, -2, 9, 3]), 1)
    .wall('jadeRoof', 'palaceWall', ward.area([1, 1, 17, 4]), 2);
  return ward
    .row('pineOld', 1, 0, 2, 2)
    .row('pineOld', 14, 0, 2, 2)
    .put('courtHall', 6, upper + 1)
    .put('stoneLionLeft', 4, lane + 1)
    .put('stoneLion', 13, lane + 1)
    .row(ward.style.flag, 2, lane + 3, 2, 14)
    .row(ward.style.flag, 2, lower, 2, 14)
    .row('stoneLantern', 5, lower, 2, 8)
    .put('censer', 7, lower - 2)
    .put('censer', 11, lower - 2)
    .spot('lord', 9, lane + 1)
    .spot('guard', 5, lane + 3)
    .spot('guard2', 13, lane + 3)
    .spot('official', 15, lane + 4)
    .spot('guest', 9, lower);
};

/** The drill ground, where whoever comes finds somebody to fight. */
export const DRILL_REGION = 1;
export const drill: WardPlan = (ward) => {
  ward.land.region(DRILL_REGION, ward.area([1, lane, 17, 6]));
  return ward
    .back()
    .fill('dirt', [1, lane, 17, 5])
    .put('barracks', 0, upper)
    .put('commandTent', 7, upper)
    .put(ward.style.flag, 6, upper)
    .put(ward.style.flag, 10, upper)
    .put(ward.style.tent, 12, upper)
    .put(ward.style.tent, 15, upper)
    .put('plazaRing', 8, lane + 3)
    .put('weaponRack', 1, lower + 1)
    .put('weaponRack', 4, lower + 1)
    .put('warDrum', 7, lower + 1)
    .put('stakes', 11, lower)
    .put('stakes', 13, lower)
    .put('stakes', 15, lower)
    .put('stele', 18, lane + 1)
    .spot('general', 8, lane)
    .spot('stele', 18, lane + 1)
    .spot('captain', 3, lane)
    .spot('recruit1', 11, lane + 3)
    .spot('recruit2', 14, lane + 3)
    .spot('guard', 15, lane + 1);
};

/** Incense and a tower with many roofs. */
export const temple: WardPlan = (ward) =>
  ward
    .back()
    .pave([5, lane, 9, 6])
    .put('pagoda', 1, lane + 1)
    .put('shrine', 7, upper)
    .put('censer', 8, lane + 1)
    .put('censer', 10, lane + 1)
    .put('stoneLantern', 5, lane + 1)
    .put('stoneLantern', 13, lane + 1)
    .put('stoneLantern', 5, lower)
    .put('stoneLantern', 13, lower)
    .put('pineOld', 15, upper)
    .put('pine', 12, 3)
    .put('pineOld', 16, lower)
    .put('pine', 1, lower + 1)
    .put('memorialArch', 7, lower + 1)
    .spot('priest', 9, lane)
    .spot('guest', 7, lane + 3)
    .spot('elder', 15, lane + 1);

/** Boats from everywhere. The water goes on below the southern wall. */
export const harbour: WardPlan = (ward) =>
  ward
    .back()
    .fill('water', [0, 7, 19, 9])
    .lane()
    .put('tavern', 0, upper)
    .put('granary', 5, upper)
    .put('fishRack', 10, upper)
    .put('fishRack', 10, upper - 2)
    .put('hut', 13, upper)
    .put('crates', 9, upper)
    .put('crates', 17, upper)
    .put('barrel', 16, upper)
    .put('pier', 2, 8)
    .put('pier', 2, 10)
    .put('pier', 9, 8)
    .put('pier', 9, 10)
    .put('pier', 15, 8)
    .put('boat', 4, 9)
    .put('boat', 11, 8)
    .put('boat', 6, 11)
    .put('boat', 17, 10)
    .put('raft', 12, 11)
    .put('ropeCoil', 2, 8)
    .spot('fisher', 3, 10)
    .spot('boatman', 10, 9)
    .spot('merchant', 7, lane)
    .spot('guest', 14, lane)
    .spot('child', 12, lane + 1);

/** What war has left of a quarter: charred posts on burnt ground, and grass that comes back from the rims. */
export const ruins: WardPlan = (ward) =>
  ward
    .patch('ash', 6, 4, 5.4, 3.2)
    .patch('ash', 12.6, 6, 5, 3.4)
    .patch('ash', 8, 8, 3, 1.6)
    .put('burntHouse', 2, upper)
    .put('burntHouse', 9, upper - 1)
    .put('burntHouse', 14, 8)
    .put('rubble', 6, upper)
    .put('rubble', 12, 5)
    .put('rubble', 5, 7)
    .put('bareTree', 14, 3)
    .put('stump', 7, 2)
    .put('log', 10, 6)
    .put('boulder', 1, 8)
    .put('grave', 13, 10)
    .put('grave', 15, 10)
    .put('grave', 14, 11)
    .put('stele', 18, 6)
    .put('jar', 8, 7)
    .put('campfire', 8, 9)
    .put('bareTree', 1, lower + 1)
    .put('blossomWhite', 4, lower + 1)
    .put('cart', 9, 8)
    .spot('elder', 7, 9)
    .spot('mourner', 14, 9)
    .spot('child', 10, 9);
