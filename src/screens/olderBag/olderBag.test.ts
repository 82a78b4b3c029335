import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import type { DisplayNode } from '../../engine/index';
import { HttpManager } from '../../net/HttpManager';
import { asCall } from '../../net/testing';
import { newGame, ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipInstance, EquipStats, InstEffect, ItemRow } from '../../state/rows';
import '../rewards/RewardsListLayer';
import { fruitLimit } from './count/fruitLimit';
import { EquipMenuController } from './EquipMenuController';
import { PlayerEquipController } from './pieces/PlayerEquipController';
import type { EquipListEntry } from './pieces/PlayerEquipData';
import { linesOf, poolOf } from './recast/recastLines';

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

const SWORD = 5;
const piece = (selfID: number, own: Partial<EquipInstance> = {}): EquipInstance => ({
  selfID,
  itemID: SWORD,
  type: 'weapon',
  lv: 1,
  baseAttribute: [0, 0, 10, 0, 0, 0, 0, 0],
  specialEffectID: 0,
  fixEffect: [],
  randomEffects: [],
  ...own,
});

let toasts: string[] = [];

beforeEach(() => {
  newGame();
  toasts = [];
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation((text) => void toasts.push(String(text)));
  Object.assign(services, { MenuTopController: { getInstance: () => ({ refreshUserInfo: () => {} }) } });
  party().addEquipsFromServer([piece(1), piece(2), piece(3, { type: 'armor' })]);
});
afterEach(() => {
  menu.closeMenuLayer();
  vi.restoreAllMocks();
});

it('takes apart only ticked pieces that are listed, once, and keeps them when the server refuses', () => {
  const sell = vi.spyOn(HttpManager, 'sellEquip').mockImplementation(asCall(() => {}));
  const answer = (reply: object) => sell.mock.lastCall![2]!(reply as never);
  menu.showMenuLayer(0);
  const { details, Button_allsell, menus } = ui().Panel_equip;
  press(Button_allsell);
  press(details.Button_equipup);
  const [weapons] = menus.type.boxes.filter(({ code }) => code === 1);
  press(weapons!.box);
  expect(listed().sort()).toEqual([1, 2]);

  press(details.Button_sell);
  press(ui().Panel_3.Button_resovle);
  press(ui().Panel_3.Button_resovle);
  expect(sell.mock.calls.map(([ids, kind]) => [[...ids].sort(), kind])).toEqual([[[1, 2], 0]]);
  answer({ state: 1, data: '背包已满' });
  expect([toasts, owned()]).toEqual([['背包已满'], [1, 2, 3]]);

  press(details.Button_equipup);
  press(details.Button_sell);
  press(ui().Panel_3.Button_resovle);
  answer({ state: 0, data: { playerGold: 70, items: [] } });
  expect([owned(), GameDataManager.$playerInfo.gold, ui().Panel_3.visible]).toEqual([[3], 70, false]);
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

it('strengthens until the server refuses, and what the piece is worth grows', async () => {
  const [hero] = ownHeroes(1);
  hero!._equips[0]!.setEquip(true, piece(9));
  const worn = hero!.equips()[0]!;
  const before = worn.atk;
  const told = vi.fn();
  pieces._BattleConfigLayerCallBack = told;
  let level = 1;
  const ask = vi.spyOn(HttpManager, 'equipLevelUp').mockImplementation(
    asCall((_ids, answer) => {
      level += 1;
      const isLast = level > 3;
      const reply = { state: 0, data: { gold: 5, items: [], equip: piece(9, { lv: level }) } };
      answer?.((isLast ? { state: 1, data: '铜钱不足' } : reply) as never);
    }),
  );
  await pieces.clickLevelUpCallback(worn, 3);
  expect([ask.mock.calls.length, worn.lv, toasts]).toEqual([3, 3, ['铜钱不足']]);
  expect(worn.atk).toBeGreaterThan(before);
  expect(told).toHaveBeenCalledTimes(2);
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

it('a line can become what it is, but nothing that another line of the piece is', () => {
  const row = GameDataManager.$dataWeapons.find((weapon) => weapon?.randomeffect.length)!;
  const pool = GameDataManager.$randomeffect.filter(
    (effect) => effect && row.randomeffect.includes(effect.randomType!),
  );
  const own = pool.slice(0, 2).map((effect) => ({ ...effect }) as unknown as InstEffect);
  party().addEquipsFromServer([piece(7, { itemID: row.id, randomEffects: own })]);
  const mine = party().getEquipBySelfId(7)!;
  const [first] = linesOf(mine);
  const offered = poolOf(mine, first!);
  expect(offered).toContain(pool[0]);
  expect(offered).not.toContain(pool[1]);
  expect(offered).toHaveLength(pool.length - 1);
});

it('heroes eat up to the level of the leader, and as much fruit as their level allows', () => {
  const [leader, hero] = ownHeroes(1, 2);
  leader!._level = 10;
  hero!._level = 10;
  expect(fruitLimit(hero!, 120)).toEqual({ most: 0, refusal: '请先升级主公等级' });
  expect(fruitLimit(leader!, 120).most).toBe(Number.POSITIVE_INFINITY);
  hero!._level = 9;
  hero!.resetEXP(hero!.actorExpForLevel(10) - 501);
  expect(fruitLimit(hero!, 120).most).toBe(2);
  hero!._level = 2;
  hero!.plusAttribute = [0, 0, 38, 0, 0, 0, 0, 0];
  expect(fruitLimit(hero!, 114).most).toBe(2);
});
