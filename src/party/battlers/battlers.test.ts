import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { BattleManager } from '../../battle/BattleManager';
import { setRandom } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { StateRow, Trait } from '../../state/rows';
import type { Game_Actor } from '../heroes/Game_Actor';
import { formation, newGame, ownHeroes } from '../testing';

let hero: Game_Actor;
let given: Trait[];

/** Formulas that return the same number for all attributes, and a hero with only the traits of the test. */
beforeEach(() => {
  newGame();
  for (let id = 30; id < 38; id++) GameDataManager.$gongshi[id]!.gongshi = '100';
  const heroes = ownHeroes(1, 2);
  [hero] = heroes as [Game_Actor];
  given = [];
  for (const other of heroes) other.traitObjects = () => other.states();
  hero.traitObjects = () => [...hero.states(), { traits: given }];
});
afterEach(() => {
  setRandom();
  BattleManager.setBattleTurnCount(0);
});
const give = (code: number, dataId: number, value: number | string, more: Partial<Trait> = {}) =>
  given.push({ code, dataId, value, ...more });

describe('attributes', () => {
  it('are added first, then multiplied, and never below the minimum', () => {
    give(109, 2, 20);
    give(21, 2, 0.5);
    hero._buffs[2] = 1;
    hero.addFormationBuff({ atk: 0.25, def: 0 });
    expect([hero.atk, hero.def]).toEqual([240, 100]);
    give(21, 2, -3);
    give(21, 1, -3);
    expect([hero.atk, hero.mmp]).toEqual([1, 0]);
  });

  it('increase with lost health, fallen friends and turns', () => {
    give(103, 0, 0.5);
    give(136, 3, 0.05);
    hero._hp = 50;
    BattleManager.setBattleTurnCount(3);
    expect([hero.atk, hero.def]).toEqual([125, 115]);
  });

  it('include the magic weapon before the changes of an invasion, but magic attack after them', () => {
    hero.setGrailData({ growAttr: [], fixAddAttr: [], baseAttrAdd: [10, 0, 10, 0, 0, 0], skillAdd: [] });
    const attrChangeList = [5, 1, 0, 0, 5, 1, 0, 0, 0, 0, 0, 0];
    const roster = { typeName: '南蛮', actors: [{ actorID: 1, hp: 0, mp: 7 }], attrChangeList, attrChangeAll: 1 };
    Object.assign(GameDataManager, { isManZuRuQin: '南蛮', manZuRuQinActorsHPMP: roster });
    expect([hero.atk, hero.ints]).toEqual([(100 + 10 + 5) * 2, (100 + 5) * 2 + 10]);
    hero.resetHp();
    hero.resetMp();
    expect(hero._hp).toBe(0);
    expect(hero._mp).toBe(7);
    expect(hero._revivedTimes).toBe(1);
    Object.assign(GameDataManager, { isManZuRuQin: '', manZuRuQinActorsHPMP: null });
  });

  it('start an invasion with full health for unhurt heroes, and with their losses for the others', () => {
    const roster = { typeName: '南蛮', actors: [{ actorID: 1, hp: 1_000_000, mp: 1_000_000 }] };
    Object.assign(GameDataManager, { isManZuRuQin: '南蛮', manZuRuQinActorsHPMP: roster });
    hero.resetHp();
    hero.resetMp();
    expect([hero._hp, hero._mp]).toEqual([hero.mhp, hero.mmp]);
    roster.actors[0]!.hp = 3;
    hero.resetHp();
    expect(hero._hp).toBe(3);
    Object.assign(GameDataManager, { isManZuRuQin: '', manZuRuQinActorsHPMP: null });
  });

  it('are raised to the highest one only for the current battle', () => {
    const battle = ObjectManager.$gameParty;
    give(106, 0, 0);
    give(109, 4, 700);
    battle.onBattleStart();
    expect(hero.atk).toBe(800);
    expect(hero.fortune).toBe(800);
    expect(hero.burstFight).toBe(100);
    battle.onBattleEnd(true);
    expect(hero.atk).toBe(100);
    given.length = 0;
    battle.onBattleStart();
    expect(hero.atk).toBe(100);
  });
});

