import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, it, vi } from 'vitest';
import { advance, finishLoading, serveFiles } from '../engine/testing';
import { openMap } from '../map/testing';
import '../modules';
import { answerRequests } from '../net/testing';
import { tellLoginEnd } from '../net/transport/endLogin';
import { ownHeroes } from '../party/testing';
import { services } from '../services';
import { GameDataManager } from './GameDataManager';
import { ObjectManager } from './ObjectManager';

type Owner = { getInstance(): object };
const owners = () =>
  Object.entries(services).filter(
    (entry): entry is [string, Owner] => typeof (entry[1] as Partial<Owner>)?.getInstance === 'function',
  );

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;

/** Returns references to all objects of the first player that other code could keep. */
function play(): Record<string, WeakRef<object>> {
  openMap(['...']);
  const [hero] = ownHeroes(1, 2);
  const instances: Record<string, object> = Object.fromEntries(
    owners().map(([name, owner]) => [name, owner.getInstance()]),
  );
  const menu = services.MainMenuController.getInstance();
  menu.show();
  menu.showEquipLayer();
  menu.showHeroMainLayer();
  menu.showFormationLayer();
  menu.showMissionLayer();
  const { $playerInfo, $gameFarms } = GameDataManager;
  const { $gameParty, $gameActors, $gameMap } = ObjectManager;
  Object.assign(instances, { $playerInfo, $gameFarms, $gameParty, $gameActors, $gameMap, hero });
  return Object.fromEntries(Object.entries(instances).map(([name, object]) => [name, new WeakRef(object)]));
}

it('drops everything that belongs to the player, so that the next one finds nothing of it', async () => {
  answerRequests(() => ({ state: 1, data: '' }));
  serveFiles({});
  const first = play();
  await finishLoading();
  tellLoginEnd();
  GameDataManager.clearJsonData();
  openMap(['...']);
  ownHeroes(3);
  vi.restoreAllMocks();
  advance(16, 1);
  await finishLoading();
  // The target of a new WeakRef is not released before the current task ends.
  await new Promise((done) => setTimeout(done));
  collectGarbage();
  const remaining = Object.entries(first).filter(([, object]) => object.deref());
  // These belong to the device and the program. The campaign waits for the player who has started it.
  expect(remaining.map(([name]) => name).sort(), 'what belongs to the player is made by perLogin').toEqual([
    'Chess',
    'FlageffectCfg',
    'InterludeLayer',
    'LoginController',
    'TipsLayer',
    'UI_SettingLayer',
    'ViewController',
    'WaittingLayer',
  ]);
});
