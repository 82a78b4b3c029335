import { beforeEach, expect, it, vi } from 'vitest';
import '../../battle/BattleManager';
import { settle } from '../../engine/testing';
import { event, openMap, page } from '../../map/testing';
import '../../net/HttpManager';
import type { ManorSpot } from '../../net/routes/farms';
import { answerRequests, type Scripted, type SentRequest } from '../../net/testing';
import { ownHeroes } from '../../party/testing';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds, mapIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Farms } from '../farms/Game_Farms';
import { FastPlantController } from './FastPlantController';
import { ManorController } from './ManorController';
import { ManorFormationLayer } from './ManorFormationLayer';

const MANOR = mapIds.manor;
const FIELD = 1;
let answers: Record<string, Scripted>;
let sent: SentRequest[];
let screen: ManorFormationLayer;

const spot = (more: Partial<ManorSpot> = {}): ManorSpot => ({
  mapID: MANOR,
  eventID: FIELD,
  createTime: 0,
  exp: 0,
  level: 1,
  type: 0,
  treeLevel: 0,
  ...more,
});
const asked = (route: string) => sent.filter(({ address }) => address.endsWith(route));
async function rest(): Promise<void> {
  for (let turn = 0; turn < 40; turn++) await settle();
}

beforeEach(() => {
  openMap(['..'], { events: [event(FIELD, 1, 0, page({ image: { characterName: '$bed-wild' } }))] });
  GameDataManager.$gameFarms = new Game_Farms();
  Object.assign(GameDataManager.$playerInfo, { gold: 100, yuanbao: 10, vip_lv: 1 });
  Object.assign(services, { MenuTopController: { getInstance: () => ({ refreshUserInfo: vi.fn() }) } });
  ManorController.getInstance()['_manorLevel'] = 1;
  answers = {};
  sent = answerRequests(
    ({ address }) => Object.entries(answers).find(([route]) => address.endsWith(route))?.[1] ?? { state: 0, data: {} },
  );
  screen = new ManorFormationLayer();
  Object.assign(screen, { myMapID: MANOR, myEventID: FIELD });
});

it.each([
  [{ costgold: 100, costyuanbao: 99 }, '100', '可开垦', true],
  [{ costgold: 101 }, '101', '可开垦', false],
  [{ costyuanbao: 11 }, '11', '可开垦', false],
  [{ costgold: 5, needzhuangyuanlevel: 2 }, '5', '庄园2级开放', false],
  [{ needroduvedlvl: 99 }, '明月99级', '可开垦', false],
  [{}, '庄园1级', '可开垦', true],
])('a wild field with %o asks for %s first', (price, condition, status, canOpen) => {
  Object.assign(GameDataManager.$zhuangYuanFiled[FIELD]!, price);
  screen.updateFieldShow();
  const { Text_condition_1, Text_1, Button_get_1, Button_addexp } = screen.panel;
  expect({
    condition: Text_condition_1.text,
    status: Text_1.text,
    canOpen: !Button_get_1.disabled,
    canFertilise: Button_addexp.visible,
  }).toEqual({ condition, status: `土地状态：${status}`, canOpen, canFertilise: false });
});

it('a field that takes the last coins leaves none', async () => {
  Object.assign(GameDataManager.$zhuangYuanFiled[FIELD]!, { costgold: 100 });
  answers = { openfarmland: { state: 0, data: { gold: 0, yuanbao: 0, farmlandData: spot() } } };
  await screen.TouchReceiveButton();
  expect(GameDataManager.$playerInfo).toMatchObject({ gold: 0, yuanbao: 10 });
});

it.each([
  [1, 0, '0/100', 0, 810],
  // Level 4 lasts from 900 to 1600 experience.
  [4, 1245, '1245/1600', 49, 686],
  [4, 1700, '1700/1600', 100, 640],
  [10, 8100, 'MAX', 100, 0],
])('soil of level %i with %i experience', (soil, exp, text, share, fertiliser) => {
  GameDataManager.$gameFarms.addManor([spot({ level: soil, exp })]);
  screen.updateFieldShow();
  const { Text_number, ProgressBar, Button_addexp } = screen.panel;
  expect({
    text: Text_number.text,
    share: ProgressBar.value,
    fertiliser: screen.canUserFertilizerNum,
    canFertilise: Button_addexp.visible,
  }).toEqual({ text, share, fertiliser, canFertilise: fertiliser > 0 });
});