describe('traits', () => {
  it('with invalid values count as 0 and are logged once; formulas count as active', () => {
    for (const [code, id] of [
      [109, 0],
      [21, 0],
      [11, 1],
      [119, 0],
      [123, 1],
    ] as const)
      give(code, id, '十');
    expect(hero.mhp).toBe(100);
    expect(hero.elementRate(1)).toBe(0);
    expect(hero.deathMark()).toBe(0);
    expect(hero.attackHurtAddition(1)).toBe(0);
    expect(
      vi
        .mocked(console.log)
        .mock.calls.flat()
        .filter((line) => String(line).includes('十')),
    ).toHaveLength(1);
    give(125, 1, 'a.atk * 2');
    give(128, 1, 'a.atk * 2');
    hero.setHPReduce(5);
    expect([hero.everyTurnLoss(1), hero.otherDemageJudge()]).toEqual([5, 1]);
  });

  it('use the minimum of their range if they have no value', () => {
    give(21, 2, 0, { valuemin: 0.05 });
    expect([hero.traitsSum(21, 2), hero.traitsSumAll(21)]).toEqual([0.05, 0]);
  });

  it('without a value do not change any attribute', () => {
    for (const code of [33, 103, 127]) {
      for (let dataId = 0; dataId < 8; dataId++) given.push({ code, dataId } as Trait);
    }
    expect(hero.mhp).toBe(100);
    expect(hero.atk).toBe(100);
    expect(hero.burstFight).toBe(100);
    expect(hero.otherDemageNumDeal(hero, hero, [{ dataId: 0 }, { dataId: 0, value: 5 }] as never)).toEqual([5, 0, 0]);
  });

  it('with the same bundle count once', () => {
    GameDataManager.$dataSpecialEffect = [12, 15].map((seid) => ({
      seid,
      traits: [{ code: 21, dataId: 2, value: 0.1 }],
    })) as never;
    for (const special_effe of ['12&15', '12&15', '15']) give(9999, 0, 0, { special_effe });
    expect(hero.paramRateFrom9999(21, 2)).toBeCloseTo(0.3);
  });

  it.each<[name: string, bond: Partial<Trait>, inBattle: number, outside: number]>([
    ['for another hero', { user: 2 }, 0, 0],
    ['with both required friends', { friend: '1&2' }, 1, 1],
    ['with only one of two required friends', { friend: '2&9' }, 0, 0],
    ['with one of two possible friends', { friend: '2|9' }, 1, 1],
    ['against two of three possible enemies', { enemy: '21|22|29' }, 2, 0],
    ['against only one of two required enemies', { enemy: '21&29' }, 0, 0],
  ])('%s', (_, bond, inBattle, outside) => {
    const enemies = [21, 22].map((actorid) => ({ isEnemy: () => true, enemy: () => ({ actorid }) }));
    ObjectManager.$gameTroop._enemies = enemies as never;
    give(109, 2, 10, bond);
    const times = () => hero.traitsSum(109, 2) / 10;
    expect(times()).toBe(outside);
    BattleManager.setIsInBattle(true);
    expect(times()).toBe(inBattle);
    BattleManager.setIsInBattle(false);
  });

  it('for friends need the hero himself in the formation', () => {
    give(109, 2, 10, { friend: '2' });
    formation.formation = [[2]];
    expect(hero.traitsSum(109, 2)).toBe(0);
  });
});

describe('states', () => {
  const state = (id: number, changes: Partial<StateRow>) => {
    const row = { id, priority: 50, restriction: 0, autoRemovalTiming: 2, minTurns: 1, maxTurns: 1, stepsToRemove: 0 };
    GameDataManager.$dataStates[id] = { ...row, iconIndex: 0, traits: [], ...changes } as StateRow;
    return id;
  };
  const turnsOf = (turns: number) => {
    hero.clearResult();
    hero.addState(state(50, { minTurns: turns, maxTurns: turns }));
    let ended = 0;
    while (hero.isStateAffected(50) && ended < 20) {
      hero.onTurnEnd();
      ended += 1;
    }
    return ended;
  };
  beforeEach(() => ObjectManager.$gameParty.onBattleStart());

  it('are counted down twice at the end of each turn, except for the first time', () => {
    expect([1, 2, 3, 4, 5].map(turnsOf)).toEqual([1, 2, 2, 3, 3]);
  });

  it('are sorted by importance, then by id', () => {
    for (const [id, priority] of [
      [52, 50],
      [51, 50],
      [53, 90],
    ] as const)
      hero.addState(state(id, { priority }));
    expect(hero.states().map(({ id }) => id)).toEqual([53, 51, 52]);
  });

  it('that prevent actions also end what depends on them', () => {
    hero.addState(state(50, { removeByRestriction: true }));
    hero.makeActions();
    hero.addState(state(51, { restriction: 4 }));
    expect(hero.numActions()).toBe(0);
    expect(hero.isStateAffected(50)).toBe(false);
    expect(hero.canMove()).toBe(false);
  });

  it('include death without health, except while an action is shown', () => {
    const collapse = vi.spyOn(hero, 'performCollapse');
    hero.addImmortal();
    hero.setHp(0.4);
    expect(hero.isAlive()).toBe(true);
    hero.removeImmortal();
    expect([hero.isDead(), collapse.mock.calls.length]).toEqual([true, 1]);
    hero.clearResult();
    hero.setHp(5);
    expect([hero.isAlive(), hero.hp]).toEqual([true, 5]);
  });

  it('and strengthened attributes have icons', () => {
    hero.addState(state(50, { iconIndex: 5 }));
    hero.addBuff(2, 2);
    hero.addBuff(2, 1);
    hero.addDebuff(3, 4);
    expect([hero.allIcons(), hero._buffTurns[2]]).toEqual([[5, 42, 51], 2]);
    hero.addDebuff(2, 1);
    expect([hero.buff(2), hero._buffTurns[2]]).toEqual([1, 2]);
  });
});

