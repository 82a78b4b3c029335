import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { BattleManager } from '../../battle/BattleManager';
import { setRandom } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EnemyRow, EnemySide, HeroRecord, TroopPage } from '../../state/rows';
import { heroRecord, newGame, ownHeroes } from '../testing';
import { Game_Enemy } from './Game_Enemy';

const troop = () => ObjectManager.$gameTroop;
const row = (id: number, changes: Partial<EnemyRow> = {}) => Object.assign(GameDataManager.$dataEnemies[id]!, changes);

beforeEach(() => newGame());
afterEach(() => {
  setRandom();
  BattleManager.setBattleType(0);
  BattleManager.setTempLevel(0);
});

describe('an enemy', () => {
  it.each([
    [0, 0, 12],
    [3, 0, 10],
    [1, 25, 30],
  ])(
    'who is a general has, in a battle of type %i and with the given level %i, the level %i',
    (type, level, expected) => {
      GameDataManager.$dataCities = [null, { id: 1, level: 10 }] as never;
      row(1, { general: 1 });
      BattleManager.setBattleType(type);
      BattleManager.setTempLevel(level);
      expect(new Game_Enemy(1, 0, 0).level).toBe(expected);
    },
  );

  it('has equipment with the strengthening of its troop', () => {
    Object.assign(GameDataManager.$dataWeapons[3]!, { atk: 100, atkup: 5 });
    row(1, { weapon: 3 });
    const worn = (level?: number) => new Game_Enemy(1, 0, 0, level).weapons()[0]!;
    expect([3, undefined, -2].map((level) => [worn(level).atk, worn(level).lv])).toEqual([
      [120, 4],
      [105, 1],
      [105, 1],
    ]);
  });

  it('fights like the hero that it represents', () => {
    const effect = (seid: number, realize: 0 | 1) => ({
      seid,
      realize,
      traits: [{ code: 21, dataId: seid, value: 1 }],
    });
    GameDataManager.$dataSpecialMap = new Map([
      [12, effect(12, 1)],
      [7, effect(7, 0)],
    ]) as never;
    GameDataManager.$dataActors[5]!.seid = '12&0&&7';
    const traits = structuredClone(row(1, { actorid: 5 }).traits);
    const enemy = new Game_Enemy(1, 0, 0);
    enemy.setTraits();
    expect(enemy.enemy().traits.map(({ dataId }) => dataId)).toEqual([12]);
    expect(row(1).traits).toEqual(traits);
  });

  it('with the number of the hero that it represents shows each of his talents once', () => {
    const talent = { seid: 12, realize: 1, img: 1, traits: [] };
    GameDataManager.$dataSpecialMap = new Map([[12, talent]]) as never;
    GameDataManager.$dataActors[5]!.seid = '12';
    row(5, { actorid: 5 });
    expect(new Game_Enemy(5, 0, 0).getPassiveSkill()).toEqual([talent]);
  });

  it('chooses among its best actions, better ones more often', () => {
    const actions = [9, 8, 7, 5].map((rating, index) => ({
      skillId: index + 1,
      rating,
      conditionType: 0 as const,
      conditionParam1: 0,
      conditionParam2: 0,
    }));
    row(1, { actions });
    troop().setup(1);
    const enemy = new Game_Enemy(1, 0, 0);
    const choices = [0, 1, 2, 3, 4, 5].map((drawn) => {
      setRandom(() => drawn / 6);
      return enemy.selectAction(actions.slice(0, 3), 6)?.skillId;
    });
    expect(choices).toEqual([1, 1, 1, 2, 2, 3]);
  });

  it.each([
    [2, 3, [2, 5, 8]],
    [2, 0, [2]],
    [0, 2, [2, 4, 6, 8]],
  ])('acts in turn %i and every %i turns after it', (first, every, turns) => {
    const enemy = new Game_Enemy(1, 0, 0);
    const acting = [0, 1, 2, 3, 4, 5, 6, 7, 8].filter((turn) => {
      troop()._turnCount = turn;
      return enemy.meetsTurnCondition(first, every);
    });
    expect(acting).toEqual(turns);
  });
});

