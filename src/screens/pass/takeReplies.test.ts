import { expect, it, vi } from 'vitest';
import { MessageHelper } from '../../app/bus/MessageHelper';
import { newGame } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import './takeReplies';

it('a reply whose screen has closed still brings its rewards and takes the last yuanbao', () => {
  newGame();
  const finishTask = vi.fn();
  Object.assign(ObjectManager.$gameMap, { finishTask });
  GameDataManager.$playerInfo.yuanbao = 30;
  const rewards = { state: 0, data: { gold: 5 } };
  MessageHelper.event('warlord/getWarlordReward', rewards as never);
  MessageHelper.event('warlord/buyWarlordExp', { state: 0, data: { yuanbao: 0 } } as never);
  expect([finishTask.mock.calls, GameDataManager.$playerInfo.yuanbao]).toEqual([[[rewards]], 0]);
});
