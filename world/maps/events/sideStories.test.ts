import { expect, it } from 'vitest';
import { TipsLayer } from '../../../src/app/popups/TipsLayer';
import { Command } from '../../../src/map/api/Command';
import { Game_Interpreter } from '../../../src/map/interpreter/Game_Interpreter';
import { enterMap, openMap } from '../../../src/map/testing';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { MissionKind, StageStatus } from '../../../src/state/missionCodes';
import { placeIds } from '../../tables/places';
import { tells } from './commands';
import { eventList } from './saving';
import { sideStory } from './sideStories';
import { variables } from './variables';

it('an errand for which the mission book has no room can be taken on later', () => {
  openMap(['..']);
  enterMap(placeIds.zhuoxian, ['..']);
  const wine = 5;
  const isTakenOn = () => {
    const run = new Game_Interpreter();
    run.setup(eventList(sideStory('一坛旧酒').accepts(tells('多谢！'))), 1);
    run.update();
    TipsLayer.getInstance().hideTips();
    const isInBook = Command.getBranchInfo().some(({ missionId }) => missionId === wine);
    const isThanked = GameDataManager.gameMessage.hasText();
    return [GameDataManager.gameVariables.value(variables.sideStories + wine), isInBook, isThanked];
  };
  for (let other = 101; other <= 115; other++)
    Command.setMissionStage(MissionKind.BRANCH, other, 1, StageStatus.ACTIVE);
  expect(isTakenOn()).toEqual([0, false, false]);
  Command.setMissionStage(MissionKind.BRANCH, 101, 1, StageStatus.FINISHED);
  expect(isTakenOn()).toEqual([1, true, true]);
});
