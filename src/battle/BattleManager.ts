/** The operations of a formation battle that other parts of the game call, including the stories of the maps. */
import { exposeStatics } from '../engine/expr';
import { services } from '../services';
import { BattleState } from './BattleState';
import { restoreAfterBattle } from './flow/putBack';
import * as resolution from './flow/resolution';
import * as rewards from './flow/rewards';
import * as sequence from './flow/sequence';
import * as settlement from './flow/settlement';
import * as setup from './flow/setup';
import * as turns from './flow/turns';
import * as wars from './flow/wars';

const { resetRewards, battleEndDataDeal, reduceFood, sortOutSoulItems } = rewards;

const operations = {
  ...setup,
  ...turns,
  ...sequence,
  ...resolution,
  ...settlement,
  ...wars,
  putBack: restoreAfterBattle,
  resetRewards,
  battleEndDataDeal,
  reduceFood,
  sortOutSoulItems,
  ...rewards.rewardReaders,
};

export const BattleManager: typeof BattleState & typeof operations = Object.assign(
  class BattleManager extends BattleState {},
  operations,
);

exposeStatics(BattleManager);

declare module '../services' {
  interface Services {
    BattleManager: typeof BattleManager;
  }
}
services.BattleManager = BattleManager;
