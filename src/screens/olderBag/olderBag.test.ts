import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { DisplayNode, List, Text, TextInput } from '../../engine/index';
import { ownHeroes } from '../../party/testing';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipStats, ItemRow } from '../../state/rows';
import '../../app/popups/CommonConfirmTipsView';
import '../bag/popups/BagDecomposePopupView';
import { answer, bagGame, piece, pressOn, sent, settled, toasts } from '../bag/testing';
import '../refine/UpEquipTipsView';
import { EatFruitController } from './count/EatFruitController';
import { fruitLimit } from './count/fruitLimit';
import { EquipMenuController } from './EquipMenuController';
import { PlayerEquipController } from './pieces/PlayerEquipController';
import type { EquipListEntry } from './pieces/PlayerEquipData';

bagGame();

const menu = EquipMenuController.getInstance();
const pieces = PlayerEquipController.getInstance();
const party = () => ObjectManager.$gameParty;
const ui = () => menu['layer']!.getMenuNode();
const listed = () =>
  (ui().Panel_equip.ListView_parent.array as EquipListEntry[]).map(({ equipData }) => equipData.selfID);
const owned = () =>
  party()
    .equipItems()
    .map(({ selfID }) => selfID);
const press = (node: DisplayNode) => node.clicked({ target: node, stopPropagation: () => {} });

beforeEach(() => {
  party().addEquipsFromServer([piece(1), piece(2), piece(3, { type: 'armor' })]);
});
afterEach(() => {
  menu.closeMenuLayer();
});

it('takes apart only ticked pieces that are listed, once, and keeps them when the server refuses', async () => {
  const confirms = () => pressOn('confirmBtn', 'BagDecomposePopupView');
  menu.showMenuLayer(0);
  const { details, Button_allsell, menus } = ui().Panel_equip;
  press(Button_allsell);
  press(details.Button_equipup);
  const weapons = menus.type.box;
  weapons.selectedIndex = 1;
  weapons.selectHandler!(1, weapons);
  expect(listed().sort()).toEqual([1, 2]);

  const takesApart = async () => {
    press(details.Button_sell);
    await settled();
  };
  await takesApart();
  await confirms();
  await confirms();
  expect(sent).toEqual([['game/sellequip', { selfIDArray: [1, 2], type: 0 }]]);
  answer({ state: 1, data: '背包已满' });
  expect([toasts, owned()]).toEqual([['背包已满'], [1, 2, 3]]);

  await takesApart();
  await confirms();
  answer({ state: 0, data: { playerGold: 70, items: [] } });
  expect([owned(), listed(), GameDataManager.$playerInfo.gold]).toEqual([[3], [], 70]);
});

it('restores only what has been strengthened often enough, whichever piece shows', () => {
  party().addEquipsFromServer([piece(4, { lv: 12 })]);
  menu.showMenuLayer(0);
  const { details, Button_allsell } = ui().Panel_equip;
  press(Button_allsell);
  press(details.Button_equipup);
  press(details.Button_restore);
  expect(toasts).toEqual(['等级不足，不能还原装备']);
});

it('strengthens what a hero wears, and tells those who wait for their battle', async () => {
  const [hero] = ownHeroes(1);
  hero!.resetEquips([piece(9)]);
  const told = vi.fn();
  menu.showMenuLayer(0);
  pieces._BattleConfigLayerCallBack = told;
  pieces.showEquipLevelupLayer(hero!.equips()[0]!);
  const screen = pieces['work']!;
  press(screen.getChildByName('Button_guide_upgrade')!);
  await settled();
  await pressOn('confirmBtn', 'UpEquipTipsView');
  answer({ state: 0, data: { gold: 5, items: [], equip: piece(9, { lv: 2 }) } });
  expect([hero!.equips()[0]!.lv, told.mock.calls.length]).toEqual([2, 1]);
  expect(screen.getChildByName<DisplayNode & { text: string }>('title')!.text).toBe('+1');
});

