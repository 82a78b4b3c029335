import { expect, it } from 'vitest';
import { carnival } from '../../../world/tables/features/shops';
import { ViewController } from '../../app/screens/ViewController';
import type { DisplayNode } from '../../engine/index';
import { GameDataManager } from '../../state/GameDataManager';
import { bagGame, byName, open } from '../bag/testing';
import { CarnivalDataManage } from './CarnivalDataManage';
import './CarnivalView';

bagGame();

const words = (node: DisplayNode): string =>
  [(node as { text?: string }).text ?? '', ...node.children.map(words)].join(' ');

it('tells how many points a player lacks only while he can still gain some', async () => {
  GameDataManager.$carnival = carnival;
  const data = CarnivalDataManage.getInstance();
  const [rewardBeginTime, rewardEndTime] = [10, 20];
  data.formatCarnivalDataServer({ carnivalNum: carnival[1]!.sgrade, rewardBeginTime, rewardEndTime });
  const asked = [];
  for (const time of [rewardBeginTime - 1, rewardBeginTime]) {
    data.serverTime = time;
    await open('CarnivalView');
    asked.push(words(byName('ggItem0')).includes(`个人再得${carnival[1]!.pgrade}`));
    ViewController.getInstance().closeView('CarnivalView');
  }
  expect(asked).toEqual([true, false]);
});
