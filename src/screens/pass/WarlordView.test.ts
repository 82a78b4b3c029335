import { expect, it } from 'vitest';
import { account } from '../../net/pushes/account';
import { bagGame, open, pressOn, sent } from '../bag/testing';
import './WarlordView';
import { WarlordDataManage } from './data/WarlordDataManage';

bagGame();

it('asks for rewards when some are due, also for those of a gain that has just come', async () => {
  WarlordDataManage.getInstance().formatWarlordData({ warlordlevelNow: 1, levelBaseNow: 1, levelAdvNow: 1 });
  await open('WarlordView');
  await pressOn('receiveBtn');
  expect(sent).toEqual([]);
  account.warlord({ data: { warlordlevelNow: 2 } } as never);
  await pressOn('receiveBtn');
  expect(sent).toEqual([['warlord/getWarlordReward', {}]]);
});
