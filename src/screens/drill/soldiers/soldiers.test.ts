import { beforeEach, expect, it } from 'vitest';
import { formulas } from '../../../../world/tables/formulas';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import type { BaseView } from '../../../app/screens/BaseView';
import { ViewController } from '../../../app/screens/ViewController';
import type { ComboBox, DisplayNode, List, Text, TextInput } from '../../../engine/index';
import { advance, finishLoading } from '../../../engine/testing';
import { formatReceive } from '../../../net/formatReceive';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { bagGame, byName, isOpen, open, party, pressOn, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import '../../../app/popups/CommonConfirmTipsView';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import '../quicken/ManoeuvreQuickenView';
import '../takeReplies';
import './barracks/ManoeuvreSoldierInfoView';
import './hospital/ManoeuvreChangeMedicalSoldierView';
import './ManoeuvreSoldierView';
import { itemIds } from '../../../state/ids';

bagGame();

const [SCREEN, QUICKEN, HEAL, CONFIRM] = [
  'ManoeuvreSoldierView',
  'ManoeuvreQuickenView',
  'ManoeuvreChangeMedicalSoldierView',
  'CommonConfirmTipsView',
] as const;

const record = (soliderID: number, counts: object = {}) => ({
  soliderID,
  soliderTypeID: Math.ceil(soliderID / 4),
  quality: 1,
  soliderNum: 100,
  trainingNum: 0,
  soliderMax: 200,
  soliderFightMax: 100,
  soliderFightNum: 0,
  soliderInHurt: 0,
  soliderInHospital: 0,
  ...counts,
});
const bed = (positionID: number, more: object = {}) => ({ positionID, treatNow: false, RemindTime: 0, ...more });
/** Plays a reply of the server. The data takes it over before the screens hear of it. */
const replies = (route: string, reply: object = {}) => {
  const whole = { state: 0, data: {}, ...reply };
  formatReceive(whole);
  MessageHelper.event(route, whole);
  MessageHelper.event('NetMessageEvent');
};
const tap = async (list: string) => {
  const { cells, itemClick } = byName<List>(list);
  itemClick!(cells[0]!);
  await finishLoading();
  advance(16, 1);
};
const within = <T extends DisplayNode>(name: string, view: string = SCREEN) =>
  (ViewController.getInstance().viewList.get(view) as BaseView).view!.getChildByName<T>(name)!;
const words = (name: string, view?: string) => within<Text>(name, view).text.replace(/<[^>]*>/g, '');
const choose = (name: string, item: string) => {
  const box = byName<ComboBox>(name);
  box.selectedIndex = box.items.indexOf(item);
  box.selectHandler!(box.selectedIndex, box);
};
const write = (text: string, view?: string) => {
  const field = within<TextInput>('input', view);
  field.typed(text);
  return field.text;
};

beforeEach(async () => {
  GameDataManager.$gongshi = formulas;
  GameDataManager.$playerInfo!.food = 1000;
  party().resetOneItem(itemIds.manpower, 500);
  services.GameSwitch.getInstance().switchObj = { openManoeuvreFight: true };
  formatReceive({
    soliderStateData: [{ interiorAddState: { trainlimit: 2 } }],
    soliderTraningData: [record(1), record(5, { soliderNum: 200 }), record(6, { soliderNum: 170, quality: 2 })],
    data: {
      attrAdd: [{ techID: 5, medicallimit: 1, legionlimit: 3 }],
      medicalPositionData: [bed(1)],
      medicalSoliderData: [record(1, { soliderInHurt: 12 })],
    },
  });
  await open(SCREEN);
});

it('trains as many as there is room and payment for', async () => {
  expect(write('7')).toBe('');
  choose('selectSoldier', '步兵');
  // The player has as many soldiers of the first rank as he may have.
  expect(byName<ComboBox>('selectSpecificSoldier').items).toEqual(['选择具体兵种', '刀盾手']);
  choose('selectSpecificSoldier', '刀盾手');
  await pressOn('startTrainingBtn');
  expect([write('1a2'), write('99')]).toEqual(['12', '30']);
  party().resetOneItem(itemIds.manpower, 10);
  await pressOn('startTrainingBtn');
  expect([toasts, sent]).toEqual([['请选择士兵', '材料不够了！'], []]);
  // The player may have got more material without touching the number.
  GameDataManager.$playerInfo!.food = 9000;
  party().resetOneItem(itemIds.manpower, 500);
  await pressOn('startTrainingBtn');
  expect(sent).toEqual([['solider/soliderTraining', { soliderID: 6, solidernumber: 30 }]]);
  const training = { trainingNum: 30, isTraning: true, remindTime: 7, amountTime: 700 };
  replies('solider/soliderTraining', {
    soliderDataNew: record(6, training),
    changeItems: [{ itemID: itemIds.manpower, count: 380 }],
  });
  expect([words('topItemCount1'), words('countdown'), byName('quickenBtn').visible]).toEqual([
    '380',
    '倒计时:00:00:07',
    true,
  ]);
  advance(7000);
  expect([words('countdown'), byName('quickenBtn').visible, byName('successBtn').disabled]).toEqual([
    '倒计时:00:00:00',
    false,
    true,
  ]);
  advance(1000);
  await pressOn('successBtn');
  expect(sent.at(-1)).toEqual(['solider/soliderAdd', { soliderID: 6 }]);
});

it('shortens training by as many items as it takes', async () => {
  party().resetOneItem(224, 5);
  const training = { trainingNum: 30, isTraning: true, remindTime: 1000, amountTime: 2000 };
  replies('solider/soliderTraining', { soliderDataNew: record(1, training) });
  await pressOn('quickenBtn');
  await pressOn('confirmBtn', QUICKEN);
  await pressOn('maxBtn', QUICKEN);
  expect([toasts, words('quickenLater', QUICKEN)]).toEqual([['使用数量不能为0！'], '加速后的剩余时间:00:00:05']);
  await pressOn('confirmBtn', QUICKEN);
  const route = 'solider/soliderTrainingSpeedUp';
  expect(sent).toEqual([[route, { soliderID: 1, itemID: 224, count: 2 }]]);
  replies(route, { state: 1, data: '道具不足' });
  expect([toasts.at(-1), isOpen(QUICKEN)]).toEqual(['道具不足', true]);
  replies(route, { data: [record(1, { ...training, remindTime: 5 })], changeItems: [{ itemID: 224, count: 3 }] });
  expect([isOpen(QUICKEN), words('countdown'), party().GetItemNumberById(224)]).toEqual([false, '倒计时:00:00:05', 3]);
});

it('gives the wounded a bed, and calls whoever is well', async () => {
  await pressOn('ysBtn');
  await tap('ylList');
  await tap('waitList');
  // A soldier of the first rank takes 3 seconds and 8 food.
  expect([words('medicalTime', HEAL), words('itemCount1', HEAL)]).toEqual(['治疗时间:00:00:36', '数量:96']);
  write('1', HEAL);
  expect(words('medicalTime', HEAL)).toBe('治疗时间:00:00:05');
  await pressOn('confirmBtn', HEAL);
  const place = { soliderID: 1, soliderNum: 1, positionID: 1 };
  expect(sent).toEqual([['soliderFight/dealSoliderMedical', place]]);
  const medicalPositionData = [bed(1, { ...place, treatNow: true, RemindTime: 5 })];
  replies('soliderFight/dealSoliderMedical', {
    data: { medicalPositionData, changeItems: [{ itemID: 109, count: 7 }] },
  });
  expect([isOpen(HEAL), GameDataManager.$playerInfo!.food, words('soldierCD')]).toEqual([false, 7, '倒计时:00:00:05']);

  await tap('waitList');
  await pressOn('confirmBtn', HEAL);
  expect([toasts, sent.length]).toEqual([['治疗位置已达上限'], 1]);
  ViewController.getInstance().closeView(HEAL);
  await tap('ylList');
  expect(isOpen(CONFIRM)).toBe(false);
  advance(5000);
  await tap('ylList');
  await pressOn('confirmBtn', CONFIRM);
  expect([words('soldierCD'), sent.at(-1)]).toEqual([
    '治疗已完成',
    ['soliderFight/completeSoliderMedical', { positionID: 1 }],
  ]);
});

it('leads to the research that opens a page, and leaves nothing running', async () => {
  const heard: string[] = [];
  MessageHelper.on('massage_manoeure_unlock_hospital', heard, () => heard.push('hospital'));
  await pressOn('goUnlockYsBtn');
  expect([heard, isOpen(SCREEN)]).toEqual([['hospital'], false]);
  MessageHelper.offAllCaller(heard);
  const position = ManoeuvreDataBranchManage.getInstance().getMedicalPositionData()[0]!;
  Object.assign(position, { treatNow: true, RemindTime: 9 });
  advance(3000);
  expect(position.RemindTime).toBe(9);
});

it('books what was spent or won also when its screen has closed before the reply came', () => {
  ViewController.getInstance().closeView(SCREEN);
  const now = (count: number) => [{ itemID: itemIds.manpower, count, addNum: 1 }];
  replies('solider/soliderTraining', { changeItems: now(380) });
  expect(party().GetItemNumberById(itemIds.manpower)).toBe(380);
  replies('soliderFight/soliderMedicalSpeedUp', { data: { changeItems: now(370) } });
  expect(party().GetItemNumberById(itemIds.manpower)).toBe(370);
  replies('camp/receiveCamp', { data: { itemData: now(390) } });
  expect(party().GetItemNumberById(itemIds.manpower)).toBe(390);
  replies('solider/continueFlagMake', { state: 1, data: '残破旗帜不足', changeItems: now(0) });
  expect(party().GetItemNumberById(itemIds.manpower)).toBe(390);
});