describe('a troop', () => {
  it('is created from the last position to the first', () => {
    GameDataManager.$dataTroops[1] = { enemyId1: 7, enemyId3: 9, qianghua: [1, 2, 3, 4, 5], pages: [] } as never;
    troop().setup(1);
    expect(
      troop()
        .members()
        .map((enemy) => [enemy.enemyId(), enemy.mapPosition()]),
    ).toEqual([
      [9, 2],
      [7, 0],
    ]);
  });

  it('adds letters to equal names, also for enemies that appear later', () => {
    const names = () =>
      troop()
        .members()
        .map((enemy) => enemy.name);
    row(1, { name: '兵' });
    row(2, { name: '将' });
    GameDataManager.$dataTroops[1] = { enemyId4: 1, enemyId3: 2, enemyId2: 1, qianghua: [], pages: [] } as never;
    for (let battle = 0; battle < 2; battle++) troop().setup(1);
    expect(names()).toEqual(['兵甲', '将', '兵乙']);
    troop().members()[1]!.transform(1);
    for (let more = 0; more < 8; more++) troop()._enemies.push(new Game_Enemy(1, 0, 0));
    troop().makeUniqueNames();
    expect([names()[1], names().at(-2), names().at(-1)]).toEqual(['兵丙', '兵癸', '兵甲']);
  });

  const page = (span: 0 | 1 | 2, conditions: Partial<TroopPage['conditions']>, code: number) =>
    ({ span, conditions, list: [{ code, indent: 0, parameters: [] }] }) as unknown as TroopPage;

  it('runs its events as often as their pages allow', () => {
    const every = { turnValid: true, turnA: 0, turnB: 1 };
    const pages = [page(0, every, 1), page(1, every, 2), page(2, {}, 3), page(2, { ...every, turnB: 2 }, 4)];
    GameDataManager.$dataTroops[1] = { qianghua: [], pages } as never;
    troop().setup(1);
    const turn = () => {
      troop().increaseTurn();
      return [1, 2, 3].map(() => {
        troop().setupBattleEvent();
        const [command] = troop()._interpreter._list ?? [];
        troop()._interpreter.clear();
        return command?.code;
      });
    };
    expect([turn(), turn()]).toEqual([
      [1, 2, undefined],
      [2, 4, 4],
    ]);
  });

  describe('of another player', () => {
    const side = (enemies: HeroRecord[], heroformation: number[][]): EnemySide => ({
      heroformationtype: 1,
      heroformation,
      enemies,
      civilianPostId: 3,
      militaryPostId: 4,
    });

    it('has the positions, levels and health of its heroes', () => {
      GameDataManager.$gameFormations[1]!.formation = [
        [1, 0, 1],
        [0, 1, 0],
        [1, 0, 1],
      ];
      GameDataManager.$dataActors[3]!.enemyId = 0;
      const heroes = [heroRecord(2, { lv: 30, hp: 0 }), heroRecord(3), heroRecord(4)];
      troop().setupUseServerData(
        side(heroes, [
          [0, 0, 4],
          [0, 0, 0],
          [0, 0, 0],
        ]),
      );
      const [first, second] = troop().members();
      expect(troop().members()).toHaveLength(2);
      expect(first!.level).toBe(30);
      expect(first!.hp).toBe(1);
      expect(first!.mapPosition()).toBe(-1);
      expect([second!.mapPosition(), second!.getMilitaryPostId()]).toEqual([1, 4]);
    });

    it("has the strength of its owner's heroes", () => {
      const strength = (growth: Partial<HeroRecord>) => {
        troop().setupUseServerData(side([heroRecord(2, growth)], [[2]]));
        const [{ atk, def }] = troop().members() as [Game_Enemy];
        return { atk, def };
      };
      const before = strength({});
      const { atk, def } = strength({ plusAttributeStandard: [5], plusAttributeGrade: [0, 0, 0, 2] });
      expect([atk > before.atk, def > before.def]).toEqual([true, true]);
    });

    it('has the bonds whose conditions are met, the same in every battle, and its own portrait', () => {
      const bond = (dataId: number, friend: string) => ({ code: 21, dataId, value: 1, friend });
      const effects = [
        [12, bond(2, '2&4')],
        [13, bond(3, '2&9')],
        [14, bond(4, '9|4')],
      ] as const;
      GameDataManager.$dataSpecialMap = new Map(
        effects.map(([seid, trait]) => [seid, { seid, realize: 1, traits: [trait] }]),
      ) as never;
      GameDataManager.$dataActors[4]!.seid = '12&13&14';
      const { enemyId } = GameDataManager.$dataActors[4]!;
      const before = structuredClone(row(enemyId));
      const gained = () => {
        troop().setupUseServerData(side([heroRecord(2), heroRecord(4)], [[2, 4]]), [
          { actorID: 4, seid: 13 },
          { actorID: 4, seid: 13 },
        ]);
        const enemy = troop().members()[1]!;
        expect([enemy.setFaceName('new'), enemy.setFaceName('new'), enemy.FaceName()]).toEqual([
          true,
          false,
          expect.stringContaining('new'),
        ]);
        return enemy
          .enemy()
          .traits.slice(before.traits.length)
          .map(({ dataId }) => dataId);
      };
      expect([gained(), gained()]).toEqual([
        [3, 2, 4],
        [3, 2, 4],
      ]);
      expect(row(enemyId)).toEqual(before);
    });
  });

  it('leaves the rewards of its fallen enemies', () => {
    ownHeroes(1);
    GameDataManager.$dataTroops[1] = { enemyId2: 1, enemyId1: 2, qianghua: [], pages: [] } as never;
    row(1, {
      general: 0,
      exp: 5,
      food: 3,
      foodprobability: 100,
      soul: 4,
      soulprobability: 100,
      goodpieceprobability: 0,
    });
    BattleManager.setTempLevel(10);
    troop().setup(1);
    troop().members()[0]!.setHp(0);
    expect([troop().expTotal(), troop().foodTotal(), troop().makeEquipFragments()]).toEqual([50, 30, []]);
    expect(troop().makeSoulItems()).toEqual([GameDataManager.$dataActors[4]]);
  });
});
