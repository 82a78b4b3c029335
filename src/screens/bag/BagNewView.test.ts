import { expect, it, vi } from 'vitest';
import type { ComboBox, List, Text, TextInput } from '../../engine/index';
import { ownHeroes } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import '../../app/popups/CommonConfirmTipsView';
import '../rewards/ReceiveRewardView';
import type { BagCell } from '../../things/shelves/BagCell';
import './BagNewView';
import './gifts/SelectRewardView';
import './gifts/UseItemView';
import './popups/BagDecomposePopupView';
import './popups/BagItemExchangeView';
import { answer, bagGame, byName, isOpen, open, party, piece, pressOn, sent, toasts } from './testing';

bagGame();

const goods = () => byName<List<BagCell>>('bag_list');
const inBag = () =>
  party()
    .equipItems()
    .map(({ selfID }) => selfID);

it('takes ticked pieces apart once, and keeps them when the server refuses', async () => {
  party().addEquipsFromServer([piece(1), piece(2), piece(3)]);
  await open('BagNewView');
  await pressOn('BatchBtn');
  await pressOn('resolveBtn');
  expect(toasts).toEqual(['请选择需要分解的装备']);
  for (const index of [0, 1, 2, 1]) goods().clickHandler!(index);
  const apart = async () => {
    await pressOn('resolveBtn');
    await pressOn('confirmBtn', 'BagDecomposePopupView');
    await pressOn('confirmBtn', 'BagDecomposePopupView');
    // The popup stays open until the answer comes. Without it, the bag would go on showing pieces that are gone.
    await pressOn('cancelBtn', 'BagDecomposePopupView');
  };
  await apart();
  expect(sent).toEqual([['game/sellequip', { selfIDArray: [1, 3], type: 0 }]]);
  answer({ state: 1, data: '稍后再试' });
  expect([inBag(), toasts.at(-1), isOpen('BagDecomposePopupView')]).toEqual([[1, 2, 3], '稍后再试', false]);

  // After the refusal the pieces are listed anew, and none is ticked.
  for (const index of [0, 2]) goods().clickHandler!(index);
  await apart();
  answer({ state: 0, data: { playerGold: 70, items: [{ itemID: 65, count: 4 }] } });
  expect([inBag(), GameDataManager.$playerInfo!.gold, party().GetItemNumberById(65)]).toEqual([[2], 70, 4]);
  expect(goods().array).toHaveLength(1);
});

it('restores from level 13 on, after naming the price', async () => {
  party().addEquipsFromServer([piece(1, { lv: 13 }), piece(2, { lv: 12 })]);
  await open('BagNewView');
  goods().clickHandler!(1);
  await pressOn('restoreBtn');
  expect(toasts).toEqual(['等级不足，不能还原装备']);
  goods().clickHandler!(0);
  await pressOn('restoreBtn');
  expect(byName<Text>('tips').text).toContain('100元宝');
  await pressOn('confirmBtn', 'CommonConfirmTipsView');
  await pressOn('confirmBtn', 'BagDecomposePopupView');
  answer({ state: 0, data: { playerGold: 0, items: [], yuanbao: 0, armorEquips: [piece(1)] } });
  expect(party().getEquipBySelfId(1)!.lv).toBe(1);
  expect(GameDataManager.$playerInfo!.yuanbao).toBe(0);
});

it('stays with the chosen piece when another filter lists it, and at the top when that was chosen', async () => {
  const armour = GameDataManager.$dataArmors[3]!;
  party().addEquipsFromServer([piece(1), piece(2), ...[3, 4].map((id) => piece(id, { type: 'armor', itemID: 3 }))]);
  await open('BagNewView');
  const shown = () => goods().array[goods().selectedIndex];
  const filter = (type: number) => {
    const box = byName('typeComboBox').getChildByName<ComboBox>('box')!;
    box.selectedIndex = type;
    box.selectHandler!(type, box);
  };
  goods().clickHandler!(3);
  for (const type of [armour.etypeId, 0]) {
    filter(type);
    expect(shown()).toMatchObject({ selfID: 4 });
  }
  filter(1);
  expect(goods().selectedIndex).toBe(0);
  filter(armour.etypeId);
  expect(shown()).toMatchObject({ selfID: 3 });
  filter(0);
  expect(shown()).toMatchObject({ selfID: 1 });
});

