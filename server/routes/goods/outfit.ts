/** The smith who dresses a whole team. He sells all pieces together or none. */
import type { Answers } from '../../answers';
import { Ledger } from '../../player/goods/Ledger';
import { demand, refuse } from '../../refuse';
import { wear } from './gear';
import { buy } from './shops';

export const answers: Answers = {
  'shop/outfit': (player, { shopID, price, fittings }) => {
    const [cost, gained] = [new Ledger(player), new Ledger(player)];
    const worn = fittings.map(({ wearEquipID, labelIndex, id, ...place }) => {
      if (!wearEquipID) buy(player, { shopID, labelIndex, id }, cost, gained);
      const piece = wearEquipID || (gained.pieces.at(-1)?.selfID ?? refuse('没有这件装备'));
      wear(player, { ...place, wearEquipID: piece });
      return piece;
    });
    demand(cost.moneyChange.gold === -price, '价钱变了，请再问一次');
    return { data: { ...cost.moneyTotals, addEquips: gained.pieces, worn } };
  },
};
