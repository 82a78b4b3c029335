import { beforeEach, describe, expect, it } from 'vitest';
import { language } from '../../../../world/texts/language';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { formatReceive } from '../../../net/formatReceive';
import { newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ManoeuvreDataBranchManage } from './ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from './ManoeuvreDataManage';
import { GongshiCfg } from './tables/GongshiCfg';
import { Mission03SoldierCfg } from './tables/Mission03SoldierCfg';

const drill = () => ManoeuvreDataManage.getInstance();
const branch = () => ManoeuvreDataBranchManage.getInstance();
const ids = <Row extends object>(rows: readonly Row[], id: keyof Row) => rows.map((row) => row[id]);
let sent: string[];

const soldiers = (counts: object = {}) => ({
  soliderID: 1,
  soliderTypeID: 1,
  quality: 1,
  soliderNum: 100,
  trainingNum: 0,
  soliderMax: 200,
  soliderFightMax: 50,
  soliderFightNum: 0,
  soliderInHurt: 0,
  soliderInHospital: 0,
  ...counts,
});

beforeEach(() => {
  GameDataManager.clearJsonData();
  newGame();
  LanguageManager.setData(language);
  sent = [];
  Object.assign(services, { HttpManager: { requst: (route: string) => sent.push(route) } });
});

it('keeps nothing for the next player', () => {
  formatReceive({ soliderTraningData: [soldiers()], data: { rankMe: { rankNum: 3 } } });
  GameDataManager.clearJsonData();
  expect([drill().getSoliderTraningData(), branch().getRankMeData()]).toEqual([[], null]);
});

describe('soldiers', () => {
  it('are replaced by whole lists and changed by single rows', () => {
    const list = drill().getSoliderTraningData();
    const all = [soldiers({ soliderID: 1 }), soldiers({ soliderID: 2 })];
    formatReceive({ data: { soliderChangeData: { soliderID: 1, soliderNum: 1 } }, soliderTraningData: all });
    expect(ids(list, 'soliderNum')).toEqual([100, 100]);
    formatReceive({ soliderTraningData: all, soliderDataNew: [{ soliderID: 2, soliderInHurt: -3 }, { soliderID: 9 }] });
    expect([ids(list, 'soliderID'), ids(list, 'soliderInHurt'), ids(list, 'soliderTaskNum')]).toEqual([
      [1, 2],
      [0, 0],
      [0, 0],
    ]);
  });

  it('go on tasks when they are at home and of the right arm', () => {
    const away = {
      soliderTaskNum: 3,
      soliderFightExtraNum: 1,
      soliderFightNum: 2,
      soliderInHurt: 2,
      soliderInHospital: 1,
    };
    formatReceive({
      soliderTraningData: [
        soldiers({ ...away, soliderNum: 10 }),
        soldiers({ ...away, soliderNum: 9, soliderID: 2 }),
        soldiers({ soliderID: 9, soliderTypeID: 3 }),
      ],
    });
    const task = Mission03SoldierCfg.getInstance().getTaskCfgById(1)!;
    task.limit = { ...task.limit, solidertypeid: '1&2' as never, soliderquality: '1' };
    expect(
      drill()
        .getTaskSoldierData(task)
        .map(({ soldierCfg, count }) => [soldierCfg.id, count]),
    ).toEqual([[1, 1]]);
  });

  it('can be trained only where their ground is open', () => {
    expect([drill().getTrainlimit(), drill().isLockClView()]).toEqual([0, false]);
    formatReceive({ soliderTraningData: [soldiers(), soldiers({ soliderID: 2, soliderNum: 150, trainingNum: 50 })] });
    expect(drill().getSoldierTypeData().soldierTypeIds).toEqual(['0', '1']);
    expect(drill().getSoldierDataByTypeId('1').soldierIds).toEqual(['0', '1']);
  });
});

it('knows which technologies are open and which one is being researched', () => {
  const tree = (techTypeID: number, remindTime: number) => ({
    techTypeID,
    remindTime,
    techState: [{ id: 4, level: 1, levelMax: 5 }],
  });
  formatReceive({
    data: { techData: [tree(1, -1), tree(2, 30), tree(3, 10)], canLevelUPSolider: [{ canLevelUpArray: [5] }] },
  });
  expect([4, 5, 6].map((id) => drill().isTachLock(1, id))).toEqual([false, false, true]);
  expect([drill().getTechSoldier()?.techTypeID, drill().isUnlockApparatus()]).toEqual([2, false]);
  // A technology of the siege engines is known.
  formatReceive({ data: { techData: [tree(4, -1)] } });
  expect(drill().isUnlockApparatus()).toBe(true);
});

