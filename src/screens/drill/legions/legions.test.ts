import { beforeEach, expect, it } from 'vitest';
import { ViewController } from '../../../app/screens/ViewController';
import type { Component, DisplayNode, List, TextInput } from '../../../engine/index';
import { advance, finishLoading } from '../../../engine/testing';
import '../../../login/player/ShieldManager';
import { formatReceive } from '../../../net/formatReceive';
import type { Legion } from '../../../net/routes/drill';
import { ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { answer, bagGame, isOpen, open, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import '../flags/ManoeuvreFlagInfoView';
import '../flags/ManoeuvreFlagView';
import '../soldiers/ManoeuvreSoldierView';
import './choice/ManoeuvreLegionChangeSoldierView';
import './choice/ManoeuvreLegionChangeView';
import type { LegionSoldierCell } from './create/LegionSoldierCell';
import './create/ManoeuvreCreateLegionView';
import type { ManoeuvreLegionItem } from './ManoeuvreLegionItem';

bagGame();

const [LEGION, CHOICE, COUNT] = [
  'ManoeuvreCreateLegionView',
  'ManoeuvreLegionChangeView',
  'ManoeuvreLegionChangeSoldierView',
] as const;
const ARCHERS = 1;
const INFANTRY = 5;
const CAVALRY = 9;
const FLAG = 7;
const PLAIN_FLAG = 8;

const child = <T extends DisplayNode>(view: string, name: string) =>
  (ViewController.getInstance().viewList.get(view) as unknown as { view: Component }).view.getChild<T>(name)!;
/** Waits until all opened views show. */
async function settled(): Promise<void> {
  await finishLoading();
  advance(16, 1);
}
type Card = Component & { getItemData(): unknown };
const cards = (name: 'list' | 'selectList') => child<List<Card>>(CHOICE, name);
/** Names on the cards of a list, "" for a free place. */
const names = (name: 'list' | 'selectList') => cards(name).cells.map((card) => (card.getItemData() ? card.title : ''));
const pick = async (name: 'list' | 'selectList', title: string) => {
  const list = cards(name);
  list.itemClick!(list.cells.find((card) => card.title === title)!);
  await settled();
};
/** Texts of the legion's soldier cells, "" for a free place. */
const soldiersShown = () =>
  child<List<LegionSoldierCell>>(LEGION, 'list').cells.map((cell) =>
    cell.isNone.selectedIndex ? '' : `${cell.title}${cell.item.count.text}`,
  );
const chooseSoldiers = async () => {
  const list = child<List<LegionSoldierCell>>(LEGION, 'list');
  list.itemClick!(list.cells[0]!);
  await settled();
};

const soldiers = (soliderID: number, soliderTypeID: number, soliderNum: number, own: object = {}) => ({
  soliderID,
  soliderTypeID,
  quality: 1,
  soliderNum,
  soliderMax: 200,
  soliderFightMax: 100,
  soliderFightNum: 0,
  soliderInHurt: 0,
  soliderInHospital: 0,
  ...own,
});
const flag = (selfID: number, flagID: number, value: number) => ({
  selfID,
  flagID,
  quality: 5,
  flagType: 1,
  randomeffect: [{ id: 2, traits: [{ code: 2, value, soldiertype: 5 }] }],
  isUsed: false,
});
const legion = (legionID: number, own: Partial<Legion> = {}): Legion => ({
  legionID,
  legionName: `第${legionID}军`,
  actorID: 0,
  flagID: null,
  soliderID: [ARCHERS],
  soliderNumber: [10],
  isDefense: false,
  strengthNum: 5,
  ...own,
});
const receives = (reply: object) => formatReceive({ state: 0, data: {}, ...reply });

beforeEach(() => {
  services.GameSwitch.getInstance().switchObj = { openManoeuvreFight: true };
  for (const hero of ownHeroes(1, 2, 3, 4)) hero.getActorCE = () => hero.actorId();
  receives({
    data: { attrAdd: [{ techID: 5, legionlimit: 3, legionpositionlimit: 2 }] },
    soliderTraningData: [soldiers(ARCHERS, 1, 60), soldiers(INFANTRY, 2, 30), soldiers(CAVALRY, 3, 20)],
    soliderFlag: [flag(FLAG, 4, 5), flag(PLAIN_FLAG, 1, 0)],
    soliderLegionData: [],
  });
});

it('shows legions outside the defence, and a place as long as there may be more', async () => {
  const places = () =>
    child<List<ManoeuvreLegionItem>>('ManoeuvreSoldierView', 'jtlist').cells.map(({ state, title }) =>
      state.selectedIndex ? title : '',
    );
  receives({ soliderLegionData: [legion(1), legion(2, { isDefense: true })] });
  await open('ManoeuvreSoldierView');
  expect(places()).toEqual(['第1军', '']);
  receives({ soliderLegionData: [1, 2, 3].map((id) => legion(id)) });
  await open('ManoeuvreSoldierView');
  expect(places()).toEqual(['第1军', '第2军', '第3军']);
});

it('puts a new legion together', async () => {
  await open(LEGION, {});
  await pressOn('confirmBtn', LEGION);

  await pressOn('actorItem');
  const [strongest, second] = names('list') as [string, string];
  expect([names('list').length, names('selectList')]).toEqual([3, ['']]);
  await pick('list', strongest);
  await pick('list', second);
  expect([names('selectList'), names('list').includes(strongest)]).toEqual([[second], true]);
  await pressOn('confirmBtn', CHOICE);

  await pressOn('flagItem');
  answer({ state: 0 });
  await settled();
  await pick('list', names('list')[0]!);
  await pressOn('confirmBtn', 'ManoeuvreFlagInfoView');
  await pressOn('confirmBtn', CHOICE);

  await chooseSoldiers();
  await pressOn('confirmBtn', CHOICE);
  await pick('list', '乡勇弓手');
  child<TextInput>(COUNT, 'input').typed('4a5');
  await pressOn('confirmBtn', COUNT);
  await pick('list', '乡勇');
  await pressOn('confirmBtn', COUNT);
  await pick('list', '轻骑');
  expect([isOpen(COUNT), names('selectList')]).toEqual([false, ['乡勇弓手', '乡勇']]);
  // More soldiers can follow of a kind that has been chosen.
  await pick('list', '乡勇弓手');
  await pressOn('confirmBtn', COUNT);
  await pressOn('confirmBtn', CHOICE);
  expect(soldiersShown()).toEqual(['乡勇弓手60', '乡勇30']);

  await pressOn('confirmBtn', LEGION);
  child<TextInput>(LEGION, 'input').typed('龙骧营');
  await pressOn('confirmBtn', LEGION);
  expect(toasts).toEqual(['请选择上阵的士兵!', '请选择要上阵的士兵', '无可用位置！', '名字不能为空!']);
  expect(sent.at(-1)).toEqual([
    'solider/createLegion',
    {
      actorID: expect.any(Number),
      flagID: FLAG,
      soliderID: [ARCHERS, INFANTRY],
      soliderNum: [60, 30],
      legionName: '龙骧营',
    },
  ]);
  answer({ state: 2, data: '军团数量已达上限' });
  expect([toasts.at(-1), isOpen(LEGION)]).toEqual(['军团数量已达上限', true]);
  answer({ state: 0 });
  expect([toasts.at(-1), isOpen(LEGION)]).toEqual(['军团创建成功!', false]);
  // The next legion begins anew.
  await open(LEGION, {});
  expect([soldiersShown(), child<Component>(LEGION, 'actorItem').title]).toEqual([[''], '统帅']);
});

it('sends home whom only the old flag allowed, and tells how many are free', async () => {
  receives({
    soliderTraningData: [
      soldiers(ARCHERS, 1, 60, { soliderFightNum: 50, soliderFightExtraNum: 5 }),
      soldiers(INFANTRY, 2, 3, { soliderFightExtraNum: 3 }),
    ],
    soliderLegionData: [legion(1, { flagID: FLAG, soliderID: [ARCHERS, INFANTRY], soliderNumber: [55, 3] })],
  });
  await open(LEGION, { legionData: ManoeuvreDataBranchManage.getInstance().getLegionDataById(1) });
  const free = () => child<List<LegionSoldierCell>>(LEGION, 'list').cells.map((cell) => cell['idle'].text);
  expect(free()).toEqual(['空闲5', '空闲0']);
  await pressOn('flagItem');
  answer({ state: 0 });
  await settled();
  await pick('selectList', names('selectList')[0]!);
  await pressOn('confirmBtn', 'ManoeuvreFlagInfoView');
  await pressOn('confirmBtn', CHOICE);
  expect([soldiersShown(), free(), toasts]).toEqual([
    ['乡勇弓手50', '乡勇0'],
    ['空闲10', '空闲3'],
    ['军团数量发生改变！'],
  ]);
  await pressOn('confirmBtn', LEGION);
  expect([toasts.at(-1), sent.length]).toEqual(['士兵上阵数量不能为0!', 1]);

  await chooseSoldiers();
  await pick('selectList', '乡勇');
  await pressOn('downBtn', COUNT);
  expect([names('selectList'), names('list')]).toEqual([
    ['乡勇弓手', ''],
    ['乡勇', '乡勇弓手'],
  ]);
  await pressOn('confirmBtn', CHOICE);
  await pressOn('confirmBtn', LEGION);
  expect(sent.at(-1)).toEqual([
    'solider/updateLegion',
    { actorID: 0, flagID: null, soliderID: [ARCHERS], soliderNum: [50], legionID: 1 },
  ]);
});