it('the map shows what grows on a field, and whether somebody is at work', () => {
  const map = ObjectManager.$gameMap;
  const here = { mapID: map.mapId(), eventID: FIELD };
  const farms = GameDataManager.$gameFarms;
  const look = () => {
    screen.updateEventShow(here.mapID, FIELD);
    return [map.event(FIELD)!.characterName(), map.event(FIELD)!.hasStepAnime()];
  };
  expect(look()).toEqual(['$bed-wild', false]);
  farms.addManor([spot(here)]);
  expect(look()).toEqual(['$bed-open', false]);
  farms.upDateManor(spot({ ...here, type: 4, treeLevel: 1 }));
  expect(look()).toEqual(['$plot-4', false]);
  const work = { mapid: here.mapID, eventID: FIELD, farmType: 4, actorsid: [3], receivetime: 9e12 };
  farms.addFarms([work], 0);
  expect(look()).toEqual(['$plot-4', true]);
});

it('planted fields are listed by their numbers, and nobody is planned for two of them', async () => {
  const planned = (eventID: number, hero: number, formationType = 1) =>
    spot({ eventID, type: 1, treeLevel: 1, saveActorFormation: [[hero, 0, 0]], saveFormationType: formationType });
  const cart = spot({ mapID: mapIds.mineMountain, type: 120 });
  const farmlandData = [planned(3, 5), cart, spot({ eventID: 2 }), planned(99, 9), planned(1, 3), planned(4, 7, 0)];
  answers = { getuserhomefarmland: { state: 0, data: { farmlandData } } };
  const showTempFormation = vi.fn();
  Object.assign(services, { FormationController: { getInstance: () => ({ showTempFormation }) } });
  const planting = FastPlantController.getInstance();
  await planting.getManorFarm();
  expect(planting['_allCanFarm'].map(({ id }) => id)).toEqual([1, 3, 4]);
  planting.setFormationType(MANOR, 1, 1, 0);
  expect(showTempFormation.mock.lastCall!.slice(2)).toEqual([false, true, [5]]);
  planting.closeLayer();
});

it('heroes who are sent to the fields at one press walk with the player no longer', async () => {
  ownHeroes(1, 3);
  const party = ObjectManager.$gameParty;
  const { formation } = services.FormationsData.getCurrentFormation();
  formation[0] = [1, 3, 0];
  const work = { mapid: MANOR, eventID: FIELD, farmType: 1, actorsid: [3], begintime: 0, receivetime: 9e12 };
  answers = { protectallfarmland: { state: 0, data: { plantFarmlandArray: [work] } } };
  FastPlantController.getInstance().okButtonCallBack();
  await rest();
  expect(party.battleMembers().map((hero) => hero.actorId())).toEqual([1]);
  expect(formation[0]).toEqual([1, 0, 0]);
});

it('the manor is raised only with all that it costs, and its new cart is known at once', async () => {
  const manor = ManorController.getInstance();
  const party = ObjectManager.$gameParty;
  party.resetOneItem(124, 200);
  party.resetOneItem(itemIds.stone, 159);
  GameDataManager.$playerInfo.gold = 16_000;
  const cart = spot({ mapID: mapIds.mineMountain, type: 120 });
  answers = {
    getzhuangyuandetail: { state: 0, data: { level: 1 } },
    zhuangyuanlevelup: { state: 0, data: { playerItems: [{ type: 'item', itemID: itemIds.stone, count: 0 }] } },
    getuserhomefarmland: { state: 0, data: { farmlandData: [cart] } },
  };
  manor.showManorUI();
  await rest();
  manor.ManorLevelUp();
  await rest();
  expect([asked('zhuangyuanlevelup').length, manor.getManorLevel()]).toEqual([0, 1]);
  party.resetOneItem(itemIds.stone, 160);
  manor.ManorLevelUp();
  // The reply doesn't open the page again.
  manor.closeLayer();
  await rest();
  expect([manor.getManorLevel(), party.GetItemNumberById(itemIds.stone)]).toEqual([2, 0]);
  expect(manor['_manorLayer']).toBeNull();
  expect(GameDataManager.$gameFarms.getManorById(cart.mapID, cart.eventID)?.type).toBe(120);
});
