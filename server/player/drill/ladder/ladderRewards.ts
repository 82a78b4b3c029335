/** Pays the rewards of the ladder that have come due since the player was last here. */
import type { RewardReply } from '../../../../src/net/routes/records';
import type { Ledger } from '../../goods/Ledger';
import { newFlag } from '../newFlag';
import { flagRecord } from '../records';
import type { OwnFlag } from '../soldiers/army';
import { takeRewards } from './season';

/** Returns the flags for the reply, or null when nothing was due. */
export function payLadder(ledger: Ledger): Pick<RewardReply, 'changeFlag'> | null {
  const { player } = ledger;
  const due = takeRewards(player);
  const changeFlag = due.flatMap(({ yuanbao, flag, ...goods }) => {
    ledger.give({ ...goods, addyuanbao: yuanbao });
    return flag.flatMap(({ id, count }) => {
      const quality = Number(player.realm.tables.$flag[id]!.effects.qualityrange) as OwnFlag['quality'];
      return Array.from({ length: count }, () => flagRecord(player, newFlag(player, id, quality)));
    });
  });
  return due.length ? { changeFlag } : null;
}