it('hands on the piece to wear, or none to take off, and sells nothing that is worn', () => {
  const [hero] = ownHeroes(1);
  hero!._equips[0]!.setEquip(true, piece(9));
  const changed = vi.fn<(piece: EquipStats | null) => void>();
  menu.showMenuLayer(0);
  menu.showChangeEquipLayer(1, 1, 2, 1, 0);
  menu.setChangeButton(changed);
  const { ListView_parent, details } = ui().Panel_equip;
  expect(listed()[0]).toBe(9);
  press(details.Button_sell);
  ListView_parent.clickHandler!(1);
  press(details.Button_sell);
  expect(changed.mock.calls.map(([chosen]) => chosen?.selfID)).toEqual([undefined, listed()[1]]);
  menu.closeMenuLayer();

  const sold = vi.fn();
  menu.showMenuLayer(0);
  menu.showTradeEquipLayer(sold);
  expect(listed()).toEqual([1, 2, 3]);
  pieces.setFilterType(1, 0, 0);
  press(ui().Button_click);
  expect([listed(), sold.mock.calls]).toEqual([[9], []]);
});

it('a picker of items offers only those that are meant, and hands one on', () => {
  const rows = GameDataManager.$dataItems.filter((row): row is ItemRow => !!row);
  const seedling = rows.find(({ itypeId }) => itypeId === 5)!;
  party().gainUserItem(seedling, 3);
  party().gainUserItem(rows[0], 2);
  const planted = vi.fn();
  menu.showZhuanYuanItems(planted);
  const { ListView_parent_prop, details } = ui().Panel_prop;
  expect(ListView_parent_prop.array).toEqual([{ itemData: seedling, count: 3 }]);
  press(details.Button_UseItem);
  expect(planted).toHaveBeenCalledWith(seedling);
});

it('rolls a fixed effect anew only when it has a range', async () => {
  const effects = GameDataManager.$dataFixEffectMap;
  const own = [801, 802].map((seid, index) => {
    const trait = { code: 21, dataId: 2, value: 0.1, valuemin: 0.1, valuemax: index ? 0.3 : 0.1 };
    effects.set(seid, { ...[...effects.values()][0]!, seid, traits: [trait] });
    return { seid, traits: [trait] };
  });
  party().addEquipsFromServer([piece(7, { fixEffect: own })]);
  menu.showMenuLayer(0);
  pieces.showResetLayer({ ...party().getEquipBySelfId(7)!, newequip: 1 });
  const list = pieces['work']!.getChildByName<List>('entryList')!;
  for (const place of [0, 1]) {
    list.clickHandler!(place);
    press(pieces['work']!.getChildByName('recast1Btn')!);
  }
  expect(toasts).toEqual(['请选择需要重铸的属性']);
  expect(sent).toEqual([['game/resetfixeffects', { effect: null, randomType: -1, seid: 802, selfID: 7 }]]);
});

it('heroes eat up to the level of the leader, and as much fruit as their level allows', () => {
  const [leader, hero] = ownHeroes(1, 2);
  leader!._level = 10;
  hero!._level = 10;
  expect(fruitLimit(hero!, 120)).toEqual({ most: 0, refusal: '请先升级明月等级' });
  expect(fruitLimit(leader!, 120).most).toBe(Number.POSITIVE_INFINITY);
  hero!._level = 9;
  hero!.resetEXP(hero!.actorExpForLevel(10) - Number(Functions.getExpAttributeValue()) - 1);
  expect(fruitLimit(hero!, 120).most).toBe(2);
  hero!._level = 2;
  hero!.plusAttribute = [0, 0, 38, 0, 0, 0, 0, 0];
  expect(fruitLimit(hero!, 114).most).toBe(2);
  leader!._level = leader!.maxLevel();
  expect(fruitLimit(leader!, 120).most).toBe(0);
});

it('uses as many of an item as the player chooses or writes, but never more than there are', () => {
  const item = GameDataManager.$dataItems[1]!;
  party().gainUserItem(item, 15);
  const used = vi.fn();
  EatFruitController.getInstance().useSome(item, 12, used);
  const dialog = EatFruitController.getInstance()['layer']!;
  const part = <Node extends DisplayNode>(name: string) => dialog.getChildByName<Node>(name)!;
  const count = () => part<Text>('Text_num').text;
  const writes = (text: string) => {
    part<TextInput>('TextInput_num').text = text;
    press(part('Button_confirm_1'));
    return count();
  };
  const steps = ['Button_reduce', 'Button_ten_1', 'Button_max', 'Button_ten', 'Button_min'];
  const counts = steps.map((name) => {
    press(part(name));
    return count();
  });
  expect(counts).toEqual(['1', '11', '12', '2', '1']);
  expect([writes('999'), writes('7'), writes('')]).toEqual(['12', '7', '7']);
  expect(toasts).toEqual(['请输入使用数量!']);
  press(part('Button_confirm'));
  expect(used.mock.calls).toEqual([[7]]);
  EatFruitController.getInstance().removeUseWithCount();
});