it('offers a hero what he may wear, and lets him take off what he wears', async () => {
  const [hero] = ownHeroes(1);
  hero!.resetEquips([piece(1)]);
  party().addEquipsFromServer([piece(2), piece(3, { type: 'armor' })]);
  const change = vi.spyOn(hero!, 'changeEquip').mockImplementation(() => {});
  await open('BagNewView', { openChangeClothes: true, actorData: hero, slotId: 1 });
  expect([goods().array.length, byName('changeClothesBtn').visible]).toEqual([2, false]);
  await pressOn('unfixClothesBtn');
  await open('BagNewView', { openChangeClothes: true, actorData: hero, slotId: 1 });
  goods().clickHandler!(1);
  await pressOn('changeClothesBtn');
  expect(change.mock.calls.map(([slot, worn]) => [slot, worn?.selfID])).toEqual([
    [0, undefined],
    [0, 2],
  ]);
  expect(isOpen('BagNewView')).toBe(false);
});

it.each([
  [{ gifttype: 1, owned: 5000 }, 1000],
  [{ gifttype: 3, owned: 250 }, 100],
  [{ gifttype: 3, owned: 40 }, 40],
])('uses at most so many at once: %o', async ({ gifttype, owned }, most) => {
  GameDataManager.$dataItems[41]!.gifttype = gifttype;
  await open('UseItemView', { itemId: 41, itemCount: owned });
  const field = byName<TextInput>('input');
  field.typed('99999');
  expect(field.text).toBe(String(most));
  field.typed('');
  expect(field.text).toBe('');
  await pressOn('maxBtn');
  await pressOn('reduceBtn');
  await pressOn('confirmBtn');
  expect(sent).toEqual([['giftpackage/exchangegiftpackage', { itemID: 41, count: most - 1, selectedID: null }]]);
});

it('opens a gift of choice only after the choice', async () => {
  await open('SelectRewardView', { itemId: 48, itemCount: 2 });
  await pressOn('confirmBtn');
  expect(toasts).toEqual(['请先选择一项奖励']);
  const list = byName<List>('list');
  list.clickHandler!(2);
  await pressOn('confirmBtn');
  await pressOn('confirmBtn');
  const row = GameDataManager.$dataGifts.filter((gift) => gift?.itemid === 48)[2]!;
  expect(sent[0]![1]).toMatchObject({ itemID: 48, count: 1, selectedID: row.id });
});

it('puts things together at their rate, as long as there are enough', async () => {
  const [row] = GameDataManager.$itemchange.filter((change) => !!change);
  const { itemid, changeto, scale } = row!;
  party().resetOneItem(itemid, scale - 1);
  await open('BagItemExchangeView', { itemId: itemid });
  await pressOn('exchangeBtn');
  expect([sent, byName('tips').visible]).toEqual([[], true]);
  party().resetOneItem(itemid, scale * 2 + 1);
  await open('BagItemExchangeView', { itemId: itemid });
  await pressOn('add10Btn');
  expect(byName<Text>('itemCount').text).toBe(String(scale * 2));
  await pressOn('exchangeBtn');
  expect(sent).toEqual([['game/exchangeItemNew', { itemID: itemid, count: 2, exchangeID: changeto }]]);
  answer({ state: 0, data: { changeItems: { itemID: itemid, count: 1 }, addItems: { itemID: changeto, count: 2 } } });
  expect([itemid, changeto].map((id) => party().GetItemNumberById(id))).toEqual([1, 2]);
});
