import { beforeEach, describe, expect, it, vi } from 'vitest';
import { asCall } from '../../net/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipInstance, EquipStats, Trait } from '../../state/rows';
import { equipRecord, formation, heroRecord, newGame, ownHeroes } from '../testing';
import type { Game_Actor } from './Game_Actor';

const heroes = () => ObjectManager.$gameActors;
const party = () => ObjectManager.$gameParty;
const piece = (type: 'weapon' | 'armor', itemID: number, changes: Partial<EquipInstance> = {}) =>
  equipRecord(50, { type, itemID, ...changes });

beforeEach(() => newGame());

describe('the list of heroes', () => {
  it('sets health to at least 1, and to the maximum for unhurt heroes', () => {
    const unknown = { ...heroRecord(1), actorID: 99_999 };
    heroes().addActors([unknown, heroRecord(1, { hp: 0, mp: -5, classID: 0 }), heroRecord(2, { isHealthy: true })]);
    const [weak, healthy] = [heroes().actor(1), heroes().actor(2)];
    expect(weak.hp).toBe(1);
    expect(weak.mp).toBe(1);
    expect(weak.getClassId()).toBe(1);
    expect([healthy.hp, healthy.mp]).toEqual([healthy.mhp, healthy.mmp]);
    expect(weak.getEscrowSkillId()).toBe(Math.max(...weak.getActiveSkill().map(({ id }) => id)));
  });

  it("restores everybody's health, including what the equipment of others adds to it", () => {
    const strengthens = { code: 127, dataId: 0, value: 500 };
    Object.assign(GameDataManager.$dataWeapons[1]!, { traits: [strengthens] });
    const records = [heroRecord(1, { isHealthy: true }), heroRecord(2, { equips: [equipRecord(50)] })];
    formation.formation = [[1, 2], [], []];
    party().restoreActorsFormServer(records);
    heroes().resetActors(records);
    const { hp, mhp } = heroes().actor(1);
    expect([hp, mhp > 10_000]).toEqual([mhp, true]);
  });

  it("uses the server's data for a hero who joins, even if a list has created him before", () => {
    heroes().actor(3);
    const record = heroRecord(3, { lv: 7 });
    heroes().joinActors([record]);
    expect(heroes().actor(3)._level).toBe(7);
    ObjectManager.$gameParty.addActor(3);
    heroes().joinActors([{ ...record, lv: 9 }]);
    expect(heroes().actor(3)._level).toBe(7);
  });

  it('reports each new level, and that of the leader also to the channel', () => {
    const reported = vi.spyOn(services.TADataManager, 'trackDeal').mockImplementation(() => {});
    const account = vi.spyOn(services.WebviewBind, 'setAccountLevel').mockImplementation(() => {});
    ownHeroes(1, 2);
    heroes().refreshActors([heroRecord(1), heroRecord(2, { lv: 11 }), heroRecord(3, { lv: 50 })]);
    heroes().refreshActors([heroRecord(1, { lv: 11 })]);
    expect(reported.mock.calls.map(([event, values]) => [event, values?.['roleID']])).toEqual([
      ['hero_level_up', 2],
      ['lord_level_up', undefined],
      ['hero_level_up', 1],
    ]);
    expect(account.mock.calls).toEqual([['7', '11']]);
    expect([heroes()._data[3], heroes().getActorMaxLevel()]).toEqual([undefined, 11]);
  });
});