it('asks once for the next task when a place has cooled down', () => {
  const place = (positionID: number, isWaitting: boolean, RemindTime: number) => ({
    taskTypeID: 2,
    positionID,
    isWaitting,
    RemindTime,
  });
  formatReceive({
    taskPositionData: [[], [place(1, true, 1), place(2, true, 2.4), place(3, false, 1)]],
    unlockPos: [[5], [9]],
  });
  const places = drill().getTaskPositionDataByType(2);
  const times = () => {
    drill().setRemindTime();
    return [...places.map(({ RemindTime }) => RemindTime), sent.length];
  };
  expect(times()).toEqual([0, 2, 1, 0]);
  expect(times()).toEqual([-2, 1, 1, 1]);
  expect(times()).toEqual([-2, 0, 1, 1]);
  expect(times()).toEqual([-2, -2, 1, 2]);
  expect([drill().getTaskPositionDataByType(1), drill().getUnlockPosByType(1)]).toEqual([[], [5]]);
});

it('offers a camp the heroes who have none, the most useful first', () => {
  const [, a, b, c] = ownHeroes(1, 2, 3, 4);
  for (const hero of [a!, b!, c!]) Object.defineProperty(hero, 'ints', { value: 400 });
  Object.defineProperty(a, 'intsdef', { value: 100 });
  Object.defineProperty(b, 'intsdef', { value: 300 });
  formatReceive({ data: { campData: [{ campID: 1, level: 2, actorsid: 4 }] } });
  expect(
    drill()
      .getActorsBySoldierBuilding(1)
      .map(({ actor, add }) => [actor.actorId(), add]),
  ).toEqual([
    [3, 3],
    [2, 3],
  ]);
  const [camp] = drill().getCampData();
  const orders = GongshiCfg.getInstance().getUpgradeCampCostCountByItemId450(2);
  expect([camp!.campAddition!.actor, ids(camp!.levelupcost, 'count')]).toEqual([c, [12_000, 8000, orders]]);
});

const flag = (selfID: number, own: object = {}) => ({
  selfID,
  flagID: 1,
  quality: 1,
  flagType: 1,
  isUsed: false,
  randomeffect: [],
  ...own,
});
const moreSoldiers = (value: number, soldiertype: number) => ({
  randomeffect: [{ id: 2, traits: [{ code: 2, value, soldiertype }] }],
});

describe('flags', () => {
  it('come, change and go by their own number', () => {
    formatReceive({ soliderFlag: [flag(1), flag(2, { quality: 5 }), flag(3)], newFlagArr: [flag(4)] });
    // The reply that brings new flags comes late, and the list has been loaded with them already.
    formatReceive({ newFlagArr: [flag(4)] });
    formatReceive({
      data: { attackChangeFlag: [{ selfID: 1, quality: 6 }], attackDeleteFlag: [{ selfID: 3 }, { selfID: 9 }] },
    });
    expect(ids(branch().getFlagData(), 'selfID')).toEqual([1, 2, 4]);
  });

  it('tell what they do and how long', () => {
    const effects = [
      {
        id: 1,
        traits: [
          { code: 1, value: 0.05 },
          { code: 9, value: 1 },
        ],
      },
      { id: 99, traits: [{ code: 4, value: 1 }] },
    ];
    formatReceive({ soliderFlag: [flag(1, { flagType: 3, remindTimes: 2, randomeffect: effects })] });
    const timed = branch().getFlagDataBySelfId('1')!;
    const texts = [timed.getUseTimeByType()];
    for (let second = 0; second < 3; second++) branch().flagDataTick();
    expect([...texts, timed.getUseTimeByType(), timed.remindTimes]).toEqual(['剩余时间:00:00:02', '已过期', 0]);
    const effect = timed.getEffectTraits();
    expect(effect.match(/<br>/g)?.length).toBe(1);
    expect(effect.includes('uparrows')).toBe(true);
    expect(effect.includes('>5%<')).toBe(true);
  });

  it('are missed before they change', () => {
    expect(branch().getFlagItemDataQuality()).toBeNull();
    formatReceive({ flagState: { flagItem: [6, 5, 2, 5].map((flagquality) => ({ flagID: 1, flagquality })) } });
    expect(branch().getFlagItemDataQuality()).toMatch(/传世旗帜2个.*神话旗帜1个/);
  });
});

