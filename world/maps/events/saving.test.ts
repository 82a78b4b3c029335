import { beforeEach, expect, it, vi } from 'vitest';
import '../../../src/map/api/Command';
import { Game_Interpreter } from '../../../src/map/interpreter/Game_Interpreter';
import { enterMap, openMap } from '../../../src/map/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import { ANY_DONE, doneNumberOf, firstErrandOf } from '../../offers/stories/firstErrands';
import { features } from '../../offers/stories/openings';
import { placeIds } from '../../tables/places';
import { inTurn, mission, remember, type Story, story } from './commands';
import { folk } from './events';
import { rests } from './fights';
import { paysFirstErrands } from './firstPay';
import { eventList, savesAfterAnswer, savesWhenTold } from './saving';
import { booksChivalry } from './services';
import { sideStory } from './sideStories';
import { switches, variables } from './variables';

beforeEach(() => {
  openMap(['..']);
  enterMap(placeIds.zhuoxian, ['..']);
});

function runs(does: Story): Game_Interpreter {
  const run = new Game_Interpreter();
  run.setup(eventList(does), 1);
  run.update();
  return run;
}

it.each<[asked: boolean, what: string, does: Story]>([
  [true, 'an errand that was taken on', sideStory('一坛旧酒').accepts()],
  [true, 'an errand in the mission book', booksChivalry],
  [true, 'a chest that was emptied', [remember('A')]],
  [false, 'the next joke', inTurn(variables.brawls, [], [])],
  [false, 'a pause between two fights', rests],
])('asks for a save: %s, for %s', (asked, _, does) => {
  runs(does);
  expect(GameDataManager.gameSwitches.value(switches.changed)).toBe(asked);
});

it('saves once for all that has changed, where the player is and not on the way there', () => {
  const saved = [placeIds.start, placeIds.zhuoxian].map((map) => {
    enterMap(map, ['..']);
    ObjectManager.$gameMap._interpreter.clear();
    const upload = vi.fn(async () => {});
    ObjectManager.$gameMap.uploadGameData = upload;
    GameDataManager.gameSwitches.setValue(switches.changed, true);
    for (const saves of [savesAfterAnswer, savesWhenTold]) runs(saves);
    return upload.mock.calls.length;
  });
  expect(saved).toEqual([0, 1]);
});

it('takes an errand out of the saved book before the courier pays, since he pays only once', () => {
  const { id } = features[0]!;
  const { Command } = services;
  const happened: unknown[] = [];
  const isInBook = () => Command.getBranchInfo().some(({ missionId }) => missionId === id);
  vi.spyOn(Command, 'getResetState').mockImplementation(() => {});
  vi.spyOn(Command, 'getCanResetState').mockImplementation((asked = 0) => [ANY_DONE, doneNumberOf(id)].includes(asked));
  ObjectManager.$gameMap.uploadGameData = async () => void happened.push(isInBook());
  ObjectManager.$gameMap.executeTask = async (task) => void happened.push(task);
  const run = runs(story(mission(2, id, 1), paysFirstErrands(folk('courier', ''), [])));
  GameDataManager.gameMessage.clear();
  run.update();
  expect(happened).toEqual([false, firstErrandOf(id)]);
});
