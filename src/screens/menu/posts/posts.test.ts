import { expect, it, vi } from 'vitest';
import { asCall } from '../../../net/testing';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { GuanZhiController } from './GuanZhiController';
import { MILITARY } from './GuanZhiLayer';

it('a new post counts also when the page was closed before the reply came', () => {
  newGame();
  const answer = { state: 0, data: { gold: 5, food: 6, items: [] } } as const;
  Object.assign(services, {
    HttpManager: { offcialPostLevelUp: asCall((_type, _id, callback: (reply: unknown) => void) => callback(answer)) },
    TADataManager: { trackDeal: vi.fn() },
    PlayerInfoController: { getInstance: () => ({ setRefreshCe: vi.fn() }) },
  });
  GuanZhiController.getInstance().LevelUp(3, MILITARY);
  expect(GameDataManager.$playerInfo).toMatchObject({ militaryPostId: 4, gold: 5 });
});
