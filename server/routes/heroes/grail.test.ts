import { beforeEach, expect, it } from 'vitest';
import { LEADER } from '../../../src/state/ids';
import { itemIds } from '../../../world/tables/items/ids';
import { items, purse } from '../../player/goods/goods';
import { magicWeapons } from '../../player/heroes/grail';
import { heroOf } from '../../player/heroes/heroes';
import { loosePlayer } from '../../player/testing';
import type { Player } from '../../Realm';
import { answers } from './grail';

let player: Player;
const [SWORD, RING] = [1, 2];
const apiVersion = 440;
/** Skills of the sword. The first one needs no other skill, and the sixth needs the first two. */
const FIRST = 1;
const SECOND = 2;
const SIXTH = 6;

const raise = (grailID: number, times = 1) => {
  for (let level = 0; level < times; level++)
    answers['grail/grailLevelUp']!(player, { apiVersion, grailType: SWORD, grailID });
};
const breaks = (grailID: number) =>
  answers['grail/grailBreakThrough']!(player, { apiVersion, grailType: SWORD, grailID });
const bonus = () => heroOf(player, LEADER).grailAddAttr!;

beforeEach(() => {
  player = loosePlayer('map');
  magicWeapons(player).weapons[1].energy = 1_000_000;
});

it('energy comes from goods, as much as the client has foretold', () => {
  items(player)[itemIds.expFruit] = 7;
  const fill = (itemID: number, number: number) =>
    answers['grail/grailPowerGet']!(player, { apiVersion, grailType: RING, itemList: [{ itemID, number }] });
  expect(fill(itemIds.expFruit, 7)).toMatchObject({ changeItems: [{ itemID: itemIds.expFruit, count: 0 }] });
  expect(magicWeapons(player).weapons[2].energy).toBe(14);
  for (const [item, count] of [
    [itemIds.expFruit, 1],
    [itemIds.strengthenStone, 1],
    [itemIds.expFruit, -5],
  ] as const)
    expect(() => fill(item, count)).toThrow();
  magicWeapons(player).weapons[2].level = player.realm.tables.$grailcost.length - 1;
  items(player)[itemIds.expFruit] = 5;
  expect(() => fill(itemIds.expFruit, 5)).toThrow('满级');
});

it('a skill rises to the end of its stage, breaks through for goods, and strengthens the leader', () => {
  expect(() => raise(SIXTH)).toThrow('前置');
  raise(FIRST, 10);
  raise(SECOND);
  raise(SIXTH);
  expect(() => raise(FIRST)).toThrow('突破');
  expect(() => breaks(FIRST)).toThrow('不足');
  items(player)[itemIds.grailCore] = 2;
  purse(player).gold = 20_000;
  expect(() => breaks(SECOND)).toThrow('不能突破');
  // The client must hear that the purse is empty now.
  const spent = [itemIds.coins, itemIds.grailCore].map((itemID) => ({ itemID, count: 0 }));
  expect(breaks(FIRST)).toMatchObject({ changeItems: spent });
  const before = bonus().growAttr[2]!;
  expect(before).toBeGreaterThan(0);
  raise(FIRST);
  expect(bonus().growAttr[2]).toBeGreaterThan(before);
  answers['grail/grailSet']!(player, { apiVersion, grailType: RING });
  expect(bonus()).toMatchObject({ growAttr: [0, 0, 0, 0, 0, 0, 0, 0], skillAdd: [] });
});
