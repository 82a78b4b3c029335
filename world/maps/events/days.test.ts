import { expect, it } from 'vitest';
import { settle } from '../../../src/engine/testing';
import '../../../src/map/api/Command';
import { openMap, steps } from '../../../src/map/testing';
import '../../../src/net/HttpManager';
import { answerRequests } from '../../../src/net/testing';
import '../../../src/screens/menu/boss/PveController';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import { nights } from '../../offers/stories/missions';
import { mainSteps } from '../../offers/stories/tasks';
import { PROGRESS } from './missionSteps';
import { mornings } from './mornings';

const message = () => GameDataManager.gameMessage;
async function minutesPass(count: number): Promise<void> {
  for (let second = 0; second < count * 60; second++) {
    steps(60);
    await settle();
  }
}

it('the next chapter begins in the morning, also for a player who has stayed where he was', async () => {
  let isDay = false;
  answerRequests(() => ({ state: 0, data: isDay }));
  const [{ chapter, step }] = nights as [(typeof nights)[number]];
  openMap(['...'], { events: [{ ...mornings, id: 1 }] });
  GameDataManager.gameVariables.setValue(PROGRESS, mainSteps.indexOf(`main${chapter}-${step}`));
  ObjectManager.$gameMap.refresh();
  await minutesPass(1);
  expect([message().isBusy(), ObjectManager.$gamePlayer.canMove()]).toEqual([false, true]);
  isDay = true;
  await minutesPass(12);
  expect(message().isBusy()).toBe(true);
});
