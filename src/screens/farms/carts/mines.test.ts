import { beforeEach, expect, it, vi } from 'vitest';
import '../../../app/popups/TipsLayer';
import '../../../battle/BattleManager';
import { FormationsData } from '../../../battle/formation/FormationsData';
import { settle } from '../../../engine/testing';
import { event, openMap, page } from '../../../map/testing';
import '../../../net/HttpManager';
import { answerRequests, type Scripted } from '../../../net/testing';
import { services } from '../../../services';
import '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import '../FarmHarvest';
import { ManorController } from '../../manor/ManorController';
import { FarmInfoLayer } from '../FarmInfoLayer';
import { Game_Farms } from '../Game_Farms';
import { MineController } from './MineController';

const CART = 1;
const WORKS = 1965;
const grid = [[3, 0, 0], ...Array(2).fill([0, 0, 0])];
const farmland = { mapid: 1, eventID: CART, farmType: 120, actorsid: [], begintime: 0, receivetime: 9e12 };
const refused = { state: 1, data: '不行' };

let answers: Record<string, Scripted>;
let uploads: number;

const works = () => GameDataManager.gameVariables.value(WORKS);
async function rest(): Promise<void> {
  for (let turn = 0; turn < 40; turn++) await settle();
}

beforeEach(async () => {
  openMap(['..'], { events: [event(CART, 1, 0, page())] });
  GameDataManager.$gameFarms = new Game_Farms();
  GameDataManager.$gameFarms.addManor([{ mapID: 1, eventID: CART, type: 120 } as never]);
  GameDataManager.gameVariables.setValue(WORKS, 0);
  uploads = 0;
  answers = {};
  answerRequests(({ address }) => {
    if (address.endsWith('game/upload')) uploads += 1;
    return Object.entries(answers).find(([route]) => address.endsWith(route))?.[1] ?? { state: 0, data: {} };
  });
  vi.spyOn(ObjectManager.$gameMap, 'getCurrentEventId').mockReturnValue(CART);
  Object.assign(services, { MenuTopController: { getInstance: () => ({ refreshUserInfo: vi.fn() }) } });
  // A save can only be written after it has been read.
  await services.HttpManager.download();
});

it.each([
  ['refused', refused, 0, 0],
  ['accepted', { state: 0, data: { farmland } }, 1, 1],
])('a garrison that is %s leaves the cart in the right state', async (_, reply, working, saved) => {
  const screen = new FarmInfoLayer();
  screen.displayMine(120);
  answers = { protectfarmland: reply };
  // The player has closed the picker.
  ObjectManager.$gameMap.setMapTaskExcute(false);
  await screen.TouchGarrisonCall(grid, 3);
  await rest();
  expect([works(), uploads, ObjectManager.$gameMap._isMapTaskExecute]).toEqual([working, saved, false]);
  screen.hideScreen();
});

it.each([
  ['refused', refused, 1, [CART]],
  ['brought in', { state: 0, data: { gold: 1, food: 1 } }, 0, []],
])('a cart whose harvest is %s stands still or rolls on', async (_, reply, working, held) => {
  GameDataManager.$gameFarms.addFarms([farmland], 0);
  GameDataManager.gameVariables.setValue(WORKS, 1);
  answers = { receivefarmland: reply };
  await MineController.getInstance().forceGainAllMine();
  await rest();
  expect([works(), GameDataManager.$gameFarms._farms.map(({ eventId }) => eventId)]).toEqual([working, held]);
});

it.each([
  ['has left', [], 1, 0],
  ['has come', [farmland], 0, 1],
])('a cart rolls as it should when the game was closed just after somebody %s', (_, held, saved, working) => {
  GameDataManager.$gameFarms.addFarms(held, 0);
  GameDataManager.gameVariables.setValue(WORKS, saved);
  ManorController.getInstance().showMine();
  expect(works()).toBe(working);
});

it('whoever holds as many mines as he may sends nobody, and nobody stays picked for the next fight', () => {
  const removeFormationLayer = vi.fn();
  Object.assign(services, { FormationController: { getInstance: () => ({ removeFormationLayer }) } });
  const screen = new FarmInfoLayer();
  screen.publicFarmInfo = { captureMaxCount: 3, capturePublicFarmCount: 3 } as never;
  FormationsData.setTmpFormation(3, grid, 100);
  FormationsData.setTmp(true);
  screen.fight();
  expect([FormationsData.isTmp(), FormationsData.getFarmType()]).toEqual([false, 0]);
});