describe('equipment', () => {
  let hero: Game_Actor;
  let answer: (reply: { state: number }) => void;
  const change = (slot: number, item: EquipStats | null, state = 0) => {
    hero.changeEquip(slot, item);
    answer({ state });
  };

  beforeEach(() => {
    vi.spyOn(services.HttpManager, 'changeEquip').mockImplementation(
      asCall((_id, _slot, _piece, callback) => {
        answer = callback as never;
      }),
    );
    [hero] = ownHeroes(1) as [Game_Actor];
    Object.assign(GameDataManager.$dataArmors[1]!, { etypeId: 2, newequip: 1, hp: 0 });
    party().restoreEquipsFormServer([piece('armor', 1, { baseAttribute: [500, -1, -1, -1, -1, -1, -1, -1] })]);
  });

  it('moves between bag and slot after the server has agreed, and keeps the percentage of health', () => {
    const [armor] = party().armors();
    const { mhp } = hero;
    hero.setHp(mhp / 2);
    change(1, armor!, 1);
    expect([hero.armors().length, party().armors().length]).toEqual([0, 1]);
    change(1, armor!);
    expect(hero.mhp).toBeGreaterThan(mhp);
    expect([hero.armors()[0]?.selfID, party().armors().length]).toEqual([50, 0]);
    expect(hero._hp / hero.mhp).toBeCloseTo(0.5);

    change(1, null);
    expect([hero.equips()[1], party().armors()[0]?.selfID, hero.mhp]).toEqual([null, 50, mhp]);
  });

  it('does not change mana if the maximum was 0', () => {
    const most = vi.spyOn(hero, 'mmp', 'get').mockReturnValueOnce(0).mockReturnValue(1000);
    const { _mp } = hero;
    change(1, party().armors()[0]!);
    most.mockRestore();
    expect([hero.armors().length, hero._mp]).toEqual([1, _mp]);
  });

  it('is not moved if it does not fit or is no longer in the bag', () => {
    const [armor] = party().armors();
    change(0, armor!);
    party().deleteItemBySelfId(50);
    change(1, armor!);
    expect(hero.equips().filter(Boolean)).toEqual([]);
    expect(party().armors()).toEqual([]);
  });

  it('determines the weapon skills that a hero can use', () => {
    const needs = (requiredWtypeId1: number, requiredWtypeId2: number) =>
      hero.isSkillWtypeOk({ requiredWtypeId1, requiredWtypeId2 } as never);
    GameDataManager.$dataWeapons[1]!.wtypeId = 3;
    expect([needs(0, 0), needs(0, 3)]).toEqual([true, false]);
    expect(hero.attackElements()).toContain(1);
    hero.resetEquips([piece('weapon', 1)]);
    expect([needs(0, 3), needs(2, 0)]).toEqual([true, false]);
  });

  it('of one suit has its effect if enough pieces are unlocked', () => {
    const trait: Trait = { code: 21, dataId: 2, value: 0, valuemin: 0.1, valuemax: 0.2 };
    GameDataManager.$suiteffect = [null, { seid: 12, traits: [{ seid_num: 2, effect_seid: '900' }] }] as never;
    GameDataManager.$dataFixEffectMap.set(900, { seid: 900, traits: [trait] } as never);
    for (const table of [GameDataManager.$dataWeapons, GameDataManager.$dataArmors]) table[1]!.suitid = '12&';
    const without = hero.paramRate(2);
    const wear = (suitEffect?: 1) =>
      hero.resetEquips([piece('weapon', 1, { suitEffect: 1 }), piece('armor', 1, { suitEffect })]);
    wear();
    expect(hero.paramRate(2)).toBeCloseTo(without);
    wear(1);
    expect(hero.paramRate(2)).toBeCloseTo(without + 0.2);
    expect(trait.value).toBe(0);
  });
});

describe('a hero', () => {
  it('has the pictures of his class, his own, or those of a story', () => {
    const { $dataActors, $dataClasses } = GameDataManager;
    const looks = () => [heroes().actor(1).characterName(), heroes().actor(1).battlerImgName()];
    const dressed = { characterName: 'class', battlerName: 'classFight' };
    Object.assign($dataActors[1]!, { characterName: 'own', battlerName: '$9999_common' });
    Object.assign($dataClasses[$dataActors[1]!.classId]!, dressed);
    expect(looks()).toEqual(['class', '$9999_common']);
    Object.assign(services, { Command: { getBattlerImage: () => 'story', getHeadImage: () => '' } });
    heroes().actor(1).initImages();
    expect(looks()).toEqual(['story', 'story']);
    Object.assign(services, { Command: undefined });
  });

  it('keeps the pictures of his skin after a battle and in another class', () => {
    const { id, character, face } = GameDataManager.$pifu.find((row) => row?.actorId === 1)!.personelSkin[1]!;
    const [hero] = ownHeroes(1);
    const looks = () => [hero!.characterName(), hero!.battlerImgName(), hero!.faceName()];
    hero!.setDressSkin(id);
    hero!.setDressSkinType(1);
    heroes().refreshActors([heroRecord(1)]);
    expect(looks()).toEqual([character, character, face]);
    party().setBattlerNameWithActorid(1, 2);
    expect(looks()).toEqual([character, character, face]);
  });

  it('who goes to a farm leaves the formation, and the leader replaces the last one', () => {
    const [, second, third] = ownHeroes(1, 2, 3);
    formation.formation = [
      [0, 2, 0],
      [0, 0, 0],
      [0, 0, 3],
    ];
    second!.addFormationBuff({ atk: 0.1 });
    second!.setFarmer(4);
    expect([formation.formation.flat().filter(Boolean), second!.formationBuff(2)]).toEqual([[3], 0]);
    third!.setFarmer(4);
    const index = formation.formation.flat().indexOf(1);
    expect(GameDataManager.$gameFormations[1]!.formation.flat()[index]).toBe(1);
    second!.setFarmer(0);
    expect(formation.formation.flat().filter(Boolean)).toEqual([1]);
  });

  it('loses states after some steps on the map, with a message', () => {
    const [hero] = ownHeroes(1);
    const add = vi.fn();
    GameDataManager.gameMessage = { add } as never;
    const state = { id: 60, removeByWalking: true, stepsToRemove: 2, message4: '恢复了。', restriction: 0, traits: [] };
    GameDataManager.$dataStates[60] = { ...state, minTurns: 1, maxTurns: 1, autoRemovalTiming: 0 } as never;
    hero!.addState(60);
    for (let step = 1; step <= 2; step++) {
      party().increaseSteps();
      party().onPlayerWalk();
    }
    expect([hero!.isStateAffected(60), add.mock.calls]).toEqual([false, [[`${hero!.name}恢复了。`]]]);
  });

  it('takes damage from the ground, but keeps his last health', () => {
    const [hero] = ownHeroes(1);
    const startFlashForDamage = vi.fn();
    ObjectManager.$gameScreen = { startFlashForDamage } as never;
    vi.spyOn(ObjectManager.$gameMap, 'isDamageFloor').mockReturnValue(true);
    GameDataManager.$dataSystem.optFloorDeath = false;
    hero!.traitObjects = () => [{ traits: [{ code: 23, dataId: 8, value: 1.55 }] }];
    hero!.setHp(17);
    for (let step = 0; step < 2; step++) hero!.executeFloorDamage();
    expect([hero!.hp, startFlashForDamage.mock.calls.length]).toEqual([1, 2]);
    hero!.executeFloorDamage();
    expect([hero!.hp, startFlashForDamage.mock.calls.length]).toEqual([1, 2]);
  });
});

