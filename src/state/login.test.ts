import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, it, vi } from 'vitest';
import { advance, finishLoading, serveFiles } from '../engine/testing';
import { openMap } from '../map/testing';
import '../modules';
import { serve } from '../net/testing';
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

/** Gives every object of the first player that others could hold on to. */
function play(): Record<string, WeakRef<object>> {
  openMap(['...']);
  const [hero] = ownHeroes(1, 2);
  const own: Record<string, object> = Object.fromEntries(owners().map(([name, owner]) => [name, owner.getInstance()]));
  const menu = services.MainMenuController.getInstance();
  menu.show();
  menu.showEquipLayer();
  menu.showHeroMainLayer();
  menu.showFormationLayer();
  menu.showMissionLayer();
  const { $playerInfo, $gameFarms } = GameDataManager;
  const { $gameParty, $gameActors, $gameMap } = ObjectManager;
  Object.assign(own, { $playerInfo, $gameFarms, $gameParty, $gameActors, $gameMap, hero });
  return Object.fromEntries(Object.entries(own).map(([name, object]) => [name, new WeakRef(object)]));
}

it('ends with all that belongs to it, so that the next player meets nothing of the first', async () => {
  serve(() => ({ state: 1, data: '' }));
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
  // The target of a new WeakRef lives to the end of the current task.
  await new Promise((done) => setTimeout(done));
  collectGarbage();
  const left = Object.entries(first).filter(([, object]) => object.deref());
  // The device and the program keep these, and the campaign waits for the player who has begun it.
  expect(left.map(([name]) => name).sort(), 'what belongs to the player is made by perLogin').toEqual([
    'Chess',
    'FlageffectCfg',
    'InterludeLayer',
    'LoginController',
    'TipsLayer',
    'UI_SettingLayer',
    'ViewController',
  ]);
});