describe('legions', () => {
  const legion = (legionID: number, own: object = {}) => ({
    legionID,
    actorID: 0,
    flagID: null,
    soliderID: [1],
    soliderNumber: [10],
    isDefense: false,
    strengthNum: 5,
    ...own,
  });
  const counts = (...asked: Parameters<ManoeuvreDataBranchManage['getLegionSoldierData']>) =>
    branch()
      .getLegionSoldierData(...asked)
      .map(({ count, flagCount }) => [count, flagCount]);

  it('take soldiers within the limit, and more with a flag', () => {
    const busy = { soliderTaskNum: 20, soliderInHurt: 10, soliderFightNum: 30 };
    formatReceive({
      soliderTraningData: [soldiers(busy)],
      soliderFlag: [flag(7, moreSoldiers(5, 5)), flag(8, moreSoldiers(5, 3))],
    });
    const edited = legion(1, { soliderNumber: [12] }) as never;
    expect(counts([])).toEqual([[20, 0]]);
    expect(counts([], edited, null, edited)).toEqual([[32, 0]]);
    expect(counts([], null, 7)).toEqual([[25, 5]]);
    expect(counts([], null, 8)).toEqual([[20, 0]]);
    expect(counts([{ id: 1, count: 15 }])).toEqual([[5, 0]]);
    expect(counts([{ id: 1, count: 20 }])).toEqual([]);
    // Nobody can be in two places: of 40 soldiers only 10 are at home and in legions.
    formatReceive({ soliderDataNew: { soliderID: 1, soliderNum: 40, soliderFightNum: 4 } });
    expect(counts([], null, 7)).toEqual([[6, 5]]);
  });

  it('give up what only their old flag allowed', () => {
    const own = legion(1, { flagID: 7, soliderNumber: [55] }) as never;
    formatReceive({
      soliderTraningData: [soldiers({ soliderFightNum: 50, soliderFightExtraNum: 5 })],
      soliderFlag: [flag(7, moreSoldiers(5, 1))],
    });
    expect([counts([], own, 7, own), counts([], own, null, own)]).toEqual([[[55, 5]], [[50, 0]]]);
    // A legion with fewer soldiers than its flag allows can still take the others.
    const small = legion(1, { flagID: 7, soliderNumber: [3] }) as never;
    formatReceive({ soliderDataNew: { soliderID: 1, soliderFightNum: 0, soliderFightExtraNum: 3 } });
    expect(counts([], small, 7, small)).toEqual([[55, 5]]);
  });

  it('defend in the order of the own rank, led by heroes who lead no other', () => {
    const [, second, third, fourth] = ownHeroes(1, 2, 3, 4);
    for (const hero of [second!, third!, fourth!]) Object.assign(hero, { calcCE: () => 9, getQuality: () => 3 });
    // An outdated strength, which must not decide the order.
    second!.setActorCE(99);
    const [a, b, c] = [1, 2, 3].map((id) => legion(id, { isDefense: true }));
    formatReceive({
      soliderLegionData: [a, b, c, legion(4, { actorID: 3, strengthNum: 0 }), legion(5, { isDefense: undefined })],
    });
    formatReceive({
      data: { rankMe: { rankNum: 9, strengthAll: 7, defenseLegion: [{ legionID: 3 }, { legionID: '1' }] } },
    });
    formatReceive({ data: { newRankData: { rankNum: 8 } } });
    expect(ids(branch().getDefenseLegionDataByRankMeSort(), 'legionID')).toEqual([3, 1]);
    expect(branch().getRankMeData()).toMatchObject({ rankNum: 8, strengthAll: 7 });
    expect(
      [branch().getChallengeLegionData(), branch().getDefenseLegionData()].map((list) => ids(list, 'legionID')),
    ).toEqual([[4], []]);
    const leaders = (edited?: number) =>
      branch().getLegionActorData([], edited ? branch().getLegionDataById(edited) : null);
    expect([leaders(), leaders(4)].map((list) => list.map((hero) => hero.actorId()))).toEqual([
      [4, 2],
      [4, 3, 2],
    ]);
  });

  it('show the face of most of their soldiers', () => {
    const faces = [
      [30, 50, 50],
      [0, 0, 0],
    ].map((soliderNumber) => legion(1, { soliderID: [1, 5, 9], soliderNumber }));
    formatReceive({ soliderLegionData: faces });
    expect(
      branch()
        .getLegionData()
        .map((one) => one.getSoliderIcon()),
    ).toEqual(['INF_1', 'none_1']);
  });
});

// October 2026: the 16th is a Friday.
it.each([
  ['Friday before ten', [16, 9, 59, 59], true, '10月10日12时-10月16日10时'],
  ['Friday from ten on', [16, 10, 0, 0], false, '10月17日12时-10月23日10时'],
  ['Saturday morning', [17, 11, 0, 0], false, '10月17日12时-10月23日10时'],
  ['Saturday at noon', [17, 12, 0, 0], false, '10月17日12时-10月23日10时'],
  ['Saturday after noon', [17, 12, 0, 1], true, '10月17日12时-10月23日10时'],
  ['Sunday', [18, 8, 0, 0], true, '10月17日12时-10月23日10时'],
] as const)('the ladder on a %s', (_, [day, hour, minute, second], isOpen, season) => {
  branch().gameServerTime = new Date(2026, 9, day, hour, minute, second).getTime();
  expect([branch().isEnter(), branch().getManoeuvreSeasonTime()]).toEqual([isOpen, season]);
});
