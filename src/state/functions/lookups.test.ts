import { beforeEach, describe, expect, it } from 'vitest';
import { formation, newGame, ownHeroes } from '../../party/testing';
import { Functions } from '../Functions';
import { GameDataManager } from '../GameDataManager';
import { ObjectManager } from '../ObjectManager';
import { MilkData } from '../play/MilkData';

beforeEach(() => newGame());

it.each([
  [undefined, true],
  ['1', true],
  ['true', true],
  ['0', false],
  ['2', false],
])('mode %s is map mode: %s', (value, expected) => {
  GameDataManager.$gameConfig = (value ? [{ key: 'UIshiyongbanben', value }] : []) as never;
  expect(Functions.isRPG()).toBe(expected);
});

it('configuration, formulas and texts have default values', () => {
  const { $gameConfig, $gongshi, $ChineseString } = GameDataManager;
  $gameConfig.push({ key: '价', value: '3*4' });
  $gongshi.splice(0, $gongshi.length, null, { id: 1, type: '74', gongshi: 'hp' });
  $ChineseString.push({ id: 59, array: [{ index: 4, content: '' }] });
  GameDataManager.$gameConfig = [...$gameConfig] as never;
  expect([Functions.getConfigValue('价'), Functions.getConfigValue('无')]).toEqual([12, 0]);
  expect([74, 75, 76].map((type, index) => Functions.getFormula(type, ['', 'mp', ''][index]))).toEqual(['hp', 'mp', 0]);
  expect(Functions.getMultilingualString(59, 4, '剧情获得')).toBe('剧情获得');
});

describe('reward lists', () => {
  it('have a fixed order, with all values of each entry', () => {
    ownHeroes(1, 2);
    const [weapon, armor] = [GameDataManager.$dataWeapons[1]!, GameDataManager.$dataArmors[1]!];
    const list = Functions.getRewardItems({
      exp: [{ id: 2, count: 50 }],
      milks: [
        { a: 2, b: 1, delta: 3 },
        { a: 99_999, b: 1, delta: 3 },
      ],
      items: [{ itemID: 308, count: 2 } as never],
      armorpiece: [{ id: 1, count: 4 }],
      weapons: [
        { id: 1, count: 1, selfID: 31 },
        { id: 1, count: 1, selfID: 32 },
      ],
      food: 0,
      gold: 9999,
      addGold: 120,
    });
    expect(list.map(({ type, itemID, count, selfID }) => [type, itemID, count, selfID])).toEqual([
      ['item', 97, 120, undefined],
      ['weapon', 1, 1, 31],
      ['weapon', 1, 1, 32],
      ['armorpiece', 1, 4, undefined],
      ['item', 308, 2, undefined],
      ['milk', 2, 3, undefined],
      ['exp', 2, 50, undefined],
    ]);
    expect([list[1]!.name, list[3]!.name]).toEqual([weapon.name, armor.name]);
    expect(list.at(-1)).toMatchObject({ name: '刘备经验', headBGImage: expect.stringContaining('border01.png') });
  });

  it('contain losses, but no price in premium currency', () => {
    const amounts = (reward: object) => Functions.getRewardItems(reward).map(({ count }) => count);
    expect([amounts({ yuanbao: 50 }), amounts({ gold: -50 }), amounts({ addyuanbao: 5 })]).toEqual([[], [-50], [5]]);
  });
});

