import { beforeEach, expect, it } from 'vitest';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewController } from '../../../app/screens/ViewController';
import type { Component, DisplayNode, List, Text, TextInput } from '../../../engine/index';
import { formatReceive } from '../../../net/formatReceive';
import type { Legion } from '../../../net/routes/drill';
import { ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { bagGame, isOpen, open, press, sent, toasts } from '../../bag/testing';
import '../../menu/guide/GameSwitch';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import type { CountSlider } from '../frame/CountSlider';
import '../soldiers/ManoeuvreSoldierView';
import type { ManoeuvreLegionFlagItem } from './choice/ManoeuvreLegionFlagItem';
import './choice/ManoeuvreLegionChangeSoldierView';
import './choice/ManoeuvreLegionChangeView';
import type { MemberCard } from './choice/MemberCard';
import './create/ManoeuvreCreateLegionView';

bagGame();

const [SOLDIERS, LEGION, CHOICE, COUNT] = [
  'ManoeuvreSoldierView',
  'ManoeuvreCreateLegionView',
  'ManoeuvreLegionChangeView',
  'ManoeuvreLegionChangeSoldierView',
];
const [ARCHERS, INFANTRY, CAVALRY] = [1, 5, 9];
const [FLAG, OTHER_FLAG] = [7, 8];

const shown = (id: string) => (ViewController.getInstance().viewList.get(id) as unknown as { view: Component }).view;
const child = <T extends DisplayNode>(view: string, name: string) => shown(view).getChild<T>(name)!;
const cards = (name: string) => child<List<MemberCard<unknown>>>(CHOICE, name).cells;
const titles = (name: string) => cards(name).map((card) => (card.getItemData() ? card.title : null));
const pick = async (name: string, title: string) => {
  const list = child<List<MemberCard<unknown>>>(CHOICE, name);
  list.itemClick!(list.cells.find((card) => card.title === title)!);
  await press('closeBtn', 'nobody').catch(() => {});
};
const counts = () =>
  child<List>(LEGION, 'list').cells.map((cell) => (cell as unknown as { item: { count: Text } }).item.count.text);

const soldiers = (soliderID: number, soliderTypeID: number, soliderNum: number, own: object = {}) => ({
  soliderID,
  soliderTypeID,
  quality: 1,
  soliderNum,
  soliderMax: 200,
  soliderFightMax: 100,
  soliderFightNum: 0,
  soliderFightExtraNum: 0,
  soliderTaskNum: 0,
  soliderInHurt: 0,
  soliderInHospital: 0,
  ...own,
});
const flag = (selfID: number, value: number, isUsed = false) => ({
  selfID,
  flagID: 4,
  quality: 5,
  flagType: 1,
  randomeffect: [{ id: 2, traits: [{ code: 2, value, soldiertype: 5 }] }],
  isUsed,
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
const edit = (legionID?: number) =>
  open(LEGION, { legionData: legionID ? ManoeuvreDataBranchManage.getInstance().getLegionDataById(legionID) : null });

beforeEach(() => {
  services.GameSwitch.getInstance().switchObj = { openManoeuvreFight: true };
  ownHeroes(1, 2, 3, 4);
  receives({
    data: { attrAdd: [{ techID: 5, legionlimit: 3, legionpositionlimit: 2 }] },
    soliderTraningData: [soldiers(ARCHERS, 1, 60), soldiers(INFANTRY, 2, 30), soldiers(CAVALRY, 3, 20)],
    soliderFlag: [flag(FLAG, 5), flag(OTHER_FLAG, 8)],
    soliderLegionData: [],
  });
});

it('lists the legions outside the defence, and a place for one more', async () => {
  receives({ soliderLegionData: [legion(1), legion(2, { isDefense: true })] });
  await open(SOLDIERS);
  const page = () => child<List<MemberCard<unknown>>>(SOLDIERS, 'jtlist').cells.map(({ title }) => title);
  expect(page()).toHaveLength(2);
});
