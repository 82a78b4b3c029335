import { beforeEach, describe, expect, it } from 'vitest';
import { services } from '../../services';
import { GameDataManager } from '../GameDataManager';

const fill = (slots: Record<string, unknown>) => Object.assign(GameDataManager, slots);
const table = (...rows: object[]) => [null, ...rows] as never;
const effect = [['ACTION EFFECT'], ['WAIT', [12]], ['DEATH BREAK']];

beforeEach(() => {
  const lists = { DefaultActionSetup: [['S']], DefaultActionWhole: [['W']], DefaultActionTarget: [['T']] };
  Object.assign(services, { BattleManager: { ...lists, DefaultActionFollow: [], DefaultActionFinish: [['F']] } });
  fill({ $dataAnimations: [null, { position: 3 }, { position: 0 }], $dataItems: null, $dataSkills: null });
});

describe('action lists', () => {
  it('repeat the effect, for the whole side if the animation covers it', () => {
    const [whole, single] = [
      { id: 1, animationId: 1, scope: 1, repeats: 2 },
      {
        id: 2,
        animationId: 2,
        scope: 1,
        repeats: 1,
        note: 'a\n<SETUP action>\nWAIT 5\n</SETUP action><target>\r\n<finish>',
      },
    ];
    GameDataManager.processActionNotetags(table(whole, single));
    expect(whole).toMatchObject({ wholeActions: [['W'], ...effect, ['WAIT', [10]], ...effect], targetActions: [] });
    expect(whole.repeats).toBe(1);
    expect(single).toMatchObject({ setupActions: [], targetActions: [['T'], ...effect], finishActions: [] });
  });

  it('are copied to skills by type and id', () => {
    const skill = { id: 1, name: 'x', iconIndex: 3, note: '<action copy: I: 7>\n<SPEED: -5>\n<DISPLAY NAME: 火计>' };
    fill({ $dataItems: table({ id: 7, setupActions: [['own']] }) });
    GameDataManager.processBattleNotetags2(table(skill));
    expect(skill).toMatchObject({
      setupActions: [['own']],
      speed: -5,
      battleDisplayText: '火计',
      battleDisplayIcon: 3,
    });
    expect(skill).not.toHaveProperty('finishActions');
  });
});

describe('note tags', () => {
  it.each<[string, string, object]>([
    ['a range of turns, the maximum first', '<TURN START: 5 to 2>', { autoRemovalTiming: 4, maxTurns: 5, minTurns: 2 }],
    ['one number of turns', '<action start: 3>', { autoRemovalTiming: 3, maxTurns: 3, minTurns: 3 }],
    ['no space after the colon', '<TURN START:5>', {}],
  ])('of a state: %s', (_, note, expected) => {
    const state = { note };
    GameDataManager.processBattleNotetags6(table(state));
    expect(state).toEqual({ note, ...expected });
  });

  it('set attributes of items only by numbers with a sign, and of enemies only by numbers without one', () => {
    const goods = { note: '<SPI: +4>\n<ATK: 10>\n<PRICE: 80>\n<MAX ITEM: 0>' } as { params?: number[] };
    GameDataManager.processCoreNotetags1(table(goods));
    expect(goods).toMatchObject({ params: [0, 0, 0, 0, 4, 0, 0, 0], price: 80, maxItem: 1 });
    const enemy = { note: '<SPI: +4>\n<ATK: 10>\n<GOLD: 5>', params: [1, 1, 1, 1, 1, 1, 1, 1] };
    GameDataManager.processCoreNotetags2(table(enemy));
    expect(enemy).toMatchObject({ params: [1, 1, 10, 1, 1, 1, 1, 1], gold: 5 });
  });
});

describe('special effects', () => {
  const trait = (code: number, friend?: string) => ({ code, dataId: 0, value: 1, friend });
  const effects = table(
    { seid: 100000001, realize: 1, fetterType: 0, traits: [trait(1)] },
    { seid: 100000002, realize: 1, fetterType: 1, traits: [trait(2, '1&2')] },
    { seid: 100000003, realize: 1, fetterType: 1, traits: [trait(3)] },
    { seid: 100000004, realize: 0, fetterType: 0, traits: [trait(4)] },
  );
  const all = '100000003&&100000000&100000002&100000001&100000004';
  const codes = (traits: { code: number }[]) => traits.map(({ code }) => code);

  beforeEach(() => {
    fill({ $dataSpecialEffect: effects });
    GameDataManager.setSpecialMap();
  });

  it('add their traits to rows, except for bonds with friends, which the player has to unlock', () => {
    const [hero, job] = [
      { seid: all, traits: [trait(9)] },
      { seid: all, traits: [] },
    ];
    fill({ $dataActors: table(hero), $dataClasses: table(job) });
    GameDataManager.loadActorsData();
    GameDataManager.loadClassesData();
    expect(codes(hero.traits)).toEqual([9, 3, 1]);
    expect(codes(job.traits)).toEqual([3, 2, 1]);
    expect(codes(GameDataManager.getGrailTraits(all.split('&')))).toEqual([3, 1]);
  });

  it('set the attributes of equipment from its own columns', () => {
    const sword = { seid: '', traits: [], params: [0, 0, 35, 0, 0, 0, 0, 0], hp: 1, mp: 2, atk: 25, def: 3 };
    fill({ $dataWeapons: table({ ...sword, ints: 4, intsdef: 5, burst: 6, fortune: 7 }) });
    GameDataManager.loadWeaponsData();
    expect(GameDataManager.$dataWeapons[1]!.params).toEqual([1, 2, 25, 3, 4, 5, 6, 7]);
  });
});