describe('equipment', () => {
  const base = { selfID: 5, specialEffectID: 0, fixEffect: [], randomEffects: [] };
  const row = (newequip: 0 | 1) => ({
    ...structuredClone(GameDataManager.$dataWeapons[1]!),
    newequip,
    mp: 7,
    hpup: 4,
    traits: [{ code: 21, dataId: 2, value: 1 }],
  });

  it('multiplies older values by the level, and adds growth to newer ones', () => {
    const older = { ...base, lv: 3, baseAttribute: [10, -1, 5, 0, 0, 0, 0, 0] };
    expect(Functions.changeDataAttribute(row(0), older).params).toEqual([30, 7, 15, 0, 0, 0, 0, 0]);
    const newer = { ...base, lv: 6, baseAttribute: [50, -1, -1, -1, -1, -1, -1, -1] };
    expect(Functions.changeDataAttr2(row(1), newer)).toMatchObject({ hp: 70, mp: 7, selfID: 5, lv: 6 });
    expect(Functions.changeDataAttr2(row(1), { ...newer, baseAttribute: [] }).hp).toBe(row(1).hp);
  });

  it('gets the traits of its effects; in map mode, newer pieces lose those of their row', () => {
    const effect = { seid: 1, traits: [{ code: 22, dataId: 0, value: 0.1 }] };
    const piece = { ...base, lv: 1, baseAttribute: [], fixEffect: [null as never, effect] };
    const codes = () =>
      [Functions.changeDataAttribute(row(0), piece), Functions.changeDataAttr2(row(1), piece)].map(({ traits }) =>
        traits.map(({ code }) => code),
      );
    expect(codes()).toEqual([[21, 22], [22]]);
    GameDataManager.$gameConfig = [{ key: 'UIshiyongbanben', value: 2 }] as never;
    expect(codes()).toEqual([
      [21, 22],
      [21, 22],
    ]);
  });

  it.each([
    [1, [[97, 100]]],
    [9, [[97, 25_600]]],
    [
      10,
      [
        [97, 51_200],
        [125, 1000],
        [8, 100],
        [9, 20],
      ],
    ],
    [
      11,
      [
        [97, 200],
        [125, 1000],
      ],
    ],
    [
      20,
      [
        [97, 153_600],
        [125, 2000],
        [8, 200],
        [9, 40],
      ],
    ],
  ])('of the older kind has its price at level %i', (level, costs) => {
    const piece = { ...row(0), material: [100], resourceid: [8, 9] };
    expect(Functions.equipLevelUpResources(piece, level).map(({ itemID, count }) => [itemID, count])).toEqual(costs);
  });

  it("mana cost consists of the skill's number and a share of the maximum", () => {
    const skill = { mpCost: 20, mpCostPercent: 10 } as never;
    expect([Functions.getMpCost({ mmp: 155 }, skill), Functions.getMpCost(null, skill)]).toEqual([35, 20]);
  });
});

describe('heroes', () => {
  beforeEach(() => {
    ownHeroes(1, 2, 3, 4, 5);
    GameDataManager.$gameDicMilk = new MilkData();
  });
  const hero = (id: number) => ObjectManager.$gameActors.actor(id);
  const ids = (heroes: ReturnType<typeof hero>[]) => heroes.map(({ _actorId }) => _actorId);

  it('are sorted with the leader first, then by quality, experience, affection and id', () => {
    for (const id of [2, 3, 4, 5]) hero(id).setQuality(4);
    hero(2).resetEXP(900);
    GameDataManager.$gameDicMilk.setMilk('5_1', 3);
    expect(ids(Functions.sortActorData([3, 4, 5, 2, 1].map(hero)))).toEqual([1, 2, 5, 3, 4]);
  });

  it('are sorted by level, then by affection, with negative affection last', () => {
    hero(4)._level = 20;
    hero(5).setQuality(3);
    GameDataManager.$gameDicMilk.restoreMilkFromServer([
      { id1_id2: '1_1', value: -5 },
      { id1_id2: '2_1', value: 8 },
    ]);
    expect(Functions.BucketSort([1, 2, 3, 4, 5])).toEqual([4, 2, 5, 3, 1]);
  });

  it('are divided by the formation, without the leader', () => {
    const all = [1, 2, 3, 4, 5].map(hero);
    formation.formation = [[1, 5, 0], [], [3]];
    expect([ids(Functions.getFormationActors(all)), ids(Functions.getNormalActors(all))]).toEqual([
      [3, 5],
      [2, 4],
    ]);
    Functions.setFormationActors([hero(5)]);
    expect(formation.formation).toEqual([[0, 5, 0], [], [0]]);
  });

  it("can eat fruits up to the leader's level", () => {
    const fruits = () => Functions.getHeroCanEatExpNum(2);
    expect(fruits()).toBe(0);
    hero(1)._level = 12;
    const needed = hero(2).actorExpForLevel(12);
    expect(fruits()).toBe(Math.ceil(needed / Functions.getExpAttributeValue()));
    GameDataManager.$gameConfig = [] as never;
    expect(fruits()).toBe(Number.POSITIVE_INFINITY);
  });

  it('have shards where their spirits fight', () => {
    const city = (id: number, troops: object) => ({ id, mapname: `城${id}`, ...troops });
    Object.assign(GameDataManager, {
      $dataCities: [null, city(12, { hero: 1, monster: 1 }), city(15, { hero1: 1 })],
      $dataTroops: [null, { enemyId1: 1, enemyId2: 2 }],
      $dataEnemies: [null, { name: '赵云(灵)', actorid: 5 }, { name: '关羽', actorid: 4 }],
      $gameConfig: [{ key: 'sourceOfHeroesWithStory', value: '2&3' }],
    });
    Functions.allSoulData.forget();
    expect([5, 4, 2].map(Functions.findSoulMapInfo)).toEqual(['城12 城15 ', '主线、每日任务', '剧情获得']);
  });
});
