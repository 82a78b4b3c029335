import { expect, it } from 'vitest';
import type { Button } from '../../engine/index';
import { account } from '../../net/pushes/account';
import { bagGame, open, part } from '../bag/testing';
import './WarlordView';
import { WarlordDataManage } from './data/WarlordDataManage';

bagGame();

it('what a gain brings while the season is open can be taken at once', async () => {
  WarlordDataManage.getInstance().formatWarlordData({ warlordlevelNow: 1, levelBaseNow: 1, levelAdvNow: 1 });
  await open('WarlordView');
  const canTake = () => !part<Button>('receiveBtn').disabled;
  expect(canTake()).toBe(false);
  account.warlord({ data: { warlordlevelNow: 2 } } as never);
  expect(canTake()).toBe(true);
});