describe('the next class and grade of a hero', () => {
  let hero: Game_Actor;
  beforeEach(() => {
    [hero] = ownHeroes(1) as [Game_Actor];
  });

  it('depend on the level, the limits and the cost of the class', () => {
    const { $dataClasses, $playerInfo } = GameDataManager;
    const next = { ...$dataClasses[2]!, id: 2, levellLimit: 10, actorlLimit: [] as number[] };
    const advance = [
      { type: 'soul', id: 1, count: 30 },
      { type: 'gold', id: 1, count: 9999 },
    ];
    $dataClasses[2] = next;
    Object.assign(hero.currentClass()!, { nextClass: 2, changeClass: [3], advance });
    const can = (shards: number, level: number) => {
      $playerInfo.soulitems = [{ actorid: 1, count: shards }];
      hero._level = level;
      return hero.canLevelOrTransfer();
    };
    expect(can(12, 10)).toBe(false);
    expect(can(30, 10)).toBe(true);
    expect(can(30, 9)).toBe(false);
    next.actorlLimit = [7];
    expect([hero.getNextClass(), can(30, 10)]).toEqual([[], false]);
    expect(hero.getGrowthArray(hero.getCurrentClass(), [])[0]!.every(([, , after]) => after === undefined)).toBe(true);
  });

  it('are shown up to the last grade, and by quality', () => {
    const { $gongshi } = GameDataManager;
    $gongshi[82]!.gongshi = 'growth*100+growthUP+actorData.level';
    const row = (quality: number, order: number, growth: number) => ({ quality, order, growth, growthUP: 1, fruit: 6 });
    GameDataManager.$pinjie = [null, row(3, 8, 2), row(3, 9, 3), row(4, 8, 5)] as never;
    hero.setQuality(3);
    hero.setGradeLv(8);
    hero.plusAttributeGrade = [7, 0, 0, 0, 0, 0, 0, 0];
    expect([hero.getAttrArray()[0], hero.getShengpinAttr()[0]]).toEqual([
      ['生命成长:', 211, 311, 7],
      ['生命成长:', 211, 511],
    ]);
    hero.resetPluseAttribute([1, 0, 2, 0, 3, 0, 0, 0]);
    expect([hero.getPinjie(), hero.getNextPinjie(), hero.canShengJie()]).toEqual(['八阶', '九阶', true]);
    hero.setGradeLv(9);
    expect([hero.getNextPinjie(), hero.canShengJie(), hero.getAttrArray()[0]![2]]).toEqual([undefined, false, 0]);
  });

  it('have seven lines in tactics mode', () => {
    GameDataManager.$gameConfig = [{ key: 'UIshiyongbanben', value: 2 }] as never;
    expect(hero.getAttrArray().map(([label]) => label)).not.toContain('法防成长:');
    expect(hero.getGrowthValue(hero.getCurrentClass()).at(-1)![0]).toBe('等级上限:');
  });
});
