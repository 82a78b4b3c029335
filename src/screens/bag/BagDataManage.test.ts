import { beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { equipRecord, newGame, ownHeroes } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EffectRow, EquipInstance, EquipRow } from '../../state/rows';
import { BagDataManage } from './BagDataManage';
import type { EquipsItemData } from './queries/types';

const bag = BagDataManage.getInstance();
let number = 0;

beforeEach(() => {
  newGame();
  number = 0;
});

const piece = (type: 'weapon' | 'armor', itemID: number, own: Partial<EquipInstance> = {}) =>
  equipRecord(++number, { type, itemID, ...own });
const gains = (...pieces: EquipInstance[]) => ObjectManager.$gameParty.addEquipsFromServer(pieces);
const weapon = (changes: Partial<EquipRow>) => Object.assign(GameDataManager.$dataWeapons[5]!, changes);

it('lists no hero whose last shards have just been spent', () => {
  const party = ObjectManager.$gameParty;
  for (const [actorid, count] of [
    [3, 5],
    [3, 0],
    [4, 2],
  ] as const)
    party.resetSoul({ actorid, count });
  expect(bag.getAllSoulData().map(({ id, count }) => [id, count])).toEqual([[4, 2]]);
});

describe('equipment', () => {
  it('stands by slot, star, id and level, worn pieces first', () => {
    weapon({ star: 5 });
    gains(piece('armor', 3), piece('weapon', 2), piece('weapon', 5, { lv: 2 }), piece('weapon', 5, { lv: 9 }));
    const [hero] = ownHeroes(1);
    hero!.resetEquips([piece('weapon', 2)]);
    const all = bag.getAllEquipData().map(({ id, lv, palyerid }) => [id, lv, palyerid]);
    expect(all[0]).toEqual([2, 1, 1]);
    expect(all.slice(-4)).toEqual([
      [5, 9, undefined],
      [5, 2, undefined],
      [2, 1, undefined],
      [3, 1, undefined],
    ]);
    expect(bag.getChangeTypeEquipData(3, 0, 0)).toEqual([]);
  });

  it('tells a worn armour from a weapon of the same id', () => {
    const [hero] = ownHeroes(1);
    hero!.resetEquips([piece('weapon', 2), piece('armor', 2)]);
    const armour = bag.getUseEquipData().find(({ itemtype }) => itemtype === 'armor')!;
    const before = { ...armour };
    hero!.equips().find((worn) => worn?.selfID === armour.selfID)!.lv = 7;
    expect(bag.getNewEquip(armour)).toEqual({ ...before, lv: 7 });
  });

  it('is better only than what a hero who may wear it has', () => {
    const [hero] = ownHeroes(1);
    const [plain, good] = [2, 5];
    for (const id of [plain, good]) Object.assign(GameDataManager.$dataWeapons[id]!, { wtypeId: 1, atk: id });
    gains(piece('weapon', good));
    const [found] = bag.getNotUseEquipData() as [EquipsItemData];
    const isBetterThan = (worn: number) => {
      hero!.resetEquips([piece('weapon', worn)]);
      return bag.isBetter(found, hero!);
    };
    expect([isBetterThan(plain), isBetterThan(good)]).toEqual([true, false]);
    found.wtypeId = 99;
    expect(isBetterThan(plain)).toBe(false);
  });

  it('gives back what strengthening has cost: all of it when restored, a part when taken apart', () => {
    weapon({ price: 101 });
    gains(piece('weapon', 5, { lv: 3 }), piece('weapon', 5));
    GameDataManager.$qianghua = [1, 2].map((level) => ({ ...GameDataManager.$qianghua[1], level })) as never;
    for (const row of GameDataManager.$qianghua) {
      Object.assign(row!, { quality: GameDataManager.$dataWeapons[5]!.quality, etypeId: 1, gold: 50, food: 0 });
      row!.items = [{ id: 65, count: 3 }];
    }
    const [strong, plain] = bag.getNotUseEquipData() as [EquipsItemData, EquipsItemData];
    const counts = (pieces: EquipsItemData[], restored: boolean) =>
      bag.getRewardsListForEuqips(pieces, restored).map(({ itemID, count }) => [itemID, count]);
    expect(counts([strong], true)).toEqual([
      [97, 201],
      [65, 6],
    ]);
    expect(counts([strong, strong, plain], false)).toEqual([
      [97, 503],
      [65, 6],
    ]);
  });
});

describe('effects', () => {
  const row = (seid: number, changes: Partial<EffectRow> = {}) =>
    ({ seid, randomType: 1, sename: '名', Info: '甲&乙&丙', effectType: 2, traits: [], ...changes }) as EffectRow;

  it('offers only other effects for recasting, and no more than there are', () => {
    const traits = [{ code: 21, dataId: 0, value: 0, valuemin: 0.05, valuemax: 0.1 }];
    GameDataManager.$randomeffect = [
      null,
      row(1),
      row(2, { traits }),
      row(3, { traits }),
      row(4, { randomType: 2 }),
    ] as never;
    const own = { randomeffect: [1, 1], randomEffects: [{ seid: 1, randomType: 1, traits: [] }] } as never;
    setRandom(5);
    const drawn = bag.getRandomResetAttributeEffect(own, 10);
    setRandom();
    expect(drawn.map(({ effect }) => effect.seid).sort()).toEqual([2, 3]);
    for (const { value, effectValue } of drawn) {
      expect(value).toBeGreaterThanOrEqual(5);
      expect(value).toBeLessThanOrEqual(10);
      expect(effectValue).toBe(value / 100);
    }
    expect(bag.getRandomResetAttributeEffect({ randomeffect: [] } as never, 10)).toEqual([]);
  });

  it('of a suit are listed for every piece that is worn, but count only for opened ones', () => {
    const [suit] = GameDataManager.$suiteffect.filter((found) => !!found);
    const ids = { weapon: Number(suit!.weapon.split('&')[0]), armor: suit!.armor.split('&').map(Number) };
    const [hero] = ownHeroes(1);
    hero!.resetEquips([
      piece('weapon', ids.weapon, { suitEffect: 1 }),
      piece('armor', ids.armor[0]!, { suitEffect: 1 }),
      piece('armor', ids.armor[3]!),
      piece('armor', ids.armor[4]!),
    ]);
    const worn = bag.getUseEquipData();
    expect(worn).toHaveLength(4);
    expect(bag.getActorTakeEquipSuitEffect(hero!.equips())).toHaveLength(1);
    expect(bag.getTakeSuitEffect(worn[0]!)).toHaveLength(2);
    expect(bag.getSuitEffect(worn[0]!)).toHaveLength(3);
    expect(bag.getTakeSuitEffect(worn.find(({ suitEffect }) => !suitEffect)!)).toBeNull();
    // An armour that only shares its id with the suit's weapon is no part of the suit.
    hero!.resetEquips([null, piece('armor', ids.armor[0]!, { suitEffect: 1 }), piece('armor', ids.weapon)] as never);
    expect(bag.getTakeSuitEffect(bag.getUseEquipData().find(({ suitEffect }) => suitEffect)!)).toEqual([]);
  });
});
