/** Saves and changes a player's formations. */
import { LONGEST_NAME } from '../../../src/state/sharedRules';
import type { Answers } from '../../answers';
import { Ledger } from '../../player/goods/Ledger';
import { leaderLevel } from '../../player/heroes/heroes';
import { demandFormation, formations } from '../../player/heroes/lineup';
import { profile } from '../../player/profile';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';

/** Ways to pay for a place for another formation, by the type in its row. */
const PRICES: Readonly<Record<number, (player: Player, number: number, ledger: Ledger) => void>> = {
  1: () => {},
  2: (_, number, ledger) => ledger.money('yuanbao', -number),
  3: (player, number) => demand(leaderLevel(player) >= number, `明月需达到${number}级`),
  4: (_, number, ledger) => ledger.money('gold', -number),
  5: (player, number) => demand(profile(player).vip_lv >= number, `VIP需达到${number}级`),
};

export const answers: Answers = {
  'userformations/getuserformationsdata': (player) => ({ data: formations(player).kept }),
  'userformations/uploaduserformation': (player, { formationID, formation, formationType, formationName }) => {
    const { kept } = formations(player);
    const index = kept.findIndex((record) => record.formationID === formationID);
    demand(index >= 0, '该阵容尚未解锁');
    demand(formationName.length > 0 && formationName.length <= LONGEST_NAME, '阵容名称应为一至八个字');
    const record = { formationID, formationType, formationName, formation };
    demandFormation(player, record);
    kept[index] = record;
    return { data: {} };
  },
  'userformations/buyformation': (player, { formationID }) => {
    const row = player.realm.tables.$zhenrong[formationID] ?? refuse('没有这个阵容');
    const { kept } = formations(player);
    demand(!kept.some((record) => record.formationID === formationID), '该阵容已经解锁');
    const ledger = new Ledger(player);
    PRICES[row.type]!(player, row.number, ledger);
    // The new formation is a copy of the one in use.
    const formationData = { ...structuredClone(kept[0]!), formationID, formationName: `阵容${formationID}` };
    kept.push(formationData);
    return { data: { formationData, ...ledger.moneyTotals } };
  },
};