describe('marks', () => {
  beforeEach(() => ObjectManager.$gameParty.onBattleStart());
  const ends = (turns: number) => {
    for (let turn = 0; turn < turns; turn++) hero.onTurnEnd();
  };

  it('end after their turns', () => {
    hero.setDeathMark(true, 0.5);
    hero.setRecoverMark(true, 2);
    hero.setHp(50);
    hero.gainHp(30);
    ends(1);
    expect(hero.hp).toBe(50);
    expect(hero.getRecoverMark()).toBe(true);
    expect(hero.getDeathMark()).toBe(true);
    ends(1);
    expect([hero.getRecoverMark(), hero.getDeathMark()]).toEqual([false, true]);
    ends(1);
    expect(hero.getDeathMark()).toBe(false);
  });

  it('make the protector take the damage of the protected', () => {
    const protector = ObjectManager.$gameActors.actor(2);
    give(125, 1, 'a.atk');
    hero.setHPReduce(30);
    hero.setDEFObj(protector);
    const { hp } = protector;
    hero.lossHpOnTurnEnd();
    expect([hero.hp, protector.hp]).toEqual([100, hp - 30]);
    protector.setHp(0);
    hero.lossHpOnTurnEnd();
    expect(hero.hp).toBe(70);
  });
});

describe('the course of a battle', () => {
  it('limits recovery per turn to the maximum, and losses to the last health', () => {
    ObjectManager.$gameParty.onBattleStart();
    give(22, 7, 0.1);
    hero.setHp(95);
    hero.onTurnEnd();
    expect(hero.hp).toBe(100);
    GameDataManager.$dataSystem.optSlipDeath = false;
    give(22, 7, -0.6);
    hero.setHp(30);
    hero.onTurnEnd();
    expect(hero.hp).toBe(1);
  });

  it('never has two additional actions in a row', () => {
    give(61, 0, 1);
    expect([1, 2, 3, 4].map(() => hero.dealReAction())).toEqual([true, false, true, false]);
    hero._isReAction = hero._alreadyReAction = false;
    given.length = 0;
    expect(hero.dealReAction()).toBe(false);
  });

  it('counts the cells that a formation allows', () => {
    GameDataManager.$gameFormations[1]!.formation = [
      [1, 0, 1],
      [0, 1, 0],
      [1, 0, 1],
    ];
    const at = (...cells: number[][]) => hero.getInPosIndex(cells, 1);
    expect([at([], [0, 1, 0], []), at([0, 1, 0], [], [])]).toEqual([2, -1]);
    // Unknown types are treated like the third one.
    const ofUnknownType = [1, 2].map((id) => hero.getInPosIndex([[], [0, 1, 2]], 99, id));
    expect(ofUnknownType).toEqual([2, -1]);
  });
});

describe('growth', () => {
  it.each([
    [1, 0],
    [2, 50],
    [10, 5296],
  ])('level %i starts at %i experience by the formula of the class', (level, experience) => {
    hero.currentClass()!.expParams = [30, 20, 30, 30];
    expect(hero.actorExpForLevel(level)).toBe(experience);
  });

  it('requires more experience above level 200, or uses the formula', () => {
    const step = (level: number) => hero.expForLevel(level) - hero.expForLevel(level - 1);
    GameDataManager.$gongshi[120]!.gongshi = 'false';
    expect(hero.actorExpForLevel(202)).toBe(hero.expForLevel(201) + 2 * step(202));
    GameDataManager.$gongshi[120]!.gongshi = 'level > 1';
    GameDataManager.$gongshi[109]!.gongshi = 'actorLevel * 100';
    expect([1, 2, 3].map((level) => hero.actorExpForLevel(level))).toEqual([0, 200, 300]);
  });

  it('derives the quality of enemies without one from their level', () => {
    ObjectManager.$gameTroop.setup(1);
    const [enemy] = ObjectManager.$gameTroop.members();
    enemy!.enemy().quality = 0;
    const growth = (level: number) => {
      enemy!._level = level;
      return enemy!.getPinjieGrowth();
    };
    const of = (quality: number) => GameDataManager.$pinjie.find((row) => row?.quality === quality)!.growth;
    expect([1, 120, 260].map(growth)).toEqual([1, 3, 5].map(of));
  });
});
